import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { type Digits, type Image, type List, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { ClothesPurchaseType as By } from '#protocol/enums/ClothesPurchaseType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { outfitOf } from '#server/state/wardrobe';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';
import { ClothesController } from './ClothesController';
import type { ClothesItem } from './runtime/ClothesItem';

const [CHICK, BEAR, STRAWBERRY, DRAGON, STAR, PENGUIN, RABBIT] = [
  10001, 10002, 10004, 10005, 10006, 10007, 10008,
] as const;
const HOUR = 3600;

/** The wardrobe of a child that owns some outfits and has made steps towards others. */
async function openWardrobe(
  record: Partial<PlayerRecord> = {},
  steps: Record<number, number> = {},
  owned: number[] = [CHICK],
) {
  const game = await startBesideServer({ clothes_id: CHICK, exp: 60, ...record });
  for (const id of owned) outfitOf(game.player, id)!.own = 1;
  for (const [id, num] of Object.entries(steps)) outfitOf(game.player, Number(id))!.num = num;
  const clothes = ClothesController.getInstance();
  clothes.init();
  clothes.getModel().setClothesData(game.ask('game.clothesHandler.reqClothesData', {}).reply.data!);
  clothes.timeDownSpecial();
  UIManager.getInstance().open(ScreenId.Clothes);
  game.play(1.5);
  return { ...game, cell: (id: number) => game.node<ClothesItem>(`item${id}`) };
}

const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);

test.each([
  { name: 'worn', id: CHICK, says: undefined, tone: undefined, isReady: false },
  { name: 'owned', id: BEAR, owned: [BEAR], says: '换装', tone: 'mint', isReady: false },
  { name: 'for pieces', id: BEAR, record: { chip: 30 }, says: '30', tone: 'sky', isReady: true },
  { name: 'too dear', id: STRAWBERRY, record: { money: 199_999 }, says: '200a', tone: 'grey', isReady: false },
  { name: 'for advertisements', id: STAR, steps: { [STAR]: 2 }, says: '(2/5)免费', tone: 'violet', isReady: false },
  { name: 'of an activity', id: PENGUIN, says: '人生路线奖励', tone: 'milk', isReady: false },
])('an outfit that is $name', async ({ id, record, steps, owned, says, tone, isReady }) => {
  const { cell } = await openWardrobe(record, steps, owned);
  const { btnUse, plateWorn, redTips } = cell(id);
  expect(btnUse.visible ? btnUse.text : undefined).toBe(says);
  if (tone) expect(btnUse.tone).toBe(tone);
  expect(plateWorn.visible).toBe(says === undefined);
  expect(redTips.visible).toBe(isReady);
});

test.each([
  { name: 'the pass, which nobody sells here', id: PENGUIN, pass_check: 0, tip: /要有成才通行证.*没有卖/ },
  { name: 'a life task, for who has the pass', id: PENGUIN, pass_check: 1, tip: /完成人生路线上的任务/ },
  { name: 'signing in', id: RABBIT, pass_check: 0, tip: /参与游戏内的活动/ },
])('who asks for an outfit hears that it comes from $name', async ({ id, pass_check, tip }) => {
  const { cell, node, play } = await openWardrobe({ pass_check });
  const list = node<List>('listClothes');
  list.scroll = list.maxScroll;
  play(0.1);
  tap(cell(id).btnUse);
  expect(said()).toEqual([expect.stringMatching(tip)]);
});

test('an outfit is tried on, bought and worn', async () => {
  const { node, cell, play, player } = await openWardrobe({ chip: 31 });
  tap(cell(BEAR).imgIcon);
  play(2);
  expect(node<Image>('imgRole').skin).toContain(`try_${BEAR}.png`);
  expect(node('tipsBuy').visible).toBe(true);
  expect(player.record.clothes_id).toBe(CHICK);

  tap(cell(BEAR).btnUse);
  play(1);
  tap(node('ClothesDetail').findByName('btnBuy')!);
  play(1);
  expect(UIManager.getInstance().isShow(ScreenId.ClothesDetail)).toBe(false);
  expect(node('tipsBuy').visible).toBe(false);
  expect(node<Digits>('fontChipNum').value).toBe('1');
  expect(cell(BEAR).spFlag.visible).toBe(true);

  tap(cell(BEAR).btnUse);
  expect(UserController.getInstance().getUserInfo().getClothesId()).toBe(BEAR);
  expect(player.record.clothes_id).toBe(BEAR);
  expect(cell(BEAR).plateWorn.visible).toBe(true);
});

test('a later stage stays closed, and what he has outgrown stays in the wardrobe', async () => {
  const { node, play, player } = await openWardrobe({ stage: 2, clothes_id: 20001 });
  const chooseStage = (number: number) => {
    const { x, y } = node('listTab')
      .findByName(`item${number - 1}`)!
      .localToStage(80, 30);
    tapAt(stage.root, x, y);
  };
  chooseStage(3);
  expect(said()).toEqual([text(TextId.stageNotReached)]);
  chooseStage(1);
  play(0.1);
  tap(node<ClothesItem>(`item${CHICK}`).btnUse);
  expect(said()).toEqual([text(TextId.stageNotReached), text(TextId.outfitIsTooSmall)]);
  expect(player.record.clothes_id).toBe(20001);
});

const detail = (id: number, changes: Partial<Tables['clothes_type']> = {}) => ({
  ...tables.clothes_type.get(id)!,
  ...changes,
});

test.each([
  { name: 'pieces', row: detail(BEAR), tip: TextId.notEnoughOutfitPieces, opens: ScreenId.ClothesTips, stays: false },
  { name: 'coins', row: detail(STRAWBERRY), tip: TextId.notEnoughCoinsForOutfit, opens: undefined, stays: true },
  { name: 'steps', row: detail(DRAGON), tip: TextId.outfitConditionNotMet, opens: undefined, stays: true },
])('who has too few $name is told so', async ({ row, tip, opens, stays }) => {
  const { node, play } = await openWardrobe();
  UIManager.getInstance().open(ScreenId.ClothesDetail, null, row);
  play(1);
  const buttons = ['btnBuy', 'btnGet'].map((name) => node('ClothesDetail').findByName(name)!);
  tap(buttons.find((button) => button.visible)!);
  play(1);
  expect(said()).toEqual([text(tip)]);
  expect(UIManager.getInstance().isShow(ScreenId.ClothesDetail)).toBe(stays);
  if (opens) expect(UIManager.getInstance().isShow(opens)).toBe(true);
});

test('friends who help are shown with their places', async () => {
  const { node, play } = await openWardrobe();
  const model = ClothesController.getInstance().getModel();
  model.updateClothesInviteInfo({ clothes_id: STAR, friend_id: 7, friend_face: '' });
  UIManager.getInstance().open(
    ScreenId.ClothesDetail,
    null,
    detail(STAR, { purchase_type: By.ByInvite, condition: 3 }),
  );
  play(1);
  const places = [0, 1, 2].map(
    (place) => node('listInvite').findByName(`item${place}`)!.findByName('imgIcon') as Image,
  );
  expect(places.map((place) => place.skin !== '')).toEqual([true, false, false]);
  expect(node('ClothesDetail').findByName('btnGet')).toMatchObject({ text: '(0/3)分享' });
});

test('a special outfit is offered, earned in its time, and the next one waits', async () => {
  const game = await startBesideServer({ exp: 60, stage: 1 });
  Object.assign(game.world.dice, { roll: () => 0 });
  const clothes = ClothesController.getInstance();
  clothes.init();
  vi.spyOn(GameUtil, 'onlyHomeView').mockReturnValue(true);
  clothes.timeDownSpecial();
  game.play(1.5);
  const { clothes_info, clothes_over } = game.player.record;
  expect(UIManager.getInstance().isShow(ScreenId.ClothesDesc)).toBe(true);
  expect(game.node('lblTime')).toMatchObject({ value: '00:59:59' });

  tap(game.node('btnGet'));
  game.play(1.5);
  expect(UIManager.getInstance().isShow(ScreenId.ClothesDesc)).toBe(false);
  const cell = () => game.node<ClothesItem>(`item${clothes_info}`);
  const { condition } = tables.clothes_type.get(clothes_info)!;
  for (let step = 0; step < condition; step++) {
    expect(cell().btnUse.text).toBe(`免费(${step}/${condition})`);
    tap(cell().btnUse);
  }
  expect(cell().btnUse.text).toBe(text(TextId.take));
  tap(cell().btnUse);
  game.play(1);
  tap(game.node<ToneButton>('ClothesDetail').findByName('btnGet')!);
  expect(outfitOf(game.player, clothes_info)!.own).toBe(1);
  expect(cell().btnUse.text).toBe('换装');
  expect(clothes.getSpecialClothes()).toBeNull();

  // Nothing more is asked for today.
  game.passSeconds(2 * HOUR);
  clothes.timeDownSpecial();
  expect(game.player.record.clothes_over).toBe(clothes_over);
});

test('an outfit on offer is found where it hangs, though the child has just outgrown it', async () => {
  const offer = { clothes_info: DRAGON, clothes_over: Number.MAX_SAFE_INTEGER };
  const { cell } = await openWardrobe({ ...offer, stage: 2 }, { [DRAGON]: 1 });
  expect(cell(DRAGON).btnUse.text).toMatch('免费(1/');
});

test('on a slow line the next offer neither holds the player up nor tells him that there is one already', async () => {
  const game = await startBesideServer({ exp: 60, stage: 1 });
  const clothes = ClothesController.getInstance();
  clothes.init();
  const tellRefusal = vi.fn();
  PacketManager.getInstance().tellRefusal = tellRefusal;
  game.answerLate(() => {
    for (let time = 0; time < 9; time++) clothes.timeDownSpecial();
    expect(LoadingIndicator.getInstance().isShow).toBe(false);
  });
  expect(game.player.record.clothes_last).toBeGreaterThan(0);
  expect(tellRefusal).not.toHaveBeenCalled();
});

test('a new offer doesn’t come over another screen, and not to a child who is too young', async () => {
  const game = await startBesideServer({ exp: 50 });
  Object.assign(game.world.dice, { roll: () => 0 });
  const clothes = ClothesController.getInstance();
  clothes.timeDownSpecial();
  expect(game.player.record.clothes_info).toBe(0);
  game.player.record.exp = 51;
  game.logIn();
  clothes.timeDownSpecial();
  game.play(1);
  expect(game.player.record.clothes_info).not.toBe(0);
  expect(UIManager.getInstance().isShow(ScreenId.ClothesDesc)).toBe(false);
});

test('whoever is given an outfit away from the wardrobe is told which', async () => {
  const { player } = await startBesideServer({ channel: 'tt' });
  ClothesController.getInstance().takePresent(10006);
  expect(outfitOf(player, 10006)!.own).toBe(1);
  expect(said()).toContain('获得星星睡衣');
});
