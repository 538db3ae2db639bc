import {
  fallenGarbage,
  MOST_FINDS,
  MUCH_GARBAGE,
  readSweepReward,
  type SweepReward,
} from '#game/module/trash/trashRules';
import { ItemType } from '#protocol/enums/ItemType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { give } from '../economy/goods';
import type { Context } from '../handler';
import { eachLogin } from './moments';
import { playerState } from './playerState';
import { talentOf } from './talents';
import { trashFindState } from './trashFinds';
import { workIncome } from './work';

/** From when on the next piece counts, in seconds. */
const fallState = playerState('garbage', ({ record }) => ({ since: record.login_time }));

/** The record counts what sweeping has brought of each attribute in this stage. */
const GAINED = {
  [ItemType.DE]: 'garbage_de',
  [ItemType.ZHI]: 'garbage_zhi',
  [ItemType.TI]: 'garbage_ti',
  [ItemType.MEI]: 'garbage_mei',
  [ItemType.LAO]: 'garbage_lao',
} as const;

const isAttribute = (type: ItemType): type is keyof typeof GAINED => type in GAINED;

/** Lets fall what the time since the last look has brought, but no more than `most` pieces and never too many in all. */
export function letGarbageFall({ player, seconds, tables }: Context, most = Number.POSITIVE_INFINITY): void {
  const { record } = player;
  const fall = fallState.of(player);
  const { data1: limit = 20, data2: interval = 30 } = tables.config.get(7) ?? {};
  // A clock that was set back must not keep it waiting.
  const last = Math.min(fall.since, seconds);
  const { pieces, since } = fallenGarbage(last, seconds, interval, Math.min(most, limit - record.garbage_num));
  const isOldEnough = record.exp >= (tables.config.get(14)?.data1 ?? 10);
  fall.since = isOldEnough ? since : seconds;
  if (!isOldEnough || pieces <= 0) return;
  record.garbage_num += pieces;
  // The child begins to mind from now on, not from whenever it last did.
  if (record.garbage_num >= MUCH_GARBAGE) record.mood_user_laji = seconds;
}

eachLogin((context) => letGarbageFall(context));

/** What turns up when a piece of this kind is swept. */
export function rewardSweeping(context: Context, kindId: number): void {
  const kind = context.tables.clean_type.get(kindId);
  if (!kind) return;
  const percent = () => context.chance() * 100;
  const reward = readSweepReward(kind.reward);
  if (reward && percent() < kind.reward_chance) giveFound(context, reward);
  const find = readSweepReward(kind.special_reward);
  if (find && percent() < kind.chace + talentOf(context, SpecialtyId.GarbageItem)) giveFound(context, find);
}

function giveFound(context: Context, { type, id, num }: SweepReward): void {
  const { player, tables } = context;
  if (type === ItemType.OUT_ITEM) {
    keepFind(context, type, id);
  } else if (type === ItemType.MONEY) {
    const bonus = 1 + talentOf(context, SpecialtyId.GarbageMoney) / 100;
    give(context, [{ type, num: Math.floor(num * workIncome(context) * bonus) }]);
  } else if (isAttribute(type)) {
    const gained = GAINED[type];
    const most = tables.room_type.get(player.record.stage)?.clean_max ?? 0;
    const points = Math.min(num, most - player.record[gained]);
    if (points <= 0) return;
    player.record[gained] += points;
    give(context, [{ type, num: points }]);
  } else {
    give(context, [{ type, id, num }]);
  }
}

/** Lost things wait in the can; a full one takes no more. */
function keepFind({ player, push }: Context, c_type: ItemType, c_id: number): void {
  const finds = trashFindState.of(player);
  if (finds.length >= MOST_FINDS) return;
  const find = { id: Math.max(0, ...finds.map((one) => one.id)) + 1, c_type, c_id };
  finds.push(find);
  push('onClean', find);
}
