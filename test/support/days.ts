import { expect, vi } from 'vitest';
import { convertNum } from '#app/common/numberText';
import { tables } from '#content/tables';
import { energyPerSecond } from '#game/module/home/recoveryRules';
import { payout, workLevel } from '#game/module/working/workingRules';
import { DAYS_PER_YEAR } from '#protocol/constants';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { WorkSlot } from '#protocol/routes/workHandler';
import { type Game, slowness } from '../driver/Game';
import { screensOverHome } from './home';

/** Long steps for times in which nobody waits for anything. The connection takes them for naps of the device. */
export const NAP_MS = 15_000;

/** What comes up by itself at home, and the button that takes it or sends it away. */
const greetings: Readonly<Record<string, string>> = {
  MonthMoney: 'MonthMoney > btnFree',
  Offline: 'Offline > btnClose',
  ClothesDesc: 'ClothesDesc > btnClose',
  Summary: 'Summary > btnClose',
  OfflineAttr: 'OffLineAttr > btnClose',
  CreditCard: 'CreditcardView > btnClose',
  // Some teachers bring a present.
  NormalStory: 'NormalStory > bgMask',
  ExaminationOpen: 'ExaminationOpen > bgMask',
  ExaminationEnd: 'ExaminationEnd > btnConfirm',
  ClothesChipReward: 'ClothesReward > bgMask',
  RedPacketOpen: 'RedPacketOpen > btnClose',
  Daily: 'Daily > btnClose',
  // On holidays, what he does may bring a piece of a photo.
  FragmentReward: 'FragmentReward > bgMask',
};
/** On some hosts the modest way out of a reward is another button. */
const otherButtons: typeof greetings = {
  MonthMoney: 'MonthMoney > btnTTFree',
  Offline: 'Offline > btnClose1',
};

export const isGreeting = (screen: string) => screen in greetings;

function refuse(screen: string): never {
  throw new Error(`${screen} came up by itself.`);
}

/**
 * Lets time pass at home and answers whatever comes up meanwhile. `answer` is for those who still expect something else,
 * such as a guide.
 */
export async function stayAtHome(
  game: Game,
  ms: number,
  answer: (screen: string) => Promise<void> = refuse,
): Promise<void> {
  await game.passTime(ms, NAP_MS);
  for (let quiet = 0; quiet < 4; quiet++) {
    await game.passTime(100, 100);
    // The one on top first.
    for (const screen of (await screensOverHome(game)).reverse()) {
      const button = greetings[screen];
      if (!button) await answer(screen);
      while (button && (await game.state()).screens.includes(screen)) {
        // The modest way out of a reward comes after three seconds.
        await game.passTime(3000, 250);
        const other = otherButtons[screen];
        await game.tap(other && (await game.isVisible(other)) ? other : button);
      }
      quiet = 0;
    }
  }
}

/** The child gets a day older, and what he has begun to learn he has learned by then. */
export async function endDay(game: Game): Promise<void> {
  const { exp } = await game.record();
  for (let isEvening = false; !isEvening; ) {
    await stayAtHome(game, NAP_MS);
    const record = await game.record();
    isEvening = record.exp > exp && !record.learn_id;
  }
}

const compared = [
  'flower',
  'mood_user',
  'garbage_num',
  'stage',
  'exp',
  'morality',
  'wisdom',
  'physical',
  'taste',
  'labour',
] as const satisfies (keyof PlayerRecord)[];

/** The home shows what the server keeps: nothing was lost, and nothing counted twice. Not while the child studies. */
export async function expectAgreement(game: Game): Promise<void> {
  const compare = async () => {
    await game.passTime(500, 250);
    const record = await game.record();
    const shown = await game.page.evaluate(() => ({ ...window.game.player }));
    for (const key of compared) expect(shown[key], key).toBe(record[key]);

    // Coins are counted at home as they come in, and by the server every other second.
    const coinsAhead = shown.money - record.money;
    expect(coinsAhead).toBeGreaterThanOrEqual(0);
    expect(coinsAhead).toBeLessThanOrEqual(2 * (await payday(game)));

    const { energy_num, energy_state, energy_time, flower, exp } = record;
    const sinceThen = (await game.server.now()) / 1000 - energy_time;
    const energy = Math.min(100, energy_num + sinceThen * energyPerSecond(energy_state, tables.config, 0));
    expect(Math.abs(energy - shown.energy_num)).toBeLessThan(1);

    expect(await game.text('Home > viewMoney')).toBe(`${convertNum(shown.money)} ${convertNum(flower)}`);
    const age = `${Math.floor(exp / DAYS_PER_YEAR)} 岁 ${exp % DAYS_PER_YEAR} 天`;
    expect(await game.text('Home > homeAge')).toContain(age);
  };
  await vi.waitFor(compare, { timeout: 10_000 * slowness, interval: 10 });
}

/** What all ways to earn pay together when each of them pays once. */
async function payday(game: Game): Promise<number> {
  const { slots } = await game.section<{ slots: WorkSlot[] }>('work');
  const pay = slots.map(({ work_id, lv, add }) => {
    const row = workLevel(tables.work_type, work_id, lv);
    return row ? payout(row, add) : 0;
  });
  return pay.reduce((sum, coins) => sum + coins, 0);
}
