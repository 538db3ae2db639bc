import type { Tables } from '#content/table';
import {
  advertWorth,
  GIFT_OPEN_DAY,
  GiftState,
  giftState,
  isPrerequisiteMet,
  studyItemPrice,
  studyItemState,
} from '#game/module/decoration/decorationRules';
import { reduced, studyPriceTalents } from '#game/module/specialty/talentRules';
import { attributeNames } from '#protocol/attributeNames';
import { BuildType } from '#protocol/enums/BuildType';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { TOY_PHONE } from '#protocol/guideGoods';
import { ResultCode } from '#protocol/ResultCode';
import { addAttribute, pay } from '../../economy/goods';
import { type Context, type Handler, refuse } from '../../handler';
import { countDailyTask } from '../../state/dailyTasks';
import { progressMainTasks } from '../../state/mainTasks';
import { buildOf, roomOf } from '../../state/room';
import { studyItemOf } from '../../state/study';
import { talentOf } from '../../state/talents';
import { workIncome } from '../../state/work';
import { countForYear } from '../../state/years';

type DecorateRow = Tables['decorate_type'];

export const reqAddBuildLv: Handler<'game.roomHandler.reqAddBuildLv'> = ({ build_id, lv, cost_type }, context) => {
  const { player } = context;
  const next = rowOf(context, BuildType.Bedroom, build_id, lv + 1);
  const build = next && buildOf(player, build_id);
  // After a lost reply the same level would be bought twice.
  if (!build || build.lv !== lv || !isReady(context, next)) return refuse();
  const money = cost_type === PurchaseType.Ad ? 0 : next.cost;
  if (!payLevel(context, next, cost_type)) return refuse(ResultCode.MoneyNotEnough);
  build.lv++;
  player.record.build_num++;
  countForYear(player, 'build');
  countDailyTask(context, DailyTaskType.UpgradeRoom);
  progressMainTasks(context, MainTaskType.BUY_ROOM, build_id);
  return { cur_road_blocks: build, result: { build_num: player.record.build_num, money } };
};

/** Some hosts sell everything for coins, whatever the table says. */
function payLevel(context: Context, { cost, purchase_type }: DecorateRow, wanted: PurchaseType): boolean {
  if (wanted === PurchaseType.Coin) return pay(context, ItemType.MONEY, cost);
  if (wanted !== purchase_type) return false;
  return wanted === PurchaseType.Ad || (wanted === PurchaseType.Flower && pay(context, ItemType.FLOWER, cost));
}

export const reqBuyLearn: Handler<'game.roomHandler.reqBuyLearn'> = ({ build_id, cost }, context) => {
  const { player, tables } = context;
  const { record } = player;
  const row = rowOf(context, BuildType.Study, build_id);
  const item = studyItemOf(context, build_id);
  const build = row && buildOf(player, build_id);
  if (!item || !build) return refuse(ResultCode.CfgNotFound);
  const isInUse = record.learn_id === build_id && record.learn_exp > 0;
  if (studyItemState(item, build, isInUse) !== StudyBuildState.CanBuy || !isReady(context, row)) return refuse();

  const isFree = build_id === TOY_PHONE && build.buy === 0 && cost === 0 && record.guide < GuideStep.GuideEnd;
  const talent = studyPriceTalents[item.train_type];
  const base = Math.ceil(studyItemPrice(row.cost, item, build.buy));
  const price = isFree ? 0 : reduced(base, talent ? talentOf(context, talent) : 0);
  const income = workIncome(context); // brings the coins up to date
  // Only after an advertisement the client names less than the price. It stands for the coins that are missing.
  const isLackPaid = cost < price && price - record.money <= advertWorth(income, tables.config.get(128)?.data1);
  const money = isLackPaid ? Math.min(price, record.money) : price;
  if (!pay(context, ItemType.MONEY, money)) return refuse(ResultCode.MoneyNotEnough);
  Object.assign(build, { buy: build.buy + 1, used: 0, lv: 1 });
  progressMainTasks(context, MainTaskType.BUY_STUDY, build_id);
  return { cur_road_blocks: build, result: { money } };
};

export const reqBuyExp: Handler<'game.roomHandler.reqBuyExp'> = ({ build_id }, context) => {
  const { player, tables } = context;
  const { record } = player;
  const row = rowOf(context, BuildType.Gift, build_id);
  const gift = tables.gift_type.find((one) => one.build_id === build_id);
  const build = row && buildOf(player, build_id);
  const attribute = gift && attributeNames[gift.type];
  if (!build || !attribute) return refuse(ResultCode.CfgNotFound);
  const isShopOpen = record.exp >= (tables.config.get(109)?.data1 ?? GIFT_OPEN_DAY);
  if (!isShopOpen || giftState(gift, build.buy, record.exp) !== GiftState.ForSale) return refuse();
  if (!isReady(context, row) || record.flower < gift.flower_num) return refuse();
  const currency = row.purchase_type === PurchaseType.Flower ? ItemType.FLOWER : ItemType.MONEY;
  if (!pay(context, currency, row.cost)) return refuse(ResultCode.MoneyNotEnough);
  build.buy++;
  addAttribute(context, attribute, gift.exp);
  progressMainTasks(context, MainTaskType.BUY_GIFT, build_id);
  return { cur_road_blocks: build, result: { money: row.cost } };
};

/** What is sold in the child's stage, and the build of that kind. */
function rowOf({ player, tables }: Context, type: BuildType, id: number, lv = 1): DecorateRow | undefined {
  const { stage } = player.record;
  return tables.decorate_type.find(
    (row) => row.build_id === id && row.lv === lv && row.type === type && row.stage_id === stage,
  );
}

/** Does the room have what this thing needs? */
function isReady({ player, tables }: Context, { decorate_id }: DecorateRow): boolean {
  const room = roomOf(player);
  const levelOf = (id: number) => room.find((build) => build.build_id === id)?.lv ?? 0;
  return isPrerequisiteMet(tables.decorate_type.get(decorate_id), levelOf);
}
