import { ItemType } from '#protocol/enums/ItemType';
import type { Game } from '../driver/Game';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const able = { morality: 900, wisdom: 2600, physical: 1500, taste: 400, labour: 90 };
/** He goes to middle school soon, and the second of three schools is open. */
const levels = { morality: 17000, wisdom: 19300, physical: 17100, taste: 20900, labour: 16900 };
const pupil = { player: household(5, { level: 2, record: { exp: 4060, ...levels } }) };
const OPEN_SCHOOL = 11;

/** Sits down to the exam and waits for the first question. */
async function beginExam(game: Game): Promise<void> {
  await goHome(game);
  await game.open('ExaminationWelcome', OPEN_SCHOOL);
  await game.tap('ExaminationWelcome > btnStart');
  await game.screen('Examination');
  await game.passTime(3000, 100);
}

const end = (name: string, button: 'btnSuccess' | 'btnFailed') =>
  played(`ExaminationResult, ${name}`, { ...pupil, host: 'test' }, async (game) => {
    await beginExam(game);
    await game.tap(`Examination > DebugBox > ${button}`);
    await game.screen('ExaminationResult');
    await game.passTime(5000, 50);
  });

export default [
  played('OfflineAttr', { player: household(3, { level: 1, record: { school: 2, ...able } }) }, async (game) => {
    await game.page.evaluate((type) => Object.assign(window.game.player.off_exp, { [type]: 54 }), ItemType.ZHI);
    await game.open('OfflineAttr');
    await game.screen('OfflineAttr');
    await game.passTime(3000, 100);
  }),
  scene('ExaminationOpen', 'ExaminationOpen', pupil, OPEN_SCHOOL),
  scene('ExaminationEnd', 'ExaminationEnd', pupil, OPEN_SCHOOL),
  scene('ExaminationIntroduction', 'ExaminationIntroduction', pupil),
  scene('ExaminationWelcome', 'ExaminationWelcome', pupil, OPEN_SCHOOL),
  played('Home, a school is open', pupil, goHome),
  played('Home, a school has written', { player: lastDayOf(5, levels), host: 'test' }, async (game) => {
    await game.server.changePlayer(game.account, { sections: { schools: [] } });
    await game.reload();
    await beginExam(game);
    await game.tap('Examination > DebugBox > btnSuccess');
    await game.screen('ExaminationResult');
    await game.passTime(5000, 50);
    await game.tapAt({ x: 20, y: 20 });
    await game.closed('ExaminationResult');
    await game.passTime(1500, 50);
  }),
  played('Examination, a question', pupil, async (game) => {
    await beginExam(game);
    await game.tap('Examination > listQuestion > item1');
    await game.passTime(2000, 100);
  }),
  played('Examination, the answer', pupil, async (game) => {
    await beginExam(game);
    await game.tap('Examination > listQuestion > item0');
    await game.passTime(7600, 50);
  }),
  end('passed', 'btnSuccess'),
  end('failed', 'btnFailed'),
  played('ExaminationLetter', pupil, async (game) => {
    await game.open('ExaminationLetter', { school_name: '满天星中学' });
    await game.screen('ExaminationLetter');
    await game.passTime(500, 50);
    await game.tap('ExaminationLetter > bgMask');
    await game.passTime(7000, 50);
  }),
] satisfies Scene[];
