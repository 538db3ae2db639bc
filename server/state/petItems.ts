import { isCatHome, livesWithCat } from '#game/module/pet/petRules';
import { ItemType } from '#protocol/enums/ItemType';
import type { PetItem } from '#protocol/routes/actHandler';
import { givesItem } from '../economy/goods';
import type { Context } from '../handler';
import { eachDay, eachRequest } from './moments';
import { playerState } from './playerState';

/** Closeness that is lost on a whole day without a visit. */
const LOST_A_DAY = 50;
const DAY_MS = 24 * 60 * 60 * 1000;

/** What the cat plays with and eats, by the id of the thing. */
export const petItemState = playerState('petItems', (): Record<string, PetItem> => ({}));

/** The cat itself, beside its mood and closeness in the record. */
export const catState = playerState('cat', () => ({
  /** It has come into the family. */
  isHere: false,
  /** When the next minute together counts. */
  nextMinute: 0,
  /** When somebody was last at home. */
  lastVisit: 0,
}));

export function petItemOf({ player }: Context, id: number): PetItem {
  const items = petItemState.of(player);
  items[id] ??= { act_id: id, act_num: 0, act_use: 0 };
  return items[id];
}

/** What is left for the cat comes along into a new stage of life, where the same plays have other numbers. */
export function takePetItemsAlong(context: Context): void {
  const { player, tables } = context;
  const plays = Object.values(petItemState.of(player)).filter(({ act_num }) => act_num > 0);
  for (const item of plays) {
    const name = tables.cat_inter.get(item.act_id)?.inter_name;
    const play = tables.cat_inter.find((row) => row.inter_name === name && row.stage_id === player.record.stage);
    if (!play || play.id === item.act_id) continue;
    petItemOf(context, play.id).act_num += item.act_num;
    item.act_num = 0;
  }
}

givesItem(ItemType.PetInterAction, (context, id, num) => {
  const item = petItemOf(context, id);
  item.act_num += num;
  context.push('onAct', item);
});

/** The cat comes with the third stage of life, a little shy. Tells whether it has come just now. */
export function welcomeCat({ player, tables, now }: Context): boolean {
  const { record } = player;
  const cat = catState.of(player);
  const row = tables.cat[record.stage - 1];
  if (cat.isHere || !row || !livesWithCat(record.stage)) return false;
  cat.isHere = true;
  cat.lastVisit = now;
  record.close ||= row.initial_close;
  record.mood ||= row.initial_mood;
  return true;
}

/** The row of the cat while it is at home, otherwise nothing. */
export function catAtHome({ player: { record }, tables }: Context) {
  const row = tables.cat[record.stage - 1];
  return row && livesWithCat(record.stage) && isCatHome(row, record.close) ? row : undefined;
}

eachRequest((context) => {
  welcomeCat(context);
  const cat = catState.of(context.player);
  // Left alone for days it loses its trust, until it goes to look for other people.
  const daysAlone = Math.floor((context.now - cat.lastVisit) / DAY_MS);
  if (daysAlone > 0 && catAtHome(context)) context.player.record.close -= daysAlone * LOST_A_DAY;
  cat.lastVisit = context.now;
});

eachDay(({ player }) => {
  for (const item of Object.values(petItemState.of(player))) item.act_use = 0;
});
