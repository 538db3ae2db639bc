import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { ItemType } from '#protocol/enums/ItemType';
import { addAttribute } from '../economy/goods';
import { endingState } from './ending';
import { eachLogin, eachRequest } from './moments';
import { playerState } from './playerState';

/*
 * A child who was admitted to a school learns there while nobody plays: every four hours bring as many points of every
 * attribute as the school has half stars. More than three times as long isn't counted.
 */

const LESSON = 4 * 3600;
const MOST_LESSONS = 3;

const schoolDays = playerState('schoolDays', ({ record }) => ({ lastSeen: record.login_time, lessons: 0 }));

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
  player.record.off_exp = {};
  if (points === 0) return;
  for (const type of ATTRIBUTES) {
    addAttribute(context, attributeNames[type]!, points);
    player.record.off_exp[(ItemType.DE - 1 + type) as ItemType] = points;
  }
});
