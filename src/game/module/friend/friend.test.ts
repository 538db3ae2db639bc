import { describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { SceneManager } from '#app/layer/SceneManager';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { type Digits, type Label, nodeAt, type Scroller, stage, type TextInput } from '#engine';
import { tapAt } from '#engine/testing';
import { PetController } from '#game/module/pet/PetController';
import { EnergyState } from '#protocol/enums/EnergyState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { befriend } from '#server/state/befriend';
import { friendState, write } from '#server/state/friends';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import { FriendController } from './FriendController';
import { FriendRedType } from './FriendModel';
import { FriendDirector } from './friendHome/FriendDirector';
import { messageFault, signatureFault } from './friendRules';

test.each([
  { text: '好的', message: undefined, signature: undefined },
  { text: 'abc', message: 'length', signature: 'length' },
  { text: '啊'.repeat(12), message: undefined, signature: undefined },
  { text: '啊'.repeat(13), message: undefined, signature: 'length' },
  { text: '啊'.repeat(40), message: undefined, signature: 'length' },
  { text: `${'啊'.repeat(40)}a`, message: 'length', signature: 'length' },
  { text: '来 玩吧', message: 'space', signature: 'space' },
  { text: '来玩吧！（带猫）', message: undefined, signature: undefined },
  { text: '他說「來玩」', message: undefined, signature: undefined },
  { text: `It's [ok] \\{"a";'b'}`.replaceAll(' ', ''), message: undefined, signature: 'letters' },
  { text: '<b>来玩', message: 'letters', signature: 'letters' },
  { text: '来玩吧😀', message: 'letters', signature: 'letters' },
  { text: '第一行\n第二行', message: 'letters', signature: 'letters' },
])('“$text” may be written or not', ({ text, message, signature }) => {
  expect([messageFault(text), signatureFault(text)]).toEqual([message, signature]);
});

async function begin(friends: Partial<PlayerRecord>[] = [], record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer({ name: '小明家', ...record });
  const controller = FriendController.getInstance();
  controller.init();
  const others = friends.map((record, i) => game.world.players.create(`other ${i}`, 0, record));
  for (const other of others) {
    game.world.run(game.player, 'befriend', (context) => {
      befriend(context, game.player, other);
      return {};
    });
  }
  controller.startData();
  game.play(0.1);
  const model = controller.getModel();
  return {
    ...game,
    controller,
    model,
    others,
    open(id: ScreenId, friend = 0) {
      const entry = model.getFriendData()[friend];
      if (entry) model.setCurControlFriend(entry);
      UIManager.getInstance().open(id);
      game.play(1);
    },
    /** A friend's note on the board, as it reaches the player. */
    hear(friend: number, text: string) {
      const { pushes } = game.world.run(others[friend]!, 'write', (context) =>
        write(context, others[friend]!, game.player, text),
      );
      const dispatch = PacketManager.getInstance().dispatchPacket as (route: string, body: unknown) => void;
      for (const { route, body } of pushes) dispatch.call(PacketManager.getInstance(), route, body);
    },
  };
}

const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);

describe('the board', () => {
  const field = () => nodeAt('FriendMessage > inputMessage > input') as TextInput;

  test('keeps what the player types while friends write, and sends only what was looked through', async () => {
    const { open, press, hear, model } = await begin([{ name: '小华家' }, { name: '小丽家' }]);
    open(ScreenId.FriendMessage);
    field().text = '周末来玩吗？';
    hear(0, '在家吗？');
    hear(1, '我也在。');
    expect(field().text).toBe('周末来玩吗？');
    expect(model.getFriendData().map(({ see_message }) => see_message)).toEqual([0, 1]);
    expect(model.getMessageOrGiftRed(FriendRedType.MESSAGE)).toBe(true);
    press('FriendMessage > btnSend');
    expect(field().text).toBe('');
    expect(model.getFriendData()[0]!.message?.map(({ message }) => message)).toEqual(['在家吗？', '周末来玩吗？']);
  });

  test('shows what a friend wrote while the line was down', async () => {
    const { open, controller, others, player, world } = await begin([{}]);
    open(ScreenId.FriendMessage);
    world.run(others[0]!, 'write', (context) => write(context, others[0]!, player, '在的。'));
    controller.startData();
    expect(nodeAt('FriendMessage > list > item0 > htmlContent')).toMatchObject({ text: '在的。' });
    expect(friendState.of(player).friends).toMatchObject([{ see_message: 0 }]);
  });

  test.each(['啊'.repeat(40), 'W'.repeat(80), '来，'.repeat(26)])('has room for “%s”', async (words) => {
    const { open, hear } = await begin([{}]);
    open(ScreenId.FriendMessage);
    hear(0, words);
    const { textHeight, height } = nodeAt('FriendMessage > list > item0 > htmlContent') as Label;
    expect(textHeight).toBeLessThanOrEqual(height);
  });

  test('lets a player write every five seconds, whoever it is for, and nothing rude', async () => {
    const { open, press, play, model } = await begin([{}, {}]);
    const send = (words: string) => {
      field().text = words;
      press('FriendMessage > btnSend');
    };
    open(ScreenId.FriendMessage);
    send('你这个笨蛋');
    expect(said()).toContain(text(TextId.messageHasForbiddenWord));
    send('你好你好');
    UIManager.getInstance().close(ScreenId.FriendMessage);
    play(1);
    open(ScreenId.FriendMessage, 1);
    send('也问你好');
    expect(said().at(-1)).toMatch(/\d秒后再试/);
    play(5);
    send('也问你好');
    expect(model.getFriendData().map((friend) => friend.message?.length)).toEqual([1, 1]);
  });
});

test('answers come in the order of the requests, refusals too, and each finds its own player', async () => {
  const { controller, model, world } = await begin();
  const [shy, open] = [{ accept_friend: 0 }, {}].map((record, i) => world.players.create(`new ${i}`, 0, record).id);
  controller.addFriend(shy!);
  controller.addFriend(open!);
  expect([shy!, open!].map((id) => model.checkIsOldApplyId(id))).toEqual([false, true]);
  expect(said().filter((words) => words === text(TextId.friendRequestSent))).toHaveLength(1);
});

test.each([
  { name: 'above the street', scrolled: 0, y: 1130, place: 7 },
  { name: 'at the upper edge', scrolled: 700, y: 10, place: 1 },
])('the menu of a friend whose window is half hidden $name can be reached', async ({ scrolled, y, place }) => {
  const { open, press, model } = await begin(Array.from({ length: 12 }, () => ({})));
  open(ScreenId.FriendIndexLayer);
  (nodeAt('FriendIndexLayer > pnlContent') as Scroller).scrollY = scrolled;
  tapAt(stage.root, 375, y);
  expect(nodeAt('FriendIndexLayer > viewActive').localToStage(0, 0).y).toBeGreaterThan(0);
  press('FriendIndexLayer > viewActive > item2');
  expect(model.getFriendData().findIndex(({ give_gift }) => give_gift)).toBe(place);
});

test('a friend’s name can’t change the question whether to part', async () => {
  const { model, open, press } = await begin([{ name: '<b>x</b>' }]);
  const ask = vi.spyOn(GameUtil, 'showAlertByContent').mockImplementation(() => {});
  open(ScreenId.FriendIndexLayer);
  press('FriendIndexLayer > item0 > imgRole');
  press('FriendIndexLayer > viewActive > item3');
  expect(ask.mock.calls[0]?.[1]).toContain('&lt;b&gt;x&lt;/b&gt;');
  expect(model.getFriendNum()).toBe(1);
});

test('the corner shop takes the friend coins that it names, and gives nothing on credit', async () => {
  const { open, press, player } = await begin([], { friend_coin: 30 });
  const ask = vi.spyOn(GameUtil, 'showAlertByContent').mockImplementation((_buttons, _text, confirm) => confirm?.());
  const chips = 'FriendShop > list > item2 > btnExchange';
  open(ScreenId.FriendShop);
  const amount = (path: string) => Number((nodeAt(path) as Digits).value);
  expect(amount(`${chips} > fontNum`)).toBe(20);
  press(chips);
  expect(player.record).toMatchObject({ friend_coin: 10, chip: 10 });
  expect(amount('FriendShop > panel / fontNum')).toBe(10);
  press(chips);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(said().at(-1)).toBe(text(TextId.notEnoughFriendship));
});

test('who is sent away from the door is gone, and a door can be shut, though not in a hurry', async () => {
  const { open, press, play, player, world, controller } = await begin();
  const stranger = world.players.create('stranger', 0, { name: '小华家' });
  world.answer(stranger, 'game.friendHandler.addFriend', { friend_id: player.id });
  controller.startData();
  open(ScreenId.FriendApply);
  press('FriendApply > item0 > btnRef');
  expect(friendState.of(player)).toMatchObject({ friends: [], requests: [] });
  await vi.waitFor(() => expect(nodeAt('FriendApply > quiet').visible).toBe(true));

  const shut = () => [nodeAt('FriendApply > btnAgree > spFlag').visible, player.record.accept_friend === 0];
  press('FriendApply > btnAgree');
  expect(shut()).toEqual([true, true]);
  press('FriendApply > btnAgree');
  expect(said().at(-1)).toContain('秒');
  expect(shut()).toEqual([true, true]);
  play(15);
  press('FriendApply > btnAgree');
  expect(shut()).toEqual([false, false]);
});

test('a door that is just being shut is shown shut, also when somebody knocks meanwhile', async () => {
  const { open, press, player } = await begin();
  open(ScreenId.FriendApply);
  const line = PacketManager.getInstance();
  const { Request } = line.connection!;
  vi.spyOn(line.connection!, 'Request').mockImplementation((...request) => {
    line.dispatchPacket('onFriendAsk', { friend_id: 7, time: 0, face: '', name: '小华家' });
    Request(...request);
  });
  press('FriendApply > panel / btnAgree');
  expect(player.record.accept_friend).toBe(0);
  expect(nodeAt('FriendApply > panel / btnAgree > spFlag').visible).toBe(true);
});

test('who was sent away is gone, also when the door was left before the answer came', async () => {
  const { player, world, controller, model } = await begin();
  const stranger = world.players.create('stranger', 0, { name: '小华家' });
  world.answer(stranger, 'game.friendHandler.addFriend', { friend_id: player.id });
  controller.startData();
  expect(controller.getFriendTips()).toBe(true);
  controller.refFriend(stranger.id);
  expect(model.getApplys()).toEqual([]);
  expect(controller.getFriendTips()).toBe(false);
});

test.each([
  { news: 'a note', entry: { see_message: 1 }, red: [true, false, false] },
  { news: 'a present', entry: { get_gift: 1 }, red: [false, true, false] },
  { news: 'nobody who had one today', entry: { give_gift: 0 }, red: [false, false, true] },
])('red dots in the house of friends tell of $news', async ({ entry, red }) => {
  const { model, others } = await begin([{}]);
  const calm = { friend_id: others[0]!.id, see_message: 0, get_gift: 0, give_gift: 1 };
  const dots = () =>
    [FriendRedType.MESSAGE, FriendRedType.GET_GIFT, FriendRedType.SEND_GIFT].map((type) =>
      model.getMessageOrGiftRed(type),
    );
  model.appendFriendBaseInfo(calm);
  expect(dots()).toEqual([false, false, false]);
  model.appendFriendBaseInfo({ ...calm, ...entry });
  expect(dots()).toEqual(red);
});

test('the presents of all friends are fetched at once', async () => {
  const { controller, open, press, player } = await begin([{}, {}]);
  for (const friend of friendState.of(player).friends) friend.get_gift = 1;
  controller.startData();
  open(ScreenId.FriendIndexLayer);
  press('FriendIndexLayer > btnGet');
  expect(player.record).toMatchObject({ friend_coin: 10, friend_coin_limit: 10 });
  expect(nodeAt('FriendIndexLayer > today > labNum')).toMatchObject({ value: '10/20' });
  press('FriendIndexLayer > btnGet');
  expect(said()).toEqual([text(TextId.received), text(TextId.noFriendshipToCollect)]);
});

test('what is too much for today waits for tomorrow without a red dot', async () => {
  const { controller, open, press, player, play } = await begin([{}, {}], { friend_coin_limit: 15 });
  for (const friend of friendState.of(player).friends) friend.get_gift = 1;
  controller.startData();
  open(ScreenId.FriendIndexLayer);
  expect(controller.getFriendTips()).toBe(true);
  press('FriendIndexLayer > btnGet');
  expect(player.record.friend_coin_limit).toBe(20);
  expect(controller.getFriendTips()).toBe(false);
  expect(nodeAt('FriendIndexLayer > btnGet')).toMatchObject({ tone: 'grey' });
  press('FriendIndexLayer > btnGet');
  expect(said()).toEqual([text(TextId.received), text(TextId.noPresentsLeftToTake)]);
  ownPlayer().beginDay();
  play(0.1);
  expect(controller.getFriendTips()).toBe(true);
  expect(nodeAt('FriendIndexLayer > btnGet')).toMatchObject({ tone: 'mint' });
  expect(nodeAt('FriendIndexLayer > today > labNum')).toMatchObject({ value: '0/20' });
});

describe('a friendship that ended while the player wasn’t connected', () => {
  test('is over for him, too, as soon as he is back', async () => {
    const { controller, model, player, others } = await begin([{}, {}]);
    friendState.of(player).friends.shift();
    controller.startData();
    expect(model.getFriendData().map(({ friend_id }) => friend_id)).toEqual([others[1]!.id]);
  });

  test('leaves no board to read', async () => {
    const { model, player, open } = await begin([{}]);
    model.getFriendData()[0]!.see_message = 1;
    friendState.of(player).friends = [];
    open(ScreenId.FriendMessage);
    expect(UIManager.getInstance().isShow(ScreenId.FriendMessage)).toBe(false);
  });
});

test('after a visit the player sees what energy his child has got back meanwhile', async () => {
  const { play, player, controller } = await begin([], { energy_num: 10, energy_state: EnergyState.NormalRecover });
  player.record.energy_time = ownPlayer().getServerTime();
  vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  controller.visitFriend(new FriendDirector(ownPlayer()));
  play(60);
  controller.goHome();
  expect(ownPlayer().getEnergyNum()).toBeCloseTo(20, 0);
});

test('a friend’s cat promises the guest nothing: what he plays with it brings him none', async () => {
  const { controller } = await begin();
  PetController.getInstance().init();
  vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  const [play] = tables.cat_inter.filter(({ add_close }) => add_close > 0);
  const gain = () => {
    UIManager.getInstance().open(ScreenId.PetSchedule, null, play!);
    const { visible } = nodeAt('PetTool > boxClose')!;
    UIManager.getInstance().close(ScreenId.PetSchedule);
    return visible;
  };
  expect(gain()).toBe(true);
  controller.visitFriend(new FriendDirector(ownPlayer()));
  expect(gain()).toBe(false);
});
