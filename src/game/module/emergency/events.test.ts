import { describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { clock } from '#engine';
import { BattleController } from '#game/module/battle/BattleController';
import { CardController } from '#game/module/card/CardController';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleState } from '#protocol/enums/BattleState';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { eventState } from '#server/state/events';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { EmergencyController } from './EmergencyController';

const MATCH = 101;
const COINS = 121;
const POST = 141;
const user = () => UserController.getInstance().getUserInfo();

async function begin() {
  const game = await startBesideServer();
  const now = Math.floor(clock.now / 1000);
  const events = new EmergencyController();
  events.init();
  const event = (id: number, change: Partial<EmergencyInfo> = {}): EmergencyInfo => {
    const { type, stage_id } = tables.event_condition.get(id)!;
    return { id, event_id: id, type, stage: stage_id, completed: 0, completed_time: now + 60, ...change };
  };
  const heard: unknown[][] = [];
  for (const name of [EventName.NewEvent, EventName.RemoveEventProcessing, EventName.CircleFriendRed])
    EventCenter.getInstance().on(name, events, (...args: unknown[]) => void heard.push([EventName[name], ...args]));
  return { ...game, now, events, model: events.getModel(), event, heard };
}

const ids = (events: readonly EmergencyInfo[]) => events.map(({ event_id }) => event_id);

test('a login tells what waits, what is done, and forgets what is over', async () => {
  const { model, event, now } = await begin();
  model.setEmergencyInfos([
    event(101, { completed_time: now }),
    event(COINS, { completed_time: now - 1 }),
    event(POST, { completed: 1, completed_time: now + 99 }),
    event(122, { id: 0 }),
  ]);
  expect(ids(model.getEmergencyProcessingInfos())).toEqual([101]);
  expect(ids(model.getEmergencyCompleteInfosByType(EmergencyType.Friends))).toEqual([POST]);
});

test('a post is news until somebody looks, and its photo is taken at once', async () => {
  const { model, event, heard } = await begin();
  const photo = tables.illustration_type[0]!;
  model.updateEmergencyProcessingInfos(event(photo.event_friends_id, { completed: 1 }));
  expect(model.getFriendCircleRed()).toBe(true);
  expect(model.getIllCompleteNum()).toBe(1);
  expect(ids(model.getEmergencyCompleteInfosByType(EmergencyType.Friends))).toEqual([photo.event_friends_id]);
  model.changeFriendCircleRed(false);
  expect(model.getEmergencyProcessingInfos()).toEqual([]);
  const news = [ProcessingEventType.Emergency, photo.event_friends_id];
  expect(heard).toEqual([
    ['CircleFriendRed'],
    ['NewEvent', ...news],
    ['CircleFriendRed'],
    ['RemoveEventProcessing', ...news],
  ]);
});

test('the same invitation twice is one', async () => {
  const { model, event, now } = await begin();
  model.updateEmergencyProcessingInfos(event(101));
  model.updateEmergencyProcessingInfos(event(101, { completed_time: now + 999 }));
  expect(model.getEmergencyProcessingInfos()).toEqual([event(101)]);
});

describe('the end of an event', () => {
  test('is told until somebody answers, and pays once', async () => {
    const { events, model, event, player, play } = await begin();
    eventState.set(player, [event(COINS)]);
    model.setEmergencyInfos([event(COINS)]);
    events.setCurEmergencyId(COINS);
    const connection = PacketManager.getInstance().connection!;
    const asked: unknown[] = [];
    const line = vi.spyOn(connection, 'Request').mockImplementation((_route, body) => void asked.push(body));
    events.reqCompletedEvent(EmergencyType.Coin, 60);
    play(4.6);
    expect(asked).toEqual(Array.from({ length: 4 }, () => ({ event_id: COINS, double: 60, type: 0 })));
    line.mockRestore();

    const before = user().getMoney();
    play(1.5);
    const gain = user().getMoney() - before;
    expect(gain).toBeGreaterThan(0);
    expect(player.record.money).toBe(user().getMoney());
    expect(events.getCurEmergencyId()).toBe(0);
    expect(model.getEmergencyProcessingInfos()).toEqual([]);
    // An answer to one of the earlier reports comes late.
    const late = { code: 200, cur_road_blocks: event(COINS, { completed: 1 }), obj: { money: gain } };
    PacketManager.getInstance().dispatchPacket('game.eventHandler.reqCompletedEvent', late);
    expect(user().getMoney()).toBe(before + gain);
  });

  test.each([true, false])(
    'counts once when the line breaks, whether the server has heard of it: %s',
    async (isHeard) => {
      const { breakLineAt, events, event, logIn, model, player, play } = await begin();
      const match = tables.event_condition.get(MATCH)!;
      eventState.set(player, [event(MATCH)]);
      model.setEmergencyInfos([event(MATCH)]);
      CardController.getInstance().reqCardData();
      const battle = BattleController.getInstance();
      battle.readyBattleWithNpc(tables.event_pk.get(match.event_type_id)!);
      vi.spyOn(battle.getBattleDirector(), 'getBattleState').mockReturnValue(BattleState.BattleOver);
      events.setCurEmergencyId(MATCH);
      breakLineAt('game.eventHandler.reqCompletedEvent', isHeard);
      events.reqCompletedEvent(EmergencyType.Pk, 1);
      play(1.2);
      // The report is repeated before the login has told of the events.
      logIn();
      play(3);
      expect(UIManager.getInstance().isShow(ScreenId.BattleResult)).toBe(true);
      expect(player.record.wisdom).toBeGreaterThan(0);
      expect(user().getAttr(AttrType.Wisdom)).toBe(player.record.wisdom);
    },
  );

  test('counts also when it happens again and its time runs out while it is played', async () => {
    const { events, event, model, now, player, play } = await begin();
    eventState.set(player, [event(COINS)]);
    model.setEmergencyInfos([event(COINS, { completed: 1, completed_time: now - 9999 })]);
    model.updateEmergencyProcessingInfos(event(COINS));
    events.setCurEmergencyId(COINS);
    model.removeEmergencyProcessingInfosById(COINS);
    const before = user().getMoney();
    events.reqCompletedEvent(EmergencyType.Coin, 60);
    play(0.1);
    expect(user().getMoney()).toBeGreaterThan(before);
  });

  test('of no event, or of one that is gone, is told to the player', async () => {
    const { events, play } = await begin();
    const tips = vi.spyOn(GameUtil, 'flyTipsByKey');
    events.reqCompletedEvent(EmergencyType.Coin, 60);
    events.setCurEmergencyId(999);
    events.reqCompletedEvent(EmergencyType.Coin, 60);
    play(5);
    expect(tips.mock.calls).toEqual([[TextId.eventFault], [TextId.eventNotFound]]);
  });

  test('that came too late for a match lets the player go home all the same', async () => {
    const { events, play } = await begin();
    const isPlaying = () => UIManager.getInstance().isShow(ScreenId.Battle);
    CardController.getInstance().reqCardData();
    BattleController.getInstance().readyBattleWithNpc(tables.event_pk.get(101)!);
    play(1);
    expect(isPlaying()).toBe(true);
    events.setCurEmergencyId(999);
    events.reqCompletedEvent(EmergencyType.Pk, 1);
    expect(isPlaying()).toBe(false);
  });
});

test('what is said under posts stands there in its order, once for each author', async () => {
  const { events, player, model } = await begin();
  const talk = model.talk;
  const entry = (uid: number, like_time: number, message: string, msg_time: number) =>
    ({ nid: POST, uid, like_time, message, msg_time }) as const;
  events.initEventMsg({ [POST]: { 7: entry(7, 20, '早！', 30), [player.id]: entry(player.id, 10, '', 0) } });
  expect(talk.getCircleLikeInfoById(POST)?.map(({ uid, name }) => [uid, name])).toEqual([
    [player.id, player.record.name],
    [7, ''],
  ]);
  expect(talk.getCircleLike(POST)).toBe(true);
  expect(talk.getCircleComment(POST)).toBe(false);
  talk.updateLikeInfo(entry(player.id, 0, '', 0));
  expect(talk.getCircleLike(POST)).toBe(false);
  talk.updateCommentInfo(entry(7, 0, '晚安！', 40));
  expect(talk.getCircleCommentInfoById(POST)).toMatchObject([{ uid: 7, message: '晚安！' }]);
  talk.deleteComment(POST, 7);
  expect(talk.getCircleCommentInfoById(POST)).toEqual([]);
  expect(talk.getCircleLikeInfoById(999)).toBeNull();
});
