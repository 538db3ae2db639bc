import { expect, test } from 'vitest';
import { GuideStep } from '#protocol/enums/GuideStep';
import { dayOf } from '#server/world/ServerClock';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { SATURDAY, TODAY } from '../driver/today';
import { goHome, screensOverHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const EXPLAINED = 2 ** 14 - 1;
const DAY = 24 * 3600 * 1000;

const wheels = [
  { name: 'the wheel', time: TODAY, screen: 'TurnTable', layout: 'Turntable', isOver: /抽奖次数已达上限/ },
  { name: 'the treasure', time: SATURDAY, screen: 'NewTurnTable', layout: 'NewTurntable', isOver: /夺宝次数已达上限/ },
];

function play(time: number, record: object): Promise<Game> {
  const { sections, ...player } = household(2, { record: { guide: 5, guide_func: EXPLAINED, ...record } });
  return startGame({ time, player: { ...player, sections: { ...sections, day: dayOf(time) } } });
}

test.each(wheels)('$name stops at what the server has drawn, pays it once, and ends for the day', async (wheel) => {
  const { time, screen, layout, isOver } = wheel;
  const game = await play(time, { turn_num: 8, energy_num: 10 });
  await goHome(game);
  await game.tap('Home > viewTurntable');
  await game.screen(screen);
  await game.server.seedDice(3);
  await game.tap(`${layout} > btnStart`);
  await game.tap(`${layout} > btnClose`);
  await waitForToast(game, '正在抽奖中，请稍后再试。');
  const { pending } = await game.section<{ pending: number }>('wheel');
  expect(pending).toBeGreaterThan(0);
  await game.until('the prize is paid', async () => {
    await game.passTime(500, 50);
    return (await game.section<{ pending: number }>('wheel')).pending === 0;
  });
  await game.passTime(2000, 50);
  for (const prize of await screensOverHome(game)) if (prize !== screen) await game.dismiss(prize);
  await game.tap(`${layout} > btnStart`);
  await game.passTime(5000, 50);
  for (const prize of await screensOverHome(game)) if (prize !== screen) await game.dismiss(prize);
  await game.tap(`${layout} > btnStart`);
  await waitForToast(game, isOver);
  expect((await game.record()).turn_num).toBe(10);
  await game.tap(`${layout} > btnClose`);
  await game.closed(screen);
  expect(await game.isVisible('Home > viewTurntable')).toBe(false);

  await game.passTime(DAY, DAY);
  await game.until('there are turns again', () => game.isVisible('Home > viewTurntable'));
});

test.each(wheels)('$name is introduced to who has come so far', async ({ time, screen, layout }) => {
  const game = await play(time, { guide_func: EXPLAINED & ~GuideStep.FuncGuideTurntable });
  await game.until('the wheel opens', async () => {
    await game.passTime(500, 50);
    const { screens } = await game.state();
    return screens.includes(screen);
  });
  await game.passTime(3000, 50);
  await game.tap(`${layout} > btnStart`);
  await game.until('it turns', async () => (await game.record()).turn_num === 1);
  expect((await game.record()).guide_func).toBe(EXPLAINED);
});
