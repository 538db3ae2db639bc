import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { EnergyState } from '#protocol/enums/EnergyState';
import { BEAR_SUIT } from '#protocol/guideGoods';
import { dayOf } from '#server/world/ServerClock';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { endDay, expectAgreement, NAP_MS, stayAtHome } from '../support/days';
import { reconnect } from '../support/reconnect';
import { household } from '../support/rooms';
import { TaskFollower } from '../support/TaskFollower';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const MONTH = tables.config.get(122)!.data1;
const SWEEPING_COST = tables.config.get(97)!.data2;

let game: Game;

test("a newborn's first hour: whatever the next task is, it can be done", async () => {
  const wardrobe = [10001, BEAR_SUIT].map((clothes_id) => ({ uid: 1, clothes_id, stage: 1, own: 1, num: 0 }));
  game = await startGame({ player: { record: { money: 100 }, sections: { wardrobe } } });
  const tasks = new TaskFollower(game);
  for (let minute = 0; minute < 60; minute += 2) {
    await tasks.goOn();
    await stayAtHome(game, 2 * MINUTE);
    await expectAgreement(game);
  }
  expect(tasks.done.length).toBeGreaterThan(20);
});

test('a week at primary school', async () => {
  game = await startGame({ player: household(4, { level: 1, studyItems: 1, record: { garbage_num: 5 } }) });
  const { exp, flower } = await game.record();
  const book = tables.decorate_train_type.find((row) => row.stage_id === 4)!;
  for (const chore of [readBook, hireTeacher, sweep, findWork, hireRobot, putToBed, wakeUp]) {
    await chore();
    await endDay(game);
    await expectAgreement(game);
  }
  const record = await game.record();
  expect(record).toMatchObject({ morality: book.add_exp, energy_num: 100, flower: flower - SWEEPING_COST });
  expect(record.exp).toBeGreaterThanOrEqual(exp + 7);
});

test('a month and its payday, which comes once', async () => {
  game = await startGame();
  await findWork();
  while ((await game.record()).exp < MONTH) await game.passTime(NAP_MS, NAP_MS);
  await game.screen('MonthMoney');
  const { money } = await game.record();

  // Until the father's bonus is taken nobody works, not even while the player is away.
  await game.passTime(MINUTE, NAP_MS);
  await game.reload();
  await game.screen('MonthMoney');
  const bonus = Number(await game.text('MonthMoney > fontNum'));
  await game.passTime(3000, 500);
  expect((await game.record()).money).toBe(money);
  await game.tap('MonthMoney > btnFree');
  await game.closed('MonthMoney');
  await expectAgreement(game);
  await expectPaid(money + bonus);

  await endDay(game);
  await expectAgreement(game);
  expect(await game.record()).toMatchObject({ stop_work: 0, last_stop_work: MONTH });
});

test('a night away: he has slept, and the coins of the night are there', async () => {
  game = await startGame({ player: household(4, { level: 1, record: { energy_num: 30 } }) });
  await findWork();
  await putToBed();
  await game.page.goto('about:blank');
  await game.server.passTime(9 * HOUR);
  await game.page.goBack();
  await game.page.waitForFunction(() => window.game);
  await game.enter();
  await game.screen('Offline');
  const { money, energy_num } = await game.record();
  const { coinsWaiting } = await game.section<{ coinsWaiting: number }>('work');
  expect(energy_num).toBe(100);
  expect(coinsWaiting).toBeGreaterThan(0);
  await stayAtHome(game, 1000);
  await expectAgreement(game);
  await expectPaid(money + coinsWaiting);

  await wakeUp();
  await endDay(game);
  await expectAgreement(game);
});

test('a night with the game left open: the home shows the new day, and the coins of the night are there', async () => {
  const friday = new Date(2027, 0, 8, 22).getTime();
  const player = household(4, { level: 1, record: { borrow_num: 10, turn_num: 10 } });
  game = await startGame({
    time: friday,
    player: { ...player, sections: { ...player.sections, day: dayOf(friday) } },
  });
  const buttonsOfSaturday = ['viewTurntable', 'viewCreditCard', 'viewHall', 'viewWeekend'].map((it) => `Home > ${it}`);
  for (const button of buttonsOfSaturday) expect(await game.isVisible(button)).toBe(false);
  await findWork();

  await game.loseLine();
  await game.server.passTime(9 * HOUR);
  await reconnect(game);
  await game.screen('Offline');
  const { money } = await game.record();
  const { coinsWaiting } = await game.section<{ coinsWaiting: number }>('work');
  await stayAtHome(game, 1000);
  for (const button of buttonsOfSaturday) await game.waitFor(button);
  await expectPaid(money + coinsWaiting);
});

test('where the player lives it is Saturday, and so it is for him on a server whose Friday goes on', async () => {
  const player = household(1, { level: 1, record: { sign_day: 1, sign_time: '20270108', borrow_num: 10 } });
  game = await startGame({
    time: Date.UTC(2027, 0, 8, 16, 5),
    timeZone: 'Asia/Shanghai',
    player: { ...player, sections: { ...player.sections, day: '20270108' } },
  });
  await game.tap('Home > viewDaily');
  await game.tap('Daily > btnSign');
  await game.waitForText('Daily > btnSign', '已签到');
  expect(await game.record()).toMatchObject({ sign_day: 2, sign_time: '20270109', borrow_num: 0 });
});

/** He has so many coins, and what work has brought in the last seconds. */
async function expectPaid(coins: number): Promise<void> {
  const { money, stage } = await game.record();
  const { make_coin_num } = tables.work_type.find((row) => row.stage_id === stage && row.lv === 2)!;
  expect(money).toBeGreaterThanOrEqual(coins);
  expect(money).toBeLessThan(coins + 30 * make_coin_num);
}

async function readBook(): Promise<void> {
  await game.tap('Home / TOP_LEFT > Room > NewItem');
  await game.tap('StudyUse > btnStudy');
  await game.closed('StudyUse');
}

async function hireTeacher(): Promise<void> {
  await game.tap('Home > viewTeacher');
  await game.tap('StudyUp > btnUp');
  await game.closed('StudySpeedUp');
}

/** Has a machine sweep the floor, for flowers. */
async function sweep(): Promise<void> {
  await game.drag('Home / TOP_LEFT > Room > pnl', 80, 0);
  await game.tap('Home / TOP_LEFT > Room > name_50001');
  await game.tap('TrashCollect > btnAuto');
  await game.tap('FlowerCost > btnConfirm');
  await game.closed('TrashCollect');
  const isClean = async () => (await game.record()).garbage_num === 0;
  while (!(await isClean())) await game.passTime(1000);
}

/** The first two levels of the first way to earn cost nothing. */
async function findWork(): Promise<void> {
  await game.tap('Home > btnWorking');
  for (const level of [1, 2]) {
    await game.tap('Working > item0 > btnUp');
    await game.waitForText('Working > item0 > fontLv', `Lv.${level}`);
  }
  await game.tap('Working > btnClose');
  await game.closed('Working');
}

/** The time robot makes days shorter, once a day for nothing. */
async function hireRobot(): Promise<void> {
  await game.tap('Home > viewRobot > btn');
  await game.tap('AgeRobot > btnHire');
  await game.closed('AgeRobot');
}

async function putToBed(): Promise<void> {
  await game.tap('Home > btnBed');
  await game.tap('EnergyTips > btnRest');
  await game.closed('EnergyTips');
}

/** Who has slept enough gets up by himself. */
async function wakeUp(): Promise<void> {
  await game.until('he is awake', async () => (await game.record()).energy_state === EnergyState.No);
}
