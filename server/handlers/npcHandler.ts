import type { Tables } from '#content/table';
import { attrLevel } from '#game/module/home/homeRules';
import { allows, bitOf, expectationOf, functionOf, priceRows, tasteOf } from '#game/module/npc/npcRules';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { NpcActType } from '#protocol/enums/NpcActType';
import type { NpcChatFunc } from '#protocol/enums/NpcChatFunc';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import { NpcRestoreType } from '#protocol/enums/NpcRestoreType';
import { readRewards } from '#protocol/rewards';
import type { NpcData } from '#protocol/routes/npcHandler';
import { type CountedItem, pay } from '../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../handler';
import { hasTown, isOpen, partnerState, partnersOf, walkAbout } from '../state/partners';

type Partner = Tables['partner_npc_type'];

/** Favour for a present, by what she thinks of it, and for a film or a dish that she likes. */
const FAVOUR_OF_GIFT: Readonly<Partial<Record<NpcChatState, number>>> = {
  [NpcChatState.LIWUADD]: 8,
  [NpcChatState.LIWUCOM]: 4,
  [NpcChatState.LIWUCUT]: -2,
};
const FAVOUR_OF_TREAT = 8;

/** What was paid for and never done is forgotten at some time. */
const MOST_PLANS = 9;

export const reqNpcData: Handler<'game.npcHandler.reqNpcData'> = (_body, context) => {
  const npc = partnersOf(context);
  const { events, lostItems } = partnerState.of(context.player);
  return { npc, event: events, item: lostItems };
};

export const freshPos: Handler<'game.npcHandler.freshPos'> = (_body, context) => {
  const partners = partnersOf(context);
  if (!hasTown(context)) return refuse();
  walkAbout(context);
  return { cur_road_blocks: partners };
};

// ---- action points ----

export const addMod: Handler<'game.npcHandler.addMod'> = ({ type }, { player: { record }, tables }) => {
  const most = tables.config.get(55)?.data2 ?? 0;
  if (type !== NpcRestoreType.VIDEO || record.mod_ex >= most) return refuse();
  const gain = tables.config.get(56)?.data2 ?? 0;
  record.mod_num += gain;
  record.mod_ex += gain;
  const { mod_num, mod_ex, flower } = record;
  return { mod_num, mod_ex, flower };
};

export const subMod: Handler<'game.npcHandler.subMod'> = ({ num }, context) => {
  const { record } = context.player;
  if (!isCount(num, 0, record.mod_num)) return refuse();
  record.mod_num -= num;
  const state = partnerState.of(context.player);
  const isForAct = Object.values(functionOf).some((what) => priceOf(context, what) === num);
  if (isForAct) state.plans = [...state.plans, num].slice(-MOST_PLANS);
  return { mod_num: record.mod_num };
};

const priceOf = ({ tables }: Context, what: NpcChatFunc): number => tables.config.get(priceRows[what] ?? 0)?.data1 ?? 0;

// ---- together ----

interface Act {
  /** Item and amount joined by ":". */
  cost?: string;
  favour: number;
}

export const npcAct: Handler<'game.npcHandler.npcAct'> = ({ type, id, npc_id, buff }, context) => {
  const { player, tables } = context;
  const partner = partnersOf(context).find((one) => one.npc_id === npc_id);
  const row = tables.partner_npc_type.get(npc_id);
  if (!partner || !row || !canAct(context, type, partner, row)) return refuse();
  const { plans } = partnerState.of(player);
  const plan = plans.indexOf(priceOf(context, functionOf[type]!));
  const act = actOf(context, type, id, row, buff);
  if (plan < 0 || !act) return refuse();
  const [price] = readRewards(act.cost ?? '');
  if (price && !pay(context, price.type as CountedItem, price.num)) return refuse();
  plans.splice(plan, 1);
  addFavour(partner, act.favour);
  const { mod_num, flower } = player.record;
  return { mod_num, flower, cur_road_blocks: partner };
};

/** She must be where this is done, and he as good at something as she expects. */
function canAct({ player, tables }: Context, type: NpcActType, { pos }: NpcData, row: Partner): boolean {
  const what = functionOf[type];
  const place = tables.map_type.get(pos);
  if (what === undefined || !place || place.stage_id !== player.record.stage || !allows(place, what)) return false;
  const expected = expectationOf(row);
  const name = expected && attributeNames[expected.attribute];
  if (!expected || !name) return true;
  const levels = tables.train_type.filter((level) => level.type === expected.attribute);
  return attrLevel(levels, player.record[name]).lv >= expected.level;
}

function actOf({ player, tables }: Context, type: NpcActType, id: number, row: Partner, buff: number): Act | undefined {
  const { stage } = player.record;
  const treat = (cost: string | undefined, likes: string, kind = id): Act | undefined =>
    cost ? { cost, favour: likes.split('_').includes(String(kind)) ? FAVOUR_OF_TREAT : 0 } : undefined;
  switch (type) {
    case NpcActType.LIWU: {
      const gift = tables.partner_gift.get(id);
      if (gift?.stage_id !== stage) return undefined;
      return { cost: gift.cost, favour: FAVOUR_OF_GIFT[tasteOf(row.id, gift.like, gift.dislike)] ?? 0 };
    }
    case NpcActType.LIAOTIAN: {
      const topic = tables.partner_topic.get(id);
      if (topic?.stage_id !== stage || topic.partner_id !== row.id) return undefined;
      return { favour: topic.likability_effect };
    }
    case NpcActType.XUEWXI:
      if (!ATTRIBUTES.some((attribute) => bitOf(attribute) === buff)) return undefined;
      return { favour: tables.config.get(60)?.data2 ?? 0 };
    case NpcActType.MOVIE: {
      const film = tables.partner_movie.get(id);
      return treat(film?.cost, row.movie_like, film?.type);
    }
    case NpcActType.DINNER:
      return treat(tables.partner_eat.get(id)?.cost, row.eat_like);
    default:
      return undefined;
  }
}

/** Nobody thinks less of him than of a stranger. */
function addFavour(partner: NpcData, favour: number): void {
  partner.num = Math.max(0, partner.num + favour);
}

// ---- lost things ----

export const addLost: Handler<'game.npcHandler.addLost'> = ({ id }, { player, tables }) => {
  const { lostItems } = partnerState.of(player);
  const { stage, exp } = player.record;
  const row = tables.partner_lost_item.get(id);
  if (row?.stage_id !== stage || exp < row.exp || lostItems[row.id]) return refuse();
  lostItems[row.id] = { get: 1, give: 0 };
  return { cur_road_blocks: { id: row.id } };
};

export const backLost: Handler<'game.npcHandler.backLost'> = ({ id, npc }, context) => {
  const { player, tables } = context;
  const row = tables.partner_lost_item.get(id);
  const found = row && partnerState.of(player).lostItems[row.id];
  const partner = partnersOf(context).find(({ npc_id }) => npc_id === npc);
  if (!row || !found?.get || found.give || !partner?.pos) return refuse();
  const isHers = row.partner_id === partner.npc_id;
  if (isHers) found.give = 1;
  addFavour(partner, isHers ? row.add_likability : -row.reduce_likability);
  return { npc: partner, item: { id: row.id } };
};

// ---- events ----

export const finishEvent: Handler<'game.npcHandler.finishEvent'> = ({ id, line_id }, context) => {
  const row = context.tables.partner_event.get(id);
  const partner = partnersOf(context).find(({ npc_id }) => npc_id === row?.partner_id);
  if (!row || !partner?.pos || !isOpen(context, row, partner)) return refuse();
  const answers = row.type === NpcEventType.Illu ? [NpcEventLine.LINE_1, NpcEventLine.LINE_2] : [NpcEventLine.LINE_0];
  if (!answers.includes(line_id)) return refuse();
  const event = { npc_id: row.partner_id, id: row.id, type: row.type, line_id };
  partnerState.of(context.player).events.push(event);
  return { cur_road_blocks: event };
};
