import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';
import { ItemType } from '#protocol/enums/ItemType';
import { NpcActType } from '#protocol/enums/NpcActType';
import { NpcChatFunc } from '#protocol/enums/NpcChatFunc';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { readRewards } from '#protocol/rewards';
import type { NpcData } from '#protocol/routes/npcHandler';

type Event = Tables['partner_event'];

/** The stage in which the town opens. */
export const FIRST_STAGE = 6;

/** From university on the two meet later in the day. */
export const isEvening = (stage: number): boolean => stage >= 8;

/** Whether a partner likes him enough for an event of his age. Where she has to be for it is another question. */
export const isDue = (event: Event, { npc_id, num }: NpcData, stage: number): boolean =>
  event.partner_id === npc_id && event.likability <= num && (event.stage_id === 0 || event.stage_id === stage);

/** Whether he is too old for it. */
export const isOutgrown = ({ stage_id }: Event, stage: number): boolean => stage_id !== 0 && stage_id < stage;

/** Whether it can happen now. */
export const canHappen = (event: Event, partner: NpcData, stage: number): boolean =>
  isDue(event, partner, stage) && (event.map_id === 0 || event.map_id === partner.pos);

/** The one of several events that asks for the least favour. */
export function firstOf(events: readonly Event[]): Event | undefined {
  return events.toSorted((one, other) => one.likability - other.likability)[0];
}

/** What a partner thinks of a present. */
export function tasteOf(partner: number, like: string, dislike: string): NpcChatState {
  const isIn = (list: string) => list.split(',').includes(String(partner));
  if (isIn(like)) return NpcChatState.LIWUADD;
  return isIn(dislike) ? NpcChatState.LIWUCUT : NpcChatState.LIWUCOM;
}

/** The level of an attribute that a partner expects of her friends. */
export function expectationOf({ condition }: Pick<Tables['partner_npc_type'], 'condition'>) {
  const [need] = readRewards(condition);
  return need && { attribute: attributeOf(need.type), level: need.num };
}

/** The attribute that an item stands for. */
export const attributeOf = (item: ItemType): AttrType => item - ItemType.DE + AttrType.Morality;

/** Percent by which the keepsakes of partners speed up studying for an attribute. */
export function keepsakeRate(keepsakes: readonly Tables['partner_fetter'][], attribute: AttrType): number {
  return keepsakes
    .flatMap(({ effect }) => readRewards(effect))
    .filter(({ type }) => attributeOf(type) === attribute)
    .reduce((sum, { num }) => sum + num, 0);
}

export const bitOf = (attribute: AttrType): number => 1 << (attribute - AttrType.Morality);

/** Row of `config` with the action points for doing something together. Returning lost things costs none. */
export const priceRows: Readonly<Partial<Record<NpcChatFunc, number>>> = {
  [NpcChatFunc.LIAOJIE]: 57,
  [NpcChatFunc.SONGLIW]: 58,
  [NpcChatFunc.LIAOTIAN]: 59,
  [NpcChatFunc.XUEXI]: 60,
  [NpcChatFunc.MOVIE]: 60,
  [NpcChatFunc.DINNER]: 60,
};

/** What a place must allow for something to be done there. */
export const functionOf: Readonly<Partial<Record<NpcActType, NpcChatFunc>>> = {
  [NpcActType.LIWU]: NpcChatFunc.SONGLIW,
  [NpcActType.LIAOTIAN]: NpcChatFunc.LIAOTIAN,
  [NpcActType.XUEWXI]: NpcChatFunc.XUEXI,
  [NpcActType.MOVIE]: NpcChatFunc.MOVIE,
  [NpcActType.DINNER]: NpcChatFunc.DINNER,
};

export const allows = ({ open_func }: Pick<Tables['map_type'], 'open_func'>, what: NpcChatFunc): boolean =>
  (open_func & (1 << what)) !== 0;
