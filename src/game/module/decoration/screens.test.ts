import { describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import type { Box, Label } from '#engine';
import { tap } from '#engine/testing';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { AttrType } from '#protocol/enums/AttrType';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { buildOf } from '#server/state/room';
import { workState } from '#server/state/work';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';
import { startBesideServer as startAtWork } from '../working/testing/besideServer';
import { WorkingController } from '../working/WorkingController';
import { DecorationController } from './DecorationController';

const COT = 10001;
const CARDS = 20001;
const PHONE = 20003;
const shelf = (build: number, lv = 1) => tables.decorate_type.find((row) => row.build_id === build && row.lv === lv)!;
const itemOf = (build: number) => tables.decorate_train_type.find((row) => row.build_id === build)!;
const user = () => UserController.getInstance().getUserInfo();
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);
const toldTips = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([html]) => html.replace(/<[^>]+>/g, ''));

/** At home with these things, and with one way to earn that brings 5 coins a second. */
async function visitor(record: Partial<PlayerRecord> = {}, owned: Record<number, Partial<BuildRecord>> = {}) {
  const game = await startBesideServer(record);
  HomeController.getInstance();
  for (const [id, made] of Object.entries(owned)) Object.assign(buildOf(game.player, Number(id))!, made);
  Object.assign(workState.of(game.player).slots[0]!, { lv: 1, time: game.world.clock.now() });
  WorkingController.getInstance().getModel().setWorkInfo(game.ask('game.workHandler.reqWorkData', {}).reply.data!);
  DecorationController.getInstance().getModel().setBuildInfo(game.ask('game.roomHandler.reqRoomData', {}).reply.data!);
  return game;
}

describe('a study item', () => {
  const { cost } = shelf(20010);

  test.each([
    { name: 'can be paid', money: cost, button: 'btnBuy', tone: 'honey', lacking: '' },
    { name: 'is short by five minutes of work', money: cost - 1500, button: 'btnAd', lacking: '金币不足啦，还差1500' },
    {
      name: 'is short by one coin more',
      money: cost - 1501,
      button: 'btnBuy',
      tone: 'grey',
      lacking: '金币不足啦，还差1501',
    },
  ])('that $name', async ({ money, button, tone, lacking }) => {
    const { node, open } = await visitor({ money });
    open(ScreenId.StudyDetail, itemOf(20010));
    const shown = ['btnBuy', 'btnAd'].filter((name) => node(name).visible);
    expect(shown).toEqual([button]);
    if (tone) expect(node<ToneButton>('btnBuy').tone).toBe(tone);
    expect(node<Label>('txtNotEnough').text).toBe(lacking);
  });

  test('that took the last coins fades out without asking for more', async () => {
    const { node, open, play } = await visitor({ money: cost });
    open(ScreenId.StudyDetail, itemOf(20010));
    tap(node('btnBuy'));
    play(0.1);
    expect(user().getMoney()).toBeLessThan(cost);
    expect([node('txtNotEnough').visible, node('btnAd').visible]).toEqual([false, false]);
  });

  test('is paid with all coins and an advertisement', async () => {
    const { coins, node, play, player } = await startAtWork([1], { money: cost - 1000 });
    DecorationController.getInstance().getModel().setBuildInfo([]);
    UIManager.getInstance().open(ScreenId.StudyDetail, null, itemOf(20010));
    play(1);
    let watched = () => {};
    vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess').mockImplementation((_, done) => {
      watched = () => done?.();
    });
    tap(node('btnAd'));
    // On a dead line the reward comes late, and the player has gone on to something else.
    UIManager.getInstance().open(ScreenId.StudyDetail, null, itemOf(20020));
    watched();
    expect([buildOf(player, 20010)!.buy, player.record.money]).toEqual([1, 0]);
    play(2);
    expect(user().getMoney()).toBe(coins());
  });

  test('that needs furniture leads to it', async () => {
    const item = tables.decorate_type.find((row) => row.stage_id === 1 && row.decorate_id > 0)!;
    const needed = tables.decorate_type.get(item.decorate_id)!;
    const { node, open, play } = await visitor({ money: 1e9 });
    open(ScreenId.StudyDetail, itemOf(item.build_id));
    tap(node('btnBuy'));
    play(1);
    expect(toldTips()).toContain(`尚未拥有：${needed.name}`);
    expect([isOpen(ScreenId.StudyDetail), isOpen(ScreenId.Decoration)]).toEqual([false, true]);
    expect(DecorationController.getInstance().getModel().getPageIndex()).toBe(DecorationPage.Bedroom);
  });
});

describe('the screen with three pages', () => {
  const goodsIn = (row: Box) => row.findByName('listIcon')!;
  /** The first row of a page. */
  const rowOf = (pages: Box, page: number) =>
    (pages.children[page] as Box).findByName('listData')!.findByName('item0')!;

  test('shows furniture with its levels and the next price', async () => {
    const { node, open } = await visitor({ money: 1500 }, { [COT]: { lv: 1 } });
    open(ScreenId.Decoration);
    const cot = rowOf(node('vsMain'), 0);
    expect((cot.findByName('labName') as Label).text).toBe('婴儿床');
    const levels = [0, 1, 2, 3, 4].map((i) => goodsIn(cot).findByName(`item${i}`)!);
    expect(levels.map((level) => level.findByName('imgLock')!.visible)).toEqual([false, true, true, true, true]);
    expect(cot.findByName('btnUp')).toMatchObject({ text: String(shelf(COT, 2).cost), tone: 'mint' });
  });

  test('furniture that was bought when the line broke stands on the open shelves after the next login', async () => {
    const { ask, breakLineAt, logIn, node, open } = await visitor({ money: 1e6 }, { [COT]: { lv: 1 } });
    open(ScreenId.Decoration);
    const cot = rowOf(node('vsMain'), 0);
    const isSecondLocked = () => goodsIn(cot).findByName('item1')!.findByName('imgLock')!.visible;
    breakLineAt('game.roomHandler.reqAddBuildLv', true);
    tap(cot.findByName('btnUp')!);
    expect(isSecondLocked()).toBe(true);
    logIn();
    DecorationController.getInstance().getModel().setBuildInfo(ask('game.roomHandler.reqRoomData', {}).reply.data!);
    EventCenter.event(EventName.Relogin);
    expect(isSecondLocked()).toBe(false);
  });

  test('each late answer takes its own price from its own purse', async () => {
    const flowers = tables.gift_type.find(({ build_id }) => shelf(build_id)?.purchase_type === PurchaseType.Flower)!;
    const { player, answerLate } = await visitor({ money: 1e6, flower: 900, exp: 300 }, { [COT]: { lv: 1 } });
    const shop = DecorationController.getInstance();
    answerLate(() => {
      shop.reqAddBuildLv(shelf(COT, 2).cost, PurchaseType.Coin, COT, 1);
      const { build_id, exp, type } = flowers;
      shop.reqBuyExp(shelf(build_id).cost, PurchaseType.Flower, build_id, exp, type);
    });
    expect([user().getMoney(), user().getFlower()]).toEqual([player.record.money, player.record.flower]);
    expect(player.record.flower).toBeLessThan(900);
  });

  test('puts what is owned behind what is for sale, and says so', async () => {
    const usedUp = { buy: 2, used: itemOf(PHONE).durable };
    const { node, open } = await visitor({ money: 1e6 }, { [CARDS]: { buy: 1 }, [PHONE]: usedUp });
    DecorationController.getInstance().getModel().setPageIndex(DecorationPage.Study);
    open(ScreenId.Decoration);
    const wisdom = rowOf(node('vsMain'), 1);
    const tile = (index: number) => goodsIn(wisdom).findByName(`item${index}`)!;
    expect([2, 3].map((i) => (tile(i).findByName('imgNo')!.findByName('text') as Label).text)).toEqual([
      '已拥有',
      '已用完',
    ]);
    tap(tile(2).findByName('btnGoods')!);
    tap(tile(3).findByName('btnGoods')!);
    expect(toldTips()).toEqual(['你已经购买识图卡了', '该道具已不能再购买了哦！']);
  });

  test('recommends no second gift to whoever has spent his flowers on one', async () => {
    const { build_id, cost, purchase_type } = shelf(30001);
    const { node, open, play } = await visitor({ flower: cost });
    DecorationController.getInstance().getModel().setPageIndex(DecorationPage.Gift);
    open(ScreenId.Decoration);
    const isRecommended = () =>
      goodsIn(rowOf(node('vsMain'), 2))
        .findByName('item0')!
        .findByName('spRed')!.visible;
    expect(isRecommended()).toBe(true);
    DecorationController.getInstance().reqBuyExp(cost, purchase_type, build_id, 40, AttrType.Wisdom);
    play(0.1);
    expect([user().getFlower(), isRecommended()]).toEqual([0, false]);
  });

  test('begins with the first piece of furniture in the room of a new stage', async () => {
    const { player, ask, node, open } = await visitor({ exp: 730 });
    const model = DecorationController.getInstance().getModel();
    model.setPageIndex(DecorationPage.Gift);
    model.setPageValue(DecorationPage.Bedroom, 300);
    player.record.stage = 2;
    user().setStage(2);
    model.setBuildInfo(ask('game.roomHandler.reqRoomData', {}).reply.data!);
    expect(model.getPageValue(DecorationPage.Bedroom)).toBe(0);
    open(ScreenId.Decoration);
    expect(node('vsMain')).toMatchObject({ selected: DecorationPage.Bedroom });
  });

  test('keeps the gifts shut until their day, and opens with the furniture then', async () => {
    const { node, open } = await visitor();
    const config = tables.config.map((row) => (row.id === 109 ? { ...row, data1: 133 } : row));
    ConfigManager.getInstance().addTable('config', config);
    DecorationController.getInstance().getModel().setPageIndex(DecorationPage.Gift);
    open(ScreenId.Decoration);
    expect(node('vsMain')).toMatchObject({ selected: DecorationPage.Bedroom });
    tap(node('tabMain').findByName('item2')!);
    expect(toldTips()).toContain('出生133天后，才能赠送宝宝礼物哦！');
    expect(node('vsMain')).toMatchObject({ selected: DecorationPage.Bedroom });
  });
});

describe('red dots', () => {
  const dots = () => {
    const model = DecorationController.getInstance().getModel();
    model.checkRoomRed();
    return [model.getRoomRed(), model.getStudyRed(), model.getGiftRed()];
  };

  const mat = shelf(10003);
  const coins = Math.max(mat.cost, shelf(PHONE).cost);
  const flowers = shelf(30001).cost;

  test.each([
    { name: 'nothing can be paid', money: 0, flower: flowers - 1, shown: [false, false, false] },
    { name: 'a gift can', money: 0, flower: flowers, shown: [false, false, true] },
    { name: 'furniture and study items can', money: coins, flower: 0, shown: [true, true, false] },
  ])('when $name', async ({ money, flower, shown }) => {
    await visitor({ money, flower }, { [COT]: { lv: 1 } });
    expect(dots()).toEqual(shown);
  });

  test('a gift’s dot goes when a new child is too small for gifts', async () => {
    await visitor({ money: 0, flower: flowers }, { [COT]: { lv: 1 } });
    expect(dots()).toEqual([false, false, true]);
    const config = tables.config.map((row) => (row.id === 109 ? { ...row, data1: 133 } : row));
    ConfigManager.getInstance().addTable('config', config);
    expect(dots()).toEqual([false, false, false]);
  });
});

test('the first teacher comes for nothing, the next for an advertisement', async () => {
  const { node, open, player } = await visitor();
  open(ScreenId.StudySpeedUp, true);
  expect(node<ToneButton>('btnUp').text).toBe('免费聘用');
  tap(node('btnUp'));
  expect(player.record.learn_buff).toBeGreaterThan(0);
  open(ScreenId.StudySpeedUp);
  tap(node('btnUp'));
  expect(toldTips().at(-1)).toBe('你已经聘用老师提高效率了哦！');
});

test('the first teacher, who was only just introduced, makes no speech over what he brings', async () => {
  const { node, open, play, player, world } = await visitor();
  vi.spyOn(world.dice, 'roll').mockReturnValue(0);
  open(ScreenId.StudySpeedUp, true);
  tap(node('btnUp'));
  play(1);
  expect([player.record.chip, user().getChip(), isOpen(ScreenId.NormalStory)]).toEqual([5, 5, false]);
});

test('a teacher who brings something says so, then it is unpacked', async () => {
  const { play, player, world } = await visitor();
  ClothesController.getInstance();
  vi.spyOn(world.dice, 'roll').mockReturnValue(0);
  HomeController.getInstance().reqSetLearnBuff(0);
  play(1);
  expect([player.record.chip, user().getChip(), isOpen(ScreenId.NormalStory)]).toEqual([5, 5, true]);
  UIManager.getInstance().close(ScreenId.NormalStory);
  play(1);
  expect(isOpen(ScreenId.ClothesChipReward)).toBe(true);
});
