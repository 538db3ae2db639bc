import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { gateOf, growUp, walkTo } from '../support/growUp';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';

const MUSHROOMS = 1;
const ROUNDS = 10;
const able = { morality: 8000, wisdom: 8000, physical: 8000, taste: 8000, labour: 8000 };

let game: Game;

const schools = () => game.section<SchoolRecord[]>('schools');

/** Lets time pass until something can be seen, however slow the device is. */
async function wait(path: string): Promise<void> {
  await game.until(`${path} shows`, async () => {
    if (await game.isVisible(path)) return true;
    await game.passTime(250, 50);
    return false;
  });
}

/** Answers the ten questions; who knows them has learned them by heart. */
async function answerAll(knowsThem: boolean): Promise<void> {
  for (let round = 1; round <= ROUNDS; round++) {
    await game.until(`question ${round} is asked`, async () => {
      await game.passTime(250, 50);
      const isAsked = (await game.text('Examination > fontRound')) === `${round}/${ROUNDS}`;
      return isAsked && (await game.isVisible('Examination > listQuestion > item0'));
    });
    const asked = await game.text('Examination > labQuestion');
    const { true_answer } = tables.school_question_type.find(({ question }) => question === asked)!;
    const table = (Number(true_answer) - 1 + (knowsThem ? 0 : 1)) % 4;
    await game.tap(`Examination > listQuestion > item${table}`);
    await game.passTime(9000, 250);
  }
  await game.screen('ExaminationResult');
  await wait('ExaminationResult > imgContinue');
}

/** From the schools' introduction into the classroom of the first one. */
async function enterSchool(): Promise<void> {
  await game.tap('ExaminationIntroduction > listSchool > item0 > btnStart');
  await game.tap('ExaminationWelcome > btnStart');
  await game.screen('Examination');
}

test('he fails, tries again at once, passes, and is told by letter', async () => {
  game = await startGame({ player: household(2, { record: { exp: 812, son_name: '小满', ...able } }) });
  await game.screen('ExaminationOpen');
  await game.tap('ExaminationOpen > bgMask');
  await game.closed('ExaminationOpen');
  await game.tap('Home > viewExa > tile');
  // Others will see him there, so his parents are asked who they are.
  await game.type('Rename > inputName > input', '咚咚妈');
  await game.tap('Rename > btnConfirm');
  await game.closed('Rename');
  await enterSchool();
  await answerAll(false);
  expect(await game.text('ExaminationResult > labResult')).toBe('差一点');
  expect(await schools()).toEqual([{ school_id: MUSHROOMS, num: 1, pass: 0 }]);

  await game.tap('ExaminationResult > btnRestart');
  await game.screen('Examination');
  await answerAll(true);
  expect(await game.text('ExaminationResult > fontScore')).toBe('100');
  await game.tapAt({ x: 20, y: 20 });
  await game.closed('ExaminationResult');
  expect(await schools()).toEqual([{ school_id: MUSHROOMS, num: 2, pass: 1 }]);

  await wait('Home > boxEmergency > labContent');
  await game.passTime(600, 100);
  await game.tap('Home > boxEmergency > EmergencyItem');
  await game.tap('ExaminationLetter > bgMask');
  await wait('ExaminationLetter > btnSave');
  expect(await game.text('ExaminationLetter > letter')).toMatch(/蘑菇屋幼儿园.*小满：.*录取/s);

  await game.open('Transcript');
  await game.waitForText('Transcript > labSchoolState', '蘑菇屋幼儿园');
  expect(await game.text('Transcript > labInSchool')).toBe('已录取');
});

test('without a school he stays where he is; on the last day all gates are open', async () => {
  const player = lastDayOf(2, able);
  game = await startGame({ player: { ...player, sections: { ...player.sections, schools: [] } } });
  await goHome(game);
  const gate = gateOf(2);
  await walkTo(game, gate);
  await game.tap(`Life > item${gate} > btnUpgrade`);
  await game.tap('LifeUpgrade > btnConfirm');
  await game.waitForText('ComTips', /必须参加考试/);
  await game.tap('ComTips > btnConfirm');
  await enterSchool();
  // The line breaks in the middle of it, and comes back.
  await game.server.dropConnections();
  await answerAll(true);
  await game.tapAt({ x: 20, y: 20 });
  await game.closed('ExaminationResult');
  await growUp(game);
  await game.until('he goes to kindergarten', async () => {
    await game.passTime(1000, 100);
    await game.tapAt({ x: 180, y: 250 }); // his parents have much to say
    const { stage, school } = await game.record();
    return stage === 3 && school === MUSHROOMS;
  });
});
