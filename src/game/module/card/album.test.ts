import { expect, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { type Box, type Digits, type Label, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { OutController } from '#game/module/out/OutController';
import { ConditionItem } from '#game/uicustom/ConditionItem';
import { CardKind } from '#protocol/enums/CardKind';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { IllustrationTab } from '#protocol/enums/IllustrationTab';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { cardState } from '#server/state/cards';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import type { Badge } from '#ui/kit';
import { CardController } from './CardController';
import type { IllustrationCard } from './runtime/IllustrationCard';
import type { OutPhoto } from './runtime/OutPhoto';

const skills = tables.card_type.filter(({ type, unlock_type }) => type === CardKind.Normal && unlock_type === 1);
const trick = tables.card_type.find(({ type }) => type === CardKind.Feature)!;
const screens = () => UIManager.getInstance();

/** The list takes the taps of its cells. */
function tapCell(cell: Box): void {
  const { x, y } = cell.localToStage(cell.width / 2, cell.height / 2);
  tapAt(stage.root, x, y);
}

async function begin(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer(record);
  const controller = CardController.getInstance();
  controller.init();
  controller.reqCardData();
  const push = ({ id, type, train }: (typeof skills)[number], num = 1) =>
    controller.PacketHandler('onCard', { card_id: id, type, train, num });
  return { ...game, model: controller.getModel(), push };
}

test('a card that is won is shown, and new until the album has been opened at its cards', async () => {
  const { model, push, play, node, open } = await begin();
  const [marked, shown] = [vi.fn(), vi.fn()];
  EventCenter.listen(EventName.IllustrationRed, marked);
  EventCenter.listen(EventName.GetCardEffect, shown);
  const [first, second] = skills as [(typeof skills)[0], (typeof skills)[0]];
  push(first);
  play(1);
  expect([screens().isShow(ScreenId.CardReward), node('lblVal').visible]).toEqual([true, false]);
  push(second);
  push(second, 2);
  play(1);
  expect([model.getIllustrationNum(), marked.mock.calls.length]).toEqual([[first.id, second.id], 2]);
  tap(node('CardReward').findByName('bgMask')!);
  expect(shown.mock.calls).toEqual([[expect.objectContaining({ id: second.id })]]);

  // What he has is asked for again with every login.
  CardController.getInstance().reqCardData();
  open(ScreenId.Illustration, IllustrationTab.OutStory);
  expect(node('imgCardRed').visible).toBe(true);
  open(ScreenId.IllustrationDetail, first);
  expect(model.getIllustrationNum()).toEqual([second.id]);
  screens().close(ScreenId.IllustrationDetail);
  play(1);
  tap(node('tabMain').findByName('item0')!);
  expect([model.getIllustrationNum(), node('imgCardRed').visible]).toEqual([[], false]);
});

test('of a trick it is told how many there are; one that is used up stays known', async () => {
  const { model, push, play, node, open, player } = await begin();
  push(trick, 3);
  play(1);
  expect(node<Badge>('lblVal').text).toBe('x3');
  screens().close(ScreenId.CardReward);
  expect(model.getFeatureIllustrationNum()).toEqual([trick.id]);

  cardState.of(player).push({ card_id: trick.id, type: trick.type, train: 0, num: 0 });
  CardController.getInstance().reqCardData();
  open(ScreenId.FeatureIllustration);
  expect([node<Label>('labDesc').text, node<Badge>('fontNum').text]).toEqual([trick.desc, 'x0']);
  expect(model.getFeatureIllustrationNum()).toEqual([]);
  tapCell(node('listCard').findByName('item3')!);
  expect(node<Label>('labDesc').text).toBe('？？？');
});

test('a card that he hasn’t got keeps its name, and tells how it is got', async () => {
  const { node, open, play } = await begin();
  open(ScreenId.Illustration);
  const cells = node('listCard').findByName('item0')!.parent!.children as IllustrationCard[];
  const names = cells.map(({ txtName }) => txtName.text);
  expect(names).toContain('？？？');
  tapCell(cells[names.indexOf('？？？')]!);
  play(1);
  expect(screens().isShow(ScreenId.IllustrationDetail)).toBe(true);
  expect(node('boxCondition').children.length).toBeGreaterThan(2);
});

test.each([
  { stage: 1, lines: 3 },
  { stage: 2, lines: 2 },
])('of a card of stage $stage, a toddler without it is told $lines things', async ({ stage, lines }) => {
  const { node, open } = await begin({ stage: 2 });
  const { card_id } = tables.achievement_type.find(({ stage_id }) => stage_id === stage)!;
  open(ScreenId.IllustrationDetail, tables.card_type.get(card_id)!);
  expect(node('boxCondition').children.filter((line) => line instanceof ConditionItem)).toHaveLength(lines);
});

test('a photo that comes while the album is open comes up there, new until its story is told', async () => {
  const { node, open, play } = await begin();
  const events = EmergencyController.getInstance();
  events.init();
  OutController.getInstance().init();
  const [photo] = tables.illustration_type.filter(({ illustration_type }) => illustration_type === 1);
  open(ScreenId.Illustration, IllustrationTab.OutStory);
  const print = node('listPhoto').findByName('item0') as OutPhoto;
  tapCell(print);
  play(1);
  expect(screens().isShow(ScreenId.LockPhoto)).toBe(true);
  screens().close(ScreenId.LockPhoto);
  play(1);

  const id = photo!.event_friends_id;
  const event = { id, event_id: id, type: EmergencyType.Friends, stage: 1, completed: 1, completed_time: 1 };
  events.PacketHandler('onEvent', event);
  expect([print.imgPhoto.blank.visible, print.imgFlag.visible]).toEqual([false, true]);
  tapCell(print);
  play(1);
  expect([screens().isShow(ScreenId.OutStory), print.imgFlag.visible]).toEqual([true, false]);
});

test('a photo that was paid for when the line broke is in the open album after the next login', async () => {
  const { node, open } = await begin();
  const { model } = EmergencyController.getInstance();
  const [photo] = tables.illustration_type.filter(({ illustration_type }) => illustration_type === 1);
  const id = photo!.event_friends_id;
  open(ScreenId.Illustration, IllustrationTab.OutStory);
  const print = node('listPhoto').findByName('item0') as OutPhoto;
  expect(print.imgPhoto.blank.visible).toBe(true);
  model.setEmergencyInfos([
    { id, event_id: id, type: EmergencyType.Friends, stage: 1, completed: 1, completed_time: 1 },
  ]);
  ownPlayer().tellAll();
  expect([print.imgPhoto.blank.visible, node<Digits>('fontOutNow').value]).toEqual([false, 1]);
});
