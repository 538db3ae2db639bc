import { describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock, type Digits, type Label } from '#engine';
import { tap } from '#engine/testing';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { AgeGrowthTimer } from '#game/module/home/AgeGrowthTimer';
import { HomeController } from '#game/module/home/HomeController';
import { HomeRobot } from '#game/module/home/runtime/HomeRobot';
import { PlatformManager } from '#platform/PlatformManager';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { workState } from '#server/state/work';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';
import { MonthMoneyController } from './MonthMoneyController';
import type { LevelButton } from './runtime/LevelButton';
import { startBesideServer } from './testing/besideServer';

async function openScreen(screen: ScreenId, levels: readonly number[], record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer(levels, record);
  HomeController.getInstance();
  MonthMoneyController.getInstance();
  UIManager.getInstance().open(screen);
  game.play(1.2);
  return game;
}

/** What a part of a control says, or nothing when it is hidden. */
function said(parent: Box, name: string): string | number | undefined {
  const part = parent.findByName(name) as (Label & Digits) | undefined;
  return part?.visible ? (part.text ?? part.value) : undefined;
}

describe('the work screen', () => {
  test.each([
    { name: 'locked and too dear', level: 0, money: 1999, says: ['解锁', '2000', 'grey'] },
    { name: 'locked and affordable', level: 0, money: 2000, says: ['解锁', '2000', 'mint'] },
    { name: 'ready for its next level', level: 1, money: 2000, says: ['升级', '400', 'mint'] },
    { name: 'at its highest level', level: 30, money: 2000, says: ['已满级', undefined, 'grey'] },
  ])('a slot $name', async ({ level, money, says }) => {
    const { node } = await openScreen(ScreenId.Working, [0, level], { money });
    const button = node('item1').findByName('btnUp') as LevelButton;
    const caption = ['imgUnlock', 'imgUplevel', 'txtMaxLevel'].map((part) => said(button, part)).find(Boolean);
    expect([caption, said(button, 'fontCoin'), button.tone]).toEqual(says);
  });

  test('a tap unlocks the first slot, which begins to pay', async () => {
    const { node, play, player } = await openScreen(ScreenId.Working, [], { money: 0 });
    tap(node('btnUp'));
    play(3.5);
    expect(workState.of(player).slots[0]?.lv).toBe(1);
    expect(UserController.getInstance().getUserInfo().getMoney()).toBe(15);
    expect(said(node('item0'), 'fontPerCoin')).toBe('+5');
  });

  test('a slot that can not be paid says so and stays as it is', async () => {
    const { node, player } = await openScreen(ScreenId.Working, [2], { money: 0 });
    tap(node('btnUp'));
    expect(vi.mocked(GameUtil.flyTips)).toHaveBeenCalledWith(GameUtil.getDictionaryByKey(TextId.notEnoughCoinsNow));
    expect(workState.of(player).slots[0]?.lv).toBe(2);
  });
});

describe('the steps towards better pay', () => {
  test.each([
    { name: 'neither', level: 5, uses: 2, done: false, texts: ['2 / 3', '5 / 6'] },
    { name: 'only the studies', level: 5, uses: 9, done: false, texts: ['3 / 3', '5 / 6'] },
    { name: 'both', level: 6, uses: 3, done: true, texts: ['3 / 3', '6 / 6'] },
  ])('with $name done', async ({ level, uses, done, texts }) => {
    const game = await startBesideServer([level]);
    const room = DecorationController.getInstance().getModel();
    room.setBuildInfo({});
    for (const build of room.getStudyInfo()) build.num = uses;
    UIManager.getInstance().open(ScreenId.WorkingAddition);
    game.play(1);
    const list = game.node('listAdd').findByName('item0') as Box & Record<'htmlTime' | 'htmlAdd', { html: string }>;
    const plain = (html: string) =>
      html
        .replace(/<[^>]+>/g, '')
        .replaceAll('&nbsp;', ' ')
        .replace(/ +/g, ' ');
    expect(plain(list.htmlTime.html)).toContain(texts[0]);
    expect(plain(list.htmlAdd.html)).toContain(texts[1]);
    expect(list.findByName('btnComplete')?.visible).toBe(done);
  });
});

describe('the coins of the night', () => {
  const night = async () => {
    const game = await startBesideServer([1], { flower: 30 });
    HomeController.getInstance();
    game.passSeconds(8 * 3600);
    game.enterHome();
    UIManager.getInstance().open(ScreenId.Offline);
    game.play(4);
    return game;
  };

  test.each([
    { name: 'as they are', button: 'btnClose', factor: 1, flower: 30 },
    { name: 'for a video', button: 'btnAd', factor: 5, flower: 30 },
    { name: 'for flowers', button: 'btnFlower', factor: 3, flower: 20 },
  ])('are collected $name', async ({ button, factor, flower }) => {
    const { node, play, player } = await night();
    vi.spyOn(GameUtil, 'showFlowerAlertByKey').mockImplementation((_cost, _text, confirm) => confirm?.());
    const { money } = player.record;
    expect(said(node('Offline'), 'fontMoney')).toBe('930');
    tap(node(button));
    expect(player.record.flower).toBe(flower);
    expect(UserController.getInstance().getUserInfo().getMoney()).toBe(money + 930 * factor);
    play(1);
    expect(UIManager.getInstance().isShow(ScreenId.Offline)).toBe(false);
  });

  test('stay on offer when the video is not watched', async () => {
    const { node, player } = await night();
    vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess').mockImplementation(() => {});
    tap(node('btnAd'));
    expect(UIManager.getInstance().isShow(ScreenId.Offline)).toBe(true);
    expect(workState.of(player).coinsWaiting).toBe(930);
  });
});

test('friends whom the host draws beside the coins leave with them', async () => {
  const game = await startBesideServer([1]);
  HomeController.getInstance();
  const host = PlatformManager.getInstance().getSdk();
  const postMessage = vi.fn();
  Object.assign(host, { canInviteFriend: true });
  vi.spyOn(host, 'getOpenDataContext').mockReturnValue({
    canvas: { width: 0, height: 0 } as HTMLCanvasElement,
    postMessage,
  });
  UIManager.getInstance().open(ScreenId.Offline);
  game.play(1);
  expect(postMessage).toHaveBeenLastCalledWith({ type: 'InviteFriend' });
  UIManager.getInstance().close(ScreenId.Offline);
  game.play(1);
  expect(postMessage).toHaveBeenLastCalledWith({ type: 'Clear' });
});

describe('the time robot', () => {
  test.each([
    { name: 'free once a day', taken: 0, paid: 0, texts: ['免费雇佣', undefined] },
    { name: 'then for a video or flowers', taken: 1, paid: 0, texts: ['雇佣', '10 雇佣'] },
    { name: 'dearer each time', taken: 2, paid: 2, texts: ['雇佣', '20 雇佣'] },
  ])('is $name', async ({ taken, paid, texts }) => {
    vi.stubGlobal('localStorage', { getItem: () => null, setItem: () => {}, removeItem: () => {} });
    const { node } = await openScreen(ScreenId.AgeRobot, [1], { age_buff_num: taken, age_count: paid });
    const shown = ['btnHire', 'btnFlower'].map((name) => node<ToneButton>(name));
    expect(shown.map((button) => (button.visible ? button.text : undefined))).toEqual(texts);
  });

  test('makes the days shorter once it is hired', async () => {
    const { node, player } = await openScreen(ScreenId.AgeRobot, [1]);
    tap(node('btnHire'));
    expect(player.record.age_buff_num).toBe(1);
    expect(AgeGrowthTimer.getInstance().getCurSpeedUp()).toBe(150);
    expect(UIManager.getInstance().isShow(ScreenId.AgeRobot)).toBe(false);
  });

  test.each([
    { name: 'a baby', record: { stage: 1 }, isThere: false },
    { name: 'a toddler', record: { stage: 2 }, isThere: true },
    { name: 'a birthday child', record: { stage: 2, if_change: 1 }, isThere: false },
    { name: 'somebody who is still shown around', record: { stage: 2, guide: 3 }, isThere: false },
  ])('for $name: $isThere', async ({ record, isThere }) => {
    await startBesideServer([1], record);
    expect(new HomeRobot().visible).toBe(isThere);
  });

  test('is back as soon as the birthday is over', async () => {
    await startBesideServer([1], { stage: 2, if_change: GrowthChange.Birthday });
    const robot = new HomeRobot();
    UserController.getInstance().getUserInfo().setChange(GrowthChange.None);
    expect(robot.visible).toBe(true);
  });
});

test.each([
  { button: 'btnFree', seconds: 60 },
  { button: 'btnAd', seconds: 180 },
])('the monthly bonus is collected with $button', async ({ button, seconds }) => {
  const { node, player } = await openScreen(ScreenId.MonthMoney, [1, 1], { stop_work: 1 });
  clock.tick(3000);
  expect([said(node('MonthMoney'), 'fontNum'), said(node('MonthMoney'), 'fontMore')]).toEqual(['660', '1980']);
  const { money } = player.record;
  tap(node(button));
  expect(player.record).toMatchObject({ money: money + seconds * 11, stop_work: 0 });
  expect(UIManager.getInstance().isShow(ScreenId.MonthMoney)).toBe(false);
});
