import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { type Label, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { CzController } from '#game/module/cz/CzController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { PlatformManager } from '#platform/PlatformManager';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { HtmlDiv } from '#script/HtmlDiv';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import { OutController } from './OutController';

const ofOuting = (find: (outing: Tables['out_type']) => boolean) =>
  tables.illustration_type.get(tables.out_type.find((row) => row.illustration_id > 0 && find(row))!.illustration_id)!;
const PLAIN = ofOuting(({ stage_id, out_item_id }) => stage_id === 1 && !out_item_id);
const WITH_TOY = ofOuting(({ out_item_id }) => out_item_id > 0);
const HOLIDAY = tables.illustration_type.find(({ illustration_type }) => illustration_type === 101)!;

async function begin(record: Partial<PlayerRecord> = {}, hasStore = true) {
  const game = await startBesideServer(record);
  for (const controller of [OutController.getInstance(), EmergencyController.getInstance(), CzController.getInstance()])
    controller.init();
  PlatformManager.getInstance().getSdk().haveCz = hasStore;
  return game;
}

test.each([
  {
    name: 'a new photo is told to its end, and the player congratulated',
    photo: PLAIN,
    isNew: true,
    tips: [[TextId.newPhotoUnlocked]],
  },
  { name: 'one that he has looked at in the album is only told', photo: PLAIN, isNew: false, tips: [] },
  { name: 'without a photo there is nothing to tell', photo: undefined, isNew: false, tips: [] },
  { name: 'a story without words keeps nobody', photo: { ...PLAIN, story_id: 1 }, isNew: false, tips: [] },
])('$name', async ({ photo, isNew, tips }) => {
  const { open, isOpen, play } = await begin();
  const said = vi.spyOn(GameUtil, 'flyTipsByKey');
  const post = { id: 1, event_id: PLAIN.event_friends_id, type: EmergencyType.Friends, stage: 1, completed_time: 5 };
  EmergencyController.getInstance()
    .getModel()
    .setEmergencyInfos([{ ...post, completed: Number(!isNew) }]);
  open(ScreenId.OutStory, photo);
  const lines = tables.story_type.filter(({ story_id }) => story_id === photo?.story_id);
  for (const _ of lines) {
    expect(isOpen(ScreenId.OutStory)).toBe(true);
    play(12);
    tapAt(stage.root, 300, 300);
    play(0.5);
  }
  expect(isOpen(ScreenId.OutStory)).toBe(false);
  expect(said.mock.calls).toEqual(tips);
});

test.each([
  { name: 'an outing of this age', photo: PLAIN, stage: 1, words: /婴儿.*60.*较大概率/, sells: false, promises: true },
  { name: 'an outing of an earlier age', photo: PLAIN, stage: 2, words: /婴儿.*60/, sells: true, promises: false },
  { name: 'a thing taken along', photo: WITH_TOY, stage: 1, words: /带上.*概率/, sells: false, promises: true },
  { name: 'a holiday', photo: HOLIDAY, stage: 8, words: /九块碎片/, sells: false, promises: false },
])('a missing photo whispers how it is got: by $name', async ({ photo, stage, words, sells, promises }) => {
  const { open, node } = await begin({ stage });
  open(ScreenId.LockPhoto, photo);
  expect(node<HtmlDiv>('htmlContent').html.replace(/<[^>]+>/g, '')).toMatch(words);
  expect([node('btnBuy').visible, node('lbTips').visible]).toEqual([sells, promises]);
});

test.each([
  { stage: 1, tip: '' },
  { stage: 2, tip: '他已经长大啦，\n重生以后还能再去拍。' },
])('where no card for collectors is sold, a missing photo says in stage $stage: "$tip"', async ({ stage, tip }) => {
  const { open, node } = await begin({ stage }, false);
  open(ScreenId.LockPhoto, PLAIN);
  const { visible, text } = node<Label>('lbTips');
  expect([node('btnBuy').visible, visible ? text : '']).toEqual([false, tip]);
});

test('only collectors buy a missing photo, which then tells its story', async () => {
  const collector = { stage: 2, flower: 500, monthcard: 2e9, monthcard_type: MonthCardType.Collection };
  const { open, node, player, isOpen, logIn, play } = await begin({ ...collector, monthcard: 0 });
  vi.spyOn(GameUtil, 'showFlowerAlertByKey').mockImplementation((_cost, _text, confirm) => confirm?.());
  const said = vi.spyOn(GameUtil, 'flyTipsByKey');
  open(ScreenId.LockPhoto, PLAIN);
  tap(node('btnBuy'));
  expect(said).toHaveBeenCalledWith(TextId.onlyCollectorsMayBuy);
  expect(player.record.flower).toBe(500);

  UIManager.getInstance().close(ScreenId.Cz);
  play(1);
  Object.assign(player.record, collector);
  logIn();
  tap(node('btnBuy'));
  const left = 500 - PLAIN.flo_cost;
  expect([player.record.flower, ownPlayer().getFlower()]).toEqual([left, left]);
  expect(isOpen(ScreenId.OutStory)).toBe(true);
  expect(isOpen(ScreenId.LockPhoto)).toBe(false);
  const { event_friends_id } = PLAIN;
  expect(EmergencyController.getInstance().getModel().getEmergencyCompleteInfosById(event_friends_id)).not.toBeNull();
});
