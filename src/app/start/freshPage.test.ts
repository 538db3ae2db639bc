import type { Container } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { families } from '#content/items/families';
import { tables } from '#content/tables';
import { clock, nodeAt, stage } from '#engine';
import { tap } from '#engine/testing';
import { CardController } from '#game/module/card/CardController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { HomeController } from '#game/module/home/HomeController';
import { NoticeController } from '#game/module/notice/NoticeController';
import { PlayWay } from '#game/module/pet/petRules';
import { PkController } from '#game/module/pk/PkController';
import { PkPlayerInfo } from '#game/module/pk/PkPlayerInfo';
import { RankController } from '#game/module/rank/RankController';
import { CardKind } from '#protocol/enums/CardKind';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RankType } from '#protocol/enums/RankType';
import type { Route } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { household } from '#test/support/rooms';
import { controllers } from './controllers';

const STAGE = 4;
/** He has played today. */
const played = { llk_num: 3, dfw_num: 0, battle_reward: 3, borrow_first: 1, borrow_num: 2, mod_ex: 5, close: 1000 };
const purse = { money: 5e12, chip: 500, friend_coin: 500 };
const home = household(STAGE, { level: 3, studyItems: 6, record: { ...purse, guide_func: 2 ** 14 - 1, ...played } });
const toy = tables.decorate_train_type.find((row) => row.stage_id === STAGE)!;
const petItems = Object.fromEntries(tables.cat_inter.map(({ id }) => [id, { act_id: id, act_num: 1, act_use: 9 }]));
const outfits = tables.clothes_type.filter(({ stage_id }) => stage_id === STAGE);
const forChips = outfits.find(({ purchase_type }) => purchase_type === ClothesPurchaseType.ByChip)!;
const wardrobe = outfits.map((row) => ({
  uid: 1,
  clothes_id: row.id,
  stage: STAGE,
  own: Number(row !== forChips),
  num: 0,
}));

/** Loads the page and plays until the home is open. */
async function load(known?: GameBesideServer): Promise<GameBesideServer> {
  const game = await startBesideServer(home.record, known);
  if (!known) Object.assign(game.player.sections, structuredClone({ ...home.sections, wardrobe, petItems }));
  // The build takes the places of things from the drawings; here all stand in the same one.
  const place = { img_size: '100:100', coordinate: '0,0' };
  const things = tables.decorate_type.map((row) => ({ ...row, ...place, img: `${row.id}.png` }));
  ConfigManager.getInstance().addTable('decorate_type', things);
  const { UI_Main, UI_Popup, UI_Tips } = UILayers.getInstance();
  stage.root.addChild(UI_Main, UI_Popup, UI_Tips);
  for (const controller of controllers) if (controller !== UserController) controller.getInstance().init();
  EventCenter.event(EventName.LoadCommonRes);
  game.connect();
  // The letter from home would cover what is tapped.
  vi.spyOn(NoticeController.getInstance().getModel(), 'getNeedShowNotice').mockReturnValue(false);
  HomeController.getInstance().enterRoom();
  return game;
}

/** A screen, with what its opener gives, and the taps that lead to the request. Some ask by themselves. */
const losses: readonly [Route, ScreenId, unknown[], ...string[]][] = [
  ['game.workHandler.reqAddWorkLv', ScreenId.Working, [], 'Working > item0 > btnUp'],
  ['game.userHandler.reqTurnData', ScreenId.TurnTable, []],
  ['match.matchHandler.reqMatchList', ScreenId.NpcRank, []],
  ['match.matchHandler.reqMatchList', ScreenId.Rank, []],
  ['game.roomHandler.reqBeginLearn', ScreenId.StudyUse, [toy], 'StudyUse > btnStudy'],
  ['game.roomHandler.reqSetLearnBuff', ScreenId.StudySpeedUp, [], 'StudyUp > btnUp'],
  ['game.itemHandler.changeOutItem', ScreenId.OutBag, [], 'OutBag > item0', 'OutItemDetail > btnBuy'],
  ['game.clothesHandler.reqChangeClothes', ScreenId.Clothes, [], `Clothes > item${outfits[2]!.id} > btnUse`],
  [
    'game.clothesHandler.reqGetClothes',
    ScreenId.Clothes,
    [],
    `Clothes > item${forChips.id} > btnUse`,
    'ClothesDetail > btnBuy',
  ],
  ['game.shopHandler.buyFriendShop', ScreenId.FriendShop, [], 'FriendShop > btnExchange', 'ComTips > btnConfirm'],
];

test.each(losses)('an answer to %s that got lost leaves nothing behind', async (route, screen, given, ...taps) => {
  const game = await load();
  game.play(1);
  const line = PacketManager.getInstance().connection!;
  const { Request } = line;
  game.breakLineAt(route, true);
  open(screen, given);
  game.play(1);
  for (const path of taps) {
    tap(nodeAt(path));
    game.play(1);
  }
  expect(line.Request, 'The request was made').toBe(Request);
  game.connect();
  expectUpToDate(game, screen, given);
  game.connect();
  await expectNothingStale(game);
});

test('furniture bought when the line broke stands in the room above the list, too', async () => {
  const game = await load();
  game.open(ScreenId.Decoration);
  game.breakLineAt('game.roomHandler.reqAddBuildLv', true);
  tap(nodeAt('Decoration > listData > item0 > btnUp'));
  game.connect();
  expectUpToDate(game, ScreenId.Decoration, []);
});

test('who found his cat when the line broke isn’t asked for coins again', async () => {
  const game = await load();
  game.player.record.close = -10;
  game.connect();
  game.open(ScreenId.PetFind);
  game.breakLineAt('game.actHandler.reqFindCat', true);
  tap(nodeAt('PetFind > btnBuy'));
  expect(game.isOpen(ScreenId.PetFind)).toBe(true);
  game.connect();
  expect(game.isOpen(ScreenId.PetFind)).toBe(false);
});

test('who played with his cat when the line broke sees it play, and isn’t asked to pay again', async () => {
  const game = await load();
  delete game.player.sections.petItems;
  game.connect();
  const play = tables.cat_inter.find(({ stage_id, way }) => stage_id === STAGE && way === PlayWay.Coins)!;
  game.open(ScreenId.PetSchedule, play);
  game.breakLineAt('game.actHandler.reqAddActEx', true);
  // Luck decides whether it asks for coins or flowers.
  tap([game.node('btnBuy'), game.node('btnFlower')].find(({ visible }) => visible)!);
  game.connect();
  expect(game.node('boxTool').visible).toBe(false);
  game.play(6);
  expect(game.isOpen(ScreenId.PetSchedule)).toBe(false);
});

test.each([true, false])(
  'a challenge begins after the next login and is paid once, heard or not: %s',
  async (isHeard) => {
    const game = await load();
    Object.assign(game.player.record, { fight_num: 3, flower: 20 });
    game.connect();
    game.play(1);
    game.breakLineAt('game.cardHandler.reqBeginPK', isHeard);
    PkController.getInstance().reqBeginPK(new PkPlayerInfo({ id: families[0]!.home, name: '隔壁', face: '' }));
    game.play(1);
    expect(game.isOpen(ScreenId.Battle)).toBe(false);
    game.connect();
    game.play(1);
    expect(game.isOpen(ScreenId.Battle)).toBe(true);
    game.connect();
    expect(game.player.record).toMatchObject({ fight_num: 4, flower: 18 });
  },
);

test('who was to be woken for a study when the line broke doesn’t begin it by himself later', async () => {
  const game = await load();
  Object.assign(game.player.record, { energy_state: EnergyState.NormalRecover, energy_num: 99 });
  game.connect();
  game.open(ScreenId.StudyUse, toy);
  game.breakLineAt('game.userHandler.sysEnergyState', false);
  tap(nodeAt('StudyUse > btnStudy'));
  game.connect();
  game.play(30);
  expect(game.player.record).toMatchObject({ energy_state: EnergyState.No, learn_id: 0 });
});

test('the child grows, also when the line broke as the beginners’ guide ended', async () => {
  const game = await load();
  game.player.record.guide = GuideStep.GuideEnd - 1;
  game.connect();
  for (const route of ['game.userHandler.reqGuide', 'game.userHandler.beginExp'] as const)
    game.breakLineAt(route, false);
  GuideController.getInstance().reqGuide(GuideStep.GuideEnd);
  EventCenter.event(EventName.NewGuideEnd);
  game.connect();
  const { exp } = game.player.record;
  game.play(60);
  expect(nodeAt('Home > viewMon').visible).toBe(true);
  expect(game.player.record.guide).toBe(GuideStep.GuideEnd);
  expect(game.player.record.exp).toBeGreaterThan(exp);
});

test.each([ScreenId.Hall, ScreenId.ChallengedInfo, ScreenId.CreditCard])(
  'at midnight screen %i begins a new day, too',
  async (screen) => {
    const game = await load();
    open(screen, []);
    game.play(1);
    const rest = new Date(clock.now).setHours(24, 0, 2, 0) - clock.now;
    game.world.clock.pass(rest);
    clock.tick(rest);
    expectUpToDate(game, screen, []);
    await expectNothingStale(game);
  },
);

test.each([ScreenId.Clothes, ScreenId.RedPacketExchange, ScreenId.Withdrawal])(
  'screen %i shows what has been earned on another device',
  async (screen) => {
    const game = await load();
    open(screen, []);
    Object.assign(game.player.record, { chip: 20, lsf_num: 7, red_rmb_num: 33 });
    game.connect();
    expectUpToDate(game, screen, []);
  },
);

test('a year that ends while he says goodbye, and its photo, are no news in the next life', async () => {
  const game = await load();
  Object.assign(game.player.record, { exp: 8 * 365 - 1, last_stop_work: 8 * 365, add_time: 0 });
  game.connect();
  game.open(ScreenId.Restart);
  game.play(2);
  const hasNewPost = () => EmergencyController.getInstance().getModel().getFriendCircleRed();
  expect([game.player.record.exp, hasNewPost()]).toEqual([8 * 365, true]);
  beginNewLife(game);
  expect([game.isOpen(ScreenId.Summary), hasNewPost()]).toEqual([false, false]);
});

test('neither a new card nor the place among other children outlives the child', async () => {
  const game = await load();
  Object.assign(game.player.record, { exp: 4 * 365, son_name: '豆豆' });
  game.connect();
  const { id: card_id, type, train } = tables.card_type.find((card) => card.type === CardKind.Feature)!;
  PacketManager.getInstance().dispatchPacket('onCard', { card_id, num: 1, type, train });
  const known = () => {
    game.open(ScreenId.Rank);
    const newCards = CardController.getInstance().getModel().getFeatureIllustrationNum();
    return [newCards.length, RankController.getInstance().getModel().getSelfRankByType(RankType.World)?.son_name];
  };
  expect(known()).toEqual([1, '豆豆']);
  beginNewLife(game);
  expect(known()).toEqual([0, '']);
});

function beginNewLife(game: GameBesideServer): void {
  UserController.getInstance().reqRestart();
  UIManager.getInstance().closeAll();
  HomeController.getInstance().enterRoom();
  game.play(2);
}

/** The screen says what it would say if it were opened now. */
function expectUpToDate(game: GameBesideServer, screen: ScreenId, given: unknown[]): void {
  game.play(1);
  const shown = texts(screen);
  UIManager.getInstance().close(screen);
  game.play(1);
  open(screen, given);
  game.play(1);
  expect(shown, `${ScreenId[screen]}, and the same opened anew`).toEqual(texts(screen));
}

/** The page knows what a fresh one would. */
async function expectNothingStale(game: GameBesideServer): Promise<void> {
  const running = facts();
  await picturesArrive();
  await load(game);
  const stale = [...facts()].filter(([name, value]) => running.get(name) !== value);
  expect(stale.map(([name, value]) => `${name}: ${value} on a fresh page, here ${running.get(name)}`)).toEqual([]);
}

function open(screen: ScreenId, given: unknown[]): void {
  (UIManager.getInstance().open as (id: ScreenId, then: null, ...given: unknown[]) => void)(screen, null, ...given);
}

const picturesArrive = () => new Promise((done) => setImmediate(done));

/** What can be read and seen on a screen. Bars go on by themselves. */
function texts(screen: ScreenId): string[] {
  const read = (node: Container): string[] => {
    if (!node.visible) return [];
    const looks = node as { text?: unknown; value?: unknown; html?: unknown; skin?: unknown; tone?: unknown };
    const said = [looks.text, looks.value, looks.html, looks.skin, looks.tone].filter(
      (one) => one && (typeof one === 'string' || Number.isInteger(one)),
    );
    const own = node.label && said.length > 0 ? [`${node.label}: ${said.join(', ')}`] : [];
    return [...own, ...node.children.flatMap(read)];
  };
  return read(UIManager.getInstance().getView(screen)!.view!);
}

/** What the home and all models know, by the names that lead there. Moments differ by what a login takes. */
function facts(): Map<string, unknown> {
  const found = new Map<string, unknown>();
  const seen = new Set<unknown>(controllers.map((controller) => controller.getInstance()));
  const look = (value: unknown, name: string) => {
    if (typeof value !== 'object' || value === null) {
      if (typeof value !== 'function' && !(Number(value) > 1e9)) found.set(name, value);
    } else if (!seen.has(value)) {
      seen.add(value);
      for (const [key, part] of value instanceof Map ? value : Object.entries(value)) look(part, `${name}.${key}`);
    }
  };
  for (const line of texts(ScreenId.Home)) found.set(`home, ${line.replace(/\d+/g, '#')}`, 'shown');
  look(ownPlayer(), 'player');
  for (const controller of controllers) {
    const { model } = controller.getInstance() as { model?: object };
    if (model) look(model, model.constructor.name);
  }
  return found;
}
