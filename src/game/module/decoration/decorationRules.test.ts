import { expect, test } from 'vitest';
import type { Tables } from '#content/table';
import { BuildType } from '#protocol/enums/BuildType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { levelPayment, roomOfStage, studyItemPrice, studyItemState } from './decorationRules';

const row = (stage_id: number, build_id: number, type = BuildType.Bedroom, lv = 1) =>
  ({ id: build_id * 10 + lv, stage_id, build_id, type, lv }) as Tables['decorate_type'];
const build = (build_id: number, made: Partial<BuildRecord> = {}): BuildRecord => ({
  build_id,
  stage: 1,
  type: BuildType.Bedroom,
  lv: 0,
  buy: 0,
  used: 0,
  num: 0,
  ...made,
});

test('a room holds every thing of its stage once, and what the player has of another stage stays out', () => {
  const rows = [row(1, 10001), row(1, 10001, BuildType.Bedroom, 2), row(1, 20003, BuildType.Study), row(2, 10009)];
  const room = roomOfStage(1, rows, [build(10001, { lv: 2 }), build(10009, { lv: 5 })]);
  expect(room).toEqual([build(10001, { lv: 2 }), build(20003, { type: BuildType.Study })]);
});

test.each([
  { name: 'comes with stage 2', stage: 2, rows: [row(2, 10009)], owned: [], can: 50004 },
  {
    name: 'is there at level 1 whatever the server says',
    stage: 4,
    rows: [row(4, 50001, BuildType.Trash)],
    owned: [build(50001, { lv: 3 })],
    can: 50001,
  },
])('the trash can $name', ({ stage, rows, owned, can }) => {
  const cans = roomOfStage(stage, rows, owned).filter(({ type }) => type === BuildType.Trash);
  expect(cans).toEqual([build(can, { stage, type: BuildType.Trash, lv: 1 })]);
});

test('a stage without things has no trash can either', () => {
  expect(roomOfStage(2, [], [])).toEqual([]);
});

const item = { purchase_limit: 2, durable: 4, add_cost: 150 } as Tables['decorate_train_type'];
const { CanBuy, AlreadyOwned, MaxLimit } = StudyBuildState;

test.each([
  { name: 'never bought', buy: 0, used: 0, isInUse: false, state: CanBuy },
  { name: 'a use left', buy: 1, used: 3, isInUse: false, state: AlreadyOwned },
  { name: 'used up', buy: 1, used: 4, isInUse: false, state: CanBuy },
  { name: 'used up by the study that is running', buy: 1, used: 4, isInUse: true, state: AlreadyOwned },
  { name: 'the last copy with a use left', buy: 2, used: 3, isInUse: false, state: AlreadyOwned },
  { name: 'the last copy used up, even while it is studied with', buy: 2, used: 4, isInUse: true, state: MaxLimit },
])('a study item: $name', ({ buy, used, isInUse, state }) => {
  expect(studyItemState(item, build(20003, { buy, used }), isInUse)).toBe(state);
});

test('each copy of a study item costs half as much again', () => {
  expect([0, 1, 2].map((bought) => studyItemPrice(100, item, bought))).toEqual([100, 150, 225]);
});

const { ByDefault, Coin, Ad, Flower } = PurchaseType;

test.each([
  { name: 'as the table says, where advertisements are wanted', isForceAd: true, paid: [Coin, Coin, Ad, Flower] },
  { name: 'always with coins elsewhere', isForceAd: false, paid: [Coin, Coin, Coin, Coin] },
])('furniture is paid $name', ({ isForceAd, paid }) => {
  const rows = [ByDefault, Coin, Ad, Flower].map((purchase_type) => ({ purchase_type }));
  expect(rows.map((one) => levelPayment(one, isForceAd))).toEqual(paid);
});
