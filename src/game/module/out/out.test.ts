import { describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { tables } from '#content/tables';
import { type Box, clock, type Digits, type Label, type List, nodeAt, stage } from '#engine';
import { tapAt } from '#engine/testing';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { PlatformManager } from '#platform/PlatformManager';
import { EnergyState } from '#protocol/enums/EnergyState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { outItemState } from '#server/state/outItems';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';
import { OutController } from './OutController';
import type { OutWaiting } from './runtime/OutWaiting';

const HOUR = 3600;
const ofStage = tables.out_item.filter(({ stage_id }) => stage_id === 3);
const [cheap] = ofStage;
const found = ofStage.find(({ cost_type }) => cost_type === 12)!;

async function begin(record: Partial<PlayerRecord> = {}, items: [id: number, num: number][] = []) {
  const game = await startBesideServer(record);
  const now = Math.floor(clock.now / 1000);
  if (record.out_id) Object.assign(game.player.record, { out_time: now + record.out_time!, mood_user_time: now });
  game.logIn();
  const out = OutController.getInstance();
  out.init();
  const owned = items.map(([item_type, item_num]) => ({ item_type, item_num }));
  outItemState.set(game.player, owned);
  out.reqOutItem();
  return {
    ...game,
    out,
    /** A tap beside the paper. */
    tapMask() {
      tapAt(stage.root, 10, 300);
      game.play(1);
    },
  };
}

const control = <Node extends Box>(path: string) => nodeAt(path) as Node;
const user = () => UserController.getInstance().getUserInfo();
const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);
const host = () => PlatformManager.getInstance().getSdk();
const outing = (stage: number, minutes: number) =>
  tables.out_type.find(({ stage_id, time }) => stage_id === stage && time === minutes)!.id;
/** An outing that ends so many seconds after the beginning of the test. */
const outside = (seconds: number, minutes = 120): Partial<PlayerRecord> => ({
  out_id: outing(1, minutes),
  out_time: seconds,
});

describe('the outing screen', () => {
  test('leads a small child out and closes when he is back', async () => {
    const { open, press, tapMask, player, isOpen, play } = await begin({ energy_state: EnergyState.NormalRecover });
    open(ScreenId.Out);
    tapMask();
    expect(isOpen(ScreenId.Out)).toBe(true);
    press('Out > btnConfirm');
    press('Out > listTime > item0 > btn');
    expect(said()).toContain(text(TextId.heHasGoneOut));
    const hours = tables.out_type.get(player.record.out_id)!.time / 60;
    expect(control<Digits>('Out > labOutTime').value).toBe(`0${hours - 1}:59:59`);

    user().setOutTime(user().getServerTime() + 2);
    EventCenter.event(EventName.UpdateOutTime);
    play(3);
    expect(isOpen(ScreenId.Out)).toBe(false);
  });

  test('a bigger child is asked what he takes along; a second tap takes it back', async () => {
    const { open, press, player, out } = await begin({ stage: 3 }, [[cheap!.id, 1]]);
    open(ScreenId.Out);
    press('Out > btnConfirm');
    press('Out > listTime > item0 > btn');
    const choose = () => press('OutSelectItem > listItem > item0');
    const caption = () => control<ToneButton>('OutSelectItem > btnConfirm').text;
    const bare = caption();
    choose();
    expect(caption()).not.toBe(bare);
    choose();
    expect(caption()).toBe(bare);
    choose();
    press('OutSelectItem > btnConfirm');
    expect(player.record.out_item).toBe(cheap!.id);
    expect(out.getModel().getItemInfoByState(3)).toEqual([]);
  });

  test.each([
    { name: 'flowers', flower: 8, button: 'btnFlower', left: 0 },
    { name: 'an advertisement', flower: 0, button: 'btnReduce', left: 0 },
  ])('makes the outing an hour shorter for $name', async ({ flower, button, left }) => {
    const { open, press, player } = await begin({ ...outside(2 * HOUR), flower, mood_user: 10 });
    LocalStorageManager.getInstance().setData(StorageKey.IS_DONT_PROMPT, '');
    vi.spyOn(GameUtil, 'showFlowerAlertByKey').mockImplementation((_cost, _text, confirm) => confirm?.());
    open(ScreenId.Out);
    press(`Out > ${button}`);
    expect(player.record).toMatchObject({ flower: left, out_adv: 1 });
    expect(user().getUserMood()).toBe(35);
    expect(control<Digits>('Out > labOutTime').value).toMatch(/^00:59:5\d$/);
    expect(said()).toContain(text(TextId.outingShortened));
  });

  test('points at the advertisement for who comes to make it shorter, until the first touch', async () => {
    const { open, press } = await begin(outside(HOUR));
    vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation(() => {});
    open(ScreenId.Out, true);
    const { btnReduce } = control<OutWaiting>('Out > spRecommend').panel.spButtons;
    expect(btnReduce.findByName('finger')).toBeDefined();
    press('Out > btnRecall');
    expect(btnReduce.findByName('finger')).toBeUndefined();
  });

  test('calls the child home after a question', async () => {
    const { open, press, player, isOpen } = await begin(outside(HOUR));
    vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, _text, confirm) => confirm?.());
    open(ScreenId.Out);
    press('Out > btnRecall');
    expect(isOpen(ScreenId.Out)).toBe(false);
    expect(player.record.out_id).toBe(0);
    expect(user().getOutId()).toBe(0);
  });

  test.each([
    { showsOutingPicture: false, shown: 'labDesc' },
    { showsOutingPicture: true, shown: 'spBl' },
  ])('shows $shown below the countdown', async ({ showsOutingPicture, shown }) => {
    const { open } = await begin(outside(HOUR));
    host().showsOutingPicture = showsOutingPicture;
    open(ScreenId.Out);
    expect(['labDesc', 'spBl'].filter((part) => nodeAt(`Out > ${part}`).visible)).toEqual([shown]);
  });

  test('has games and stories to pass the time where the host recommends some', async () => {
    const { open, press, tapMask, isOpen } = await begin(outside(HOUR));
    const sdk = host();
    const game = { to_appid: 'g', togame_name: '跳房子', icon: '', jump_path: 'start', panel: 0, sort: 0 };
    const stories = [1, 2].map((n) => ({ img_src: '', appid: `s${n}`, path: 'page' }));
    Object.assign(sdk, { recommendGameInfo: [game], novelCfgs: stories });
    const leave = vi.spyOn(sdk, 'navigateToMiniProgram');
    open(ScreenId.Out);
    press('Out > listGame > item0');
    press('Out > btnNovel');
    expect(leave.mock.calls).toEqual([
      ['g', 'start'],
      ['s1', 'page'],
    ]);
    tapMask();
    expect(isOpen(ScreenId.Out)).toBe(false);
  });
});

test('a child who is back is welcomed, and what he has found is shown as such', async () => {
  const { open, press, player } = await begin(outside(0));
  open(ScreenId.OutEnd);
  press('OutEnd > btnConfirm');
  expect(player.record.out_id).toBe(0);
  expect(user().getOutId()).toBe(0);
  expect(user().getMoney()).toBe(player.record.money);
  expect(said().filter((line) => line === text(TextId.outingFinds))).toHaveLength(1);
});

test('whoever has welcomed him on a slow line isn’t told again that he is back', async () => {
  const { open, press, isOpen } = await begin(outside(0));
  const line = PacketManager.getInstance().connection!;
  const answer = vi.spyOn(line, 'Request').mockImplementationOnce(() => {});
  open(ScreenId.OutEnd);
  press('OutEnd > btnConfirm');
  answer.mockRestore();
  open(ScreenId.OutEnd);
  line.Request('game.userHandler.reqOutOver', {});
  expect([user().getOutId(), isOpen(ScreenId.OutEnd)]).toEqual([0, false]);
});

test('a reminder is offered at the end of the touch that chooses the length', async () => {
  const { open, press, play } = await begin();
  const sdk = host();
  let endTouch: (() => void) | undefined;
  const forget = vi.fn();
  vi.spyOn(sdk, 'onTouchEnd').mockImplementation((handler) => {
    endTouch = handler;
    return forget;
  });
  vi.spyOn(sdk, 'subScribeMessage').mockImplementation((accept) => accept?.());
  const send = vi.spyOn(OutController.getInstance(), 'sendPackFun');
  open(ScreenId.Out);
  press('Out > btnConfirm');
  press('Out > listTime > item0 > btn');
  endTouch!();
  play(0.1);
  const second = OutController.getInstance().getModel().getOutTime();
  expect(second).toBeGreaterThanOrEqual(HOUR);
  expect(send).toHaveBeenCalledWith('game.sdkHandler.pushMessage', { openid: sdk.openid, second, type: 1 });
  expect(forget).toHaveBeenCalledTimes(1);
});

describe('things to take along', () => {
  test('are bought from the bag, and each is shown when it arrives', async () => {
    const { open, press, tapMask, player, isOpen } = await begin({ stage: 3, flower: cheap!.cost });
    open(ScreenId.OutBag);
    const place = ofStage.indexOf(found);
    const list = control<List<unknown, Box>>('OutBag > listItem');
    list.scrollTo(place);
    press(`OutBag > listItem > item${place}`);
    expect(said().at(-1)).toContain(`${text(TextId.luckyWheel)},${text(TextId.sweeping)}`);
    list.scrollTo(0);
    press('OutBag > listItem > item0');
    press('OutItemDetail > btnBuy');
    expect(player.record.flower).toBe(0);
    expect(control<Label>('OutItemReward > txtDesc').text).toBe(cheap!.name);
    tapMask();
    expect(isOpen(ScreenId.OutItemReward)).toBe(false);
    expect(control<Digits>('OutBag > listItem > item0 > fontNum').value).toBe('1');
  });

  test.each([
    { share: 1, tones: { btnBuy: 'honey' } },
    { share: 0.6, tones: { btnBuy: 'grey', btnAd: 'violet' } },
    { share: 0.59, tones: { btnBuy: 'grey' } },
  ])('cost coins: with $share of the price there is $tones, and the price in any case', async ({ share, tones }) => {
    const forCoins = ofStage.find(({ cost_type }) => cost_type === 2)!;
    const { open } = await begin({ stage: 3, money: forCoins.cost * share });
    open(ScreenId.OutItemDetail, forCoins, { item_type: forCoins.id, item_num: 0 });
    const buttons = ['btnBuy', 'btnAd'].map((name) => control<ToneButton>(`OutItemDetail > ${name}`));
    const shown = buttons.filter(({ visible }) => visible);
    expect(Object.fromEntries(shown.map(({ label, tone }) => [label, tone]))).toEqual(tones);
    expect(buttons[0]!.text).toBe(GameUtil.convertNum(forCoins.cost));
    expect(control<Label>('OutItemDetail > txtNotEnough').visible).toBe('btnAd' in tones);
  });

  test('an advertisement pays for what was on offer when it was asked for', async () => {
    const [wanted, other] = ofStage.filter(({ cost_type }) => cost_type === 2);
    const { open, press, out } = await begin({ stage: 3, money: wanted!.cost * 0.9 });
    let watched = () => {};
    vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess').mockImplementation((_, done) => {
      watched = () => done?.();
    });
    open(ScreenId.OutItemDetail, wanted, { item_type: wanted!.id, item_num: 0 });
    press('OutItemDetail > btnAd');
    open(ScreenId.OutItemDetail, other, { item_type: other!.id, item_num: 0 });
    const buy = vi.spyOn(out, 'reqBuyOutItem');
    watched();
    expect(buy.mock.lastCall?.[0]).toBe(wanted!.id);
  });

  test('that arrive together are shown one after another, the newest first', async () => {
    const { out, play, tapMask } = await begin({ stage: 3 }, [[found.id, 3]]);
    const model = out.getModel();
    model.updateOutItem({ item_type: found.id, item_num: 2 });
    for (const { id } of ofStage.slice(0, 3)) model.updateOutItem({ item_type: id, item_num: 1 });
    play(1);
    const shown = [];
    while (UIManager.getInstance().isShow(ScreenId.OutItemReward)) {
      shown.push(control<Label>('OutItemReward > txtDesc').text);
      tapMask();
    }
    expect(shown).toEqual([0, 2, 1].map((place) => ofStage[place]!.name));
  });
});

test('a child whom the guide takes out of his bed is awake when he comes home', async () => {
  const { out, player } = await begin({ guide_func: 0, energy_num: 20, energy_state: EnergyState.NormalRecover });
  out.reqGuideOut();
  expect(player.record).toMatchObject({ out_id: 1, energy_state: EnergyState.No });
  expect(user().getEnergyState()).toBe(EnergyState.No);
});

describe('where a child can go', () => {
  test('up to three lengths, in any order', async () => {
    const { out } = await begin({ stage: 2 });
    const times = out.getModel().getThreeRandomTime();
    expect(new Set(times).size).toBe(3);
    expect([60, 120, 180, 240]).toEqual(expect.arrayContaining(times));
  });

  test('a baby goes where there are new photos, as long as some are missing', async () => {
    const { out } = await begin({ stage: 1 });
    const config = ConfigManager.getInstance();
    const photo = { id: 1, illustration_type: 1, story_id: 0, event_friends_id: 77, desc: '', rare: 0, flo_cost: 0 };
    config.addTable('illustration_type', [photo]);
    const rows = tables.out_type.map((row) => ({ ...row, illustration_id: row.time === 240 ? 1 : 0 }));
    config.addTable('out_type', rows);
    expect(out.getModel().getThreeRandomTime()).toEqual([240]);
    const events = EmergencyController.getInstance().getModel();
    vi.spyOn(events, 'getEmergencyCompleteInfosById').mockReturnValue({} as never);
    expect(out.getModel().getThreeRandomTime()).toHaveLength(3);
  });
});
