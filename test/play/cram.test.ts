import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { attributeNames } from '#protocol/attributeNames';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { household } from '../support/rooms';

const SECOND = 1000;
const FRIDAY = 5;

let game: Game;

/** Five past two on the next Friday. */
async function waitForFriday(): Promise<void> {
  const now = await game.server.now();
  const friday = new Date(now);
  friday.setDate(friday.getDate() + ((FRIDAY + 7 - friday.getDay()) % 7 || 7));
  friday.setHours(14, 5, 0, 0);
  await game.server.passTime(friday.getTime() - now);
  await game.reload();
  await goHome(game);
}

test('on a Friday a toddler goes to class, drinks juice and is kept awake', async () => {
  game = await startGame({ player: household(2, { level: 1, record: { flower: 40 } }) });
  await waitForFriday();
  await game.tap('Home > viewDaily');
  await game.waitForText('Daily > listCram > item0 > labTime', '周五  14:00:00-15:00:00');
  await game.tap('Daily > listCram > item0 > btnStart');
  await game.screen('CramSchool');
  await game.closed('Daily');
  expect(await game.isVisible('CramSchool > imgMask')).toBe(true);
  await game.passTime(3 * SECOND, 100);
  const { bk_id, ...before } = await game.record();
  const course = tables.cram_school_course.get(bk_id)!;
  const attribute = attributeNames[course.type]!;

  await game.tap('CramSchool > btnAdd');
  await game.tap('FlowerCost > btnConfirm');
  await game.waitForText('CramSchool > labBuffTime', /s$/);
  expect((await game.record()).flower).toBe(before.flower - course.drink_cost);
  await game.passTime(31 * SECOND, 200);
  await game.until('the juice has worked', async () => (await game.record()).bk_buff_begin === 0);
  expect((await game.record())[attribute] - before[attribute]).toBeGreaterThan(course.drink_exp);

  // The player may go home meanwhile; the class goes on, and two ways lead back.
  await game.tap('CramSchool > btnLeft');
  await game.closed('CramSchool');
  await game.tap('Home > ClassNote');
  await game.tap('CramSchool > btnLeft');
  await game.closed('CramSchool');
  await game.tap('Home > viewDaily');
  await game.tap('Daily > btnReturn');
  const chalk = await game.placeOf('CramSchool > btnWake');
  while ((await game.record()).bk_id) {
    // The bell may ring before the chalk is there.
    const isAsleep = (await game.record()).bk_debuff_begin > 0;
    if (isAsleep && (await game.canTap('CramSchool > btnWake'))) await game.tapAt(chalk);
    await game.passTime(2 * SECOND, 200);
  }
  await game.closed('CramSchool');
  const learned = (await game.record())[attribute] - before[attribute];
  expect(learned).toBeGreaterThan(course.drink_exp + 0.8 * course.exp);
  expect(learned).toBeLessThanOrEqual(course.drink_exp + course.exp);
});
