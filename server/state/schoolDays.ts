import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { ItemType } from '#protocol/enums/ItemType';
import { addAttribute } from '../economy/goods';
import type { Player } from '../player/Player';
import { endingState } from './ending';
import { eachLogin, eachRequest } from './moments';
import { playerState } from './playerState';

/*
 * A child who was admitted to a school learns there while nobody plays: every four hours bring as many points of every
 * attribute as the school has half stars. More than three times as long isn't counted.
 */

const LESSON = 4 * 3600;
const MOST_LESSONS = 3;

const schoolDays = playerState('schoolDays', ({ record }) => ({
  lastSeen: record.login_time,
  lessons: 0,
  /** The player has been at home since he was told what they have brought. */
  isTold: true,
}));

eachRequest(({ player, seconds }) => {
  const days = schoolDays.of(player);
  // While somebody plays, there is a request every few seconds.
  const missed = Math.max(0, Math.floor((seconds - days.lastSeen) / LESSON));
  days.lessons = Math.min(MOST_LESSONS, days.lessons + missed);
  days.lastSeen = seconds;
});

eachLogin((context) => {
  const { player, tables } = context;
  const days = schoolDays.of(player);
  // Whoever has a job goes to no school any more.
  const school = endingState.of(player).job ? 0 : player.record.school;
  const points = days.lessons * (tables.school_type.get(school)?.star ?? 0);
  days.lessons = 0;
  if (days.isTold) player.record.off_exp = {};
  if (points === 0) return;
  days.isTold = false;
  for (const type of ATTRIBUTES) {
    addAttribute(context, attributeNames[type]!, points);
    const item = (ItemType.DE - 1 + type) as ItemType;
    player.record.off_exp[item] = (player.record.off_exp[item] ?? 0) + points;
  }
});

/** Whoever doesn't get as far as home on a bad line is told again at the next login. */
export function comeHomeFromSchool(player: Player): void {
  schoolDays.of(player).isTold = true;
}
