import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideViewType } from '#app/guide/GuideItem';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { clock, type Digits, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ItemType } from '#protocol/enums/ItemType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { eventState } from '#server/state/events';
import { startBesideServer } from '#session/testing/besideServer';
import { EmergencyController } from './EmergencyController';
import { EmergencyBox } from './runtime/EmergencyBox';
import type { EmergencyRow } from './runtime/EmergencyRow';

const MATCH = 101;
const COINS = 121;
const POST = 141;
const HOURS_MS = 1e7;
const screens = () => UIManager.getInstance();
const isOpen = (id: ScreenId) => screens().isShow(id);

/** A player for whom these things wait so many seconds. */
async function invited(events: Record<number, number>) {
  const game = await startBesideServer();
  const now = Math.floor(clock.now / 1000);
  const infos = Object.entries(events).map(([id, seconds]): EmergencyInfo => {
    const row = tables.event_condition.get(Number(id))!;
    const { type, stage_id } = row;
    return { id: row.id, event_id: row.id, type, stage: stage_id, completed: 0, completed_time: now + seconds };
  });
  eventState.set(game.player, infos);
  const controller = EmergencyController.getInstance();
  controller.init();
  const model = controller.getModel();
  model.setEmergencyInfos(infos);
  const hear = (id: number) => model.updateEmergencyProcessingInfos({ ...infos[0]!, ...eventOf(id, now) });
  return { ...game, model, hear };
}

const eventOf = (id: number, now: number) => {
  const { type } = tables.event_condition.get(id)!;
  return { id, event_id: id, type, completed: Number(type === 3), completed_time: now + 600 };
};

/** Taps until something else is open or the story is over. */
function read(play: (seconds: number) => void): void {
  for (let lines = 0; lines < 20 && isOpen(ScreenId.Story) && !isOpen(ScreenId.StoryCoin); lines++) {
    play(5);
    tapAt(stage.root, 100, 100);
    play(0.5);
  }
}

test.each([
  { way: 'plainly', button: 'btnOp2', seconds: 60 },
  { way: 'after an advertisement', button: 'btnOp1', seconds: 300 },
])('the coins of an event are taken $way', async ({ button, seconds }) => {
  const { play, node, player, model } = await invited({ [COINS]: 600 });
  vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess').mockImplementation((_why, won) => won?.());
  screens().open(ScreenId.Story, null, ProcessingEventType.Emergency, tables.event_condition.get(COINS));
  read(play);
  expect(isOpen(ScreenId.StoryCoin)).toBe(true);
  const offered = Number(node<Digits>('val').value);
  play(3.1);
  const { money } = player.record;
  const income = offered / 60;
  tap(screens().getView(ScreenId.StoryCoin)!.view!.findByName(button)!);
  expect(player.record.money - money).toBe(Math.floor(income * seconds));
  expect(model.getEmergencyProcessingInfos()).toEqual([]);
  play(1);
  expect(isOpen(ScreenId.StoryCoin)).toBe(false);
  read(play);
  expect(isOpen(ScreenId.Story)).toBe(false);
});

test('whoever has slept over the coins of an event is shown no video for them', async () => {
  const { play, world, player } = await invited({ [COINS]: 600 });
  const video = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess');
  const tips = vi.spyOn(GameUtil, 'flyTipsByKey');
  screens().open(ScreenId.Story, null, ProcessingEventType.Emergency, tables.event_condition.get(COINS));
  read(play);
  const { money } = player.record;
  world.clock.pass(HOURS_MS);
  clock.tick(HOURS_MS);
  tap(screens().getView(ScreenId.StoryCoin)!.view!.findByName('btnOp1')!);
  expect([video.mock.calls.length, player.record.money]).toEqual([0, money]);
  expect(tips).toHaveBeenCalledWith(TextId.eventHasExpired);
  play(1);
  read(play);
  expect(isOpen(ScreenId.Story)).toBe(false);
});

test('the notice column shows what waits, lets go of what is over, and a new match takes the place of an old one', async () => {
  const { play, hear } = await invited({ [MATCH]: 3, [COINS]: 600 });
  const box = new EmergencyBox();
  stage.root.addChild(box);
  const rows = () => (box.children as EmergencyRow[]).map(({ id, y }) => [id, y]);
  expect(rows()).toEqual([
    [MATCH, 0],
    [COINS, -130],
  ]);
  const tips = vi.spyOn(GameUtil, 'flyTipsByKey');
  const [match] = box.children as EmergencyRow[];
  play(2.5);
  expect(match!.labTime.text).toBe('00:00:01');
  play(1.7);
  expect(match!.labTime.text).toBe(GameUtil.getDictionaryByKey(TextId.expired));
  tap(match!);
  expect(tips).toHaveBeenCalledWith(TextId.eventHasExpired);
  play(1.5);
  expect(rows()).toEqual([[COINS, 0]]);

  hear(POST);
  hear(MATCH);
  hear(102);
  // The row of the first post is just on its way up.
  hear(142);
  play(1);
  expect(rows()).toEqual([
    [102, 0],
    [142, -130],
    [COINS, -260],
  ]);
});

test('news that is over before its row has come in leaves no row behind', async () => {
  const { play, model } = await invited({ [POST]: 600, 142: 600 });
  const box = new EmergencyBox();
  stage.root.addChild(box);
  model.removeEmergencyProcessingInfosByType(EmergencyType.Friends);
  play(2);
  expect(box.children).toHaveLength(0);
});

test('the family’s packet still waits at the edge of the home after a new login, until it is opened', async () => {
  const { play } = await invited({});
  const box = new EmergencyBox();
  stage.root.addChild(box);
  const packet = { id: 1, type: RedPacketType.Group, time: 1, face: '' };
  EventCenter.event(EventName.RedPacketEvent, [ProcessingEventType.RedPacketGroup, packet]);
  EventCenter.event(EventName.Relogin);
  play(2);
  expect(box.children).toHaveLength(1);
  EventCenter.event(EventName.OPENED_RED_PACKET, [packet, ItemType.LSF, 200]);
  play(2);
  expect(box.children).toHaveLength(0);
});

test('guests that a guide has announced still wait at the door after a new login', async () => {
  await invited({});
  const box = new EmergencyBox();
  stage.root.addChild(box);
  EventCenter.event(EventName.NewGuideEvent, [{ id: 1, viewType: GuideViewType.EmergencyGuide }]);
  EventCenter.event(EventName.Relogin);
  expect(box.findByName('emergencyGuide')?.destroyed).toBe(false);
});
