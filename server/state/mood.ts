import { hasCollectorsCard } from '#game/module/cz/czRules';
import { moodOutside } from '#game/module/home/recoveryRules';
import { MUCH_GARBAGE } from '#game/module/trash/trashRules';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { Context } from '../handler';
import { talentOf } from './talents';

const BASE_MAXIMUM = 100;
const DEFAULT_SECONDS_FOR_ONE = 72;
/** In a dirty room the mood falls once a minute. */
const GARBAGE_SECONDS = 60;

/** Brings the child's mood up to date: better on an outing, worse at home in a dirty room. */
export function changeMood(context: Context): void {
  const { player, seconds, tables } = context;
  const { record } = player;
  if (record.out_id) {
    const fasterPercent = talentOf(context, SpecialtyId.MoodRecover);
    const base = tables.config.get(124)?.data1;
    const secondsForOne = base ? Math.floor(base * (1 - fasterPercent / 100)) : DEFAULT_SECONDS_FOR_ONE;
    const { mood, since } = moodOutside(record.mood_user, record.mood_user_time, seconds, secondsForOne);
    record.mood_user = Math.min(BASE_MAXIMUM + talentOf(context, SpecialtyId.MoodMax), mood);
    record.mood_user_time = since;
  }
  if (record.garbage_num >= MUCH_GARBAGE && seconds - record.mood_user_laji >= GARBAGE_SECONDS) {
    // One point however long it took: nobody shall come back to a child in despair. Outside he doesn't see the mess.
    if (!record.out_id) loseMood(context, 1);
    record.mood_user_laji = seconds;
  }
}

/** A collector's child stays in the mood he is in. */
export function loseMood({ player: { record }, seconds }: Context, points: number): void {
  if (!hasCollectorsCard(record, seconds)) record.mood_user = Math.max(0, record.mood_user - points);
}
