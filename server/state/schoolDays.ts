import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { ItemType } from '#protocol/enums/ItemType';
import { addAttribute } from '../economy/goods';
import { eachLogin, eachRequest } from './moments';
import { playerState } from './playerState';

/*
 * A child who was admitted to a school learns there while nobody plays: each hour brings as many points of every
 * attribute as the school has half stars. More than a long day at school isn't counted.
 */

const HOUR = 3600;
const MOST_HOURS = 12;

const schoolDays = playerState('schoolDays', ({ record }) => ({ lastSeen: record.login_time, hours: 0 }));

eachRequest(({ player, seconds }) => {
  const days = schoolDays.of(player);
  // While somebody plays, there is a request every few seconds.
  const hoursAway = Math.max(0, Math.floor((seconds - days.lastSeen) / HOUR));
  days.hours = Math.min(MOST_HOURS, days.hours + hoursAway);
  days.lastSeen = seconds;
});

eachLogin((context) => {
  const { player, tables } = context;
  const days = schoolDays.of(player);
  const points = days.hours * (tables.school_type.get(player.record.school)?.star ?? 0);
  days.hours = 0;
  player.record.off_exp = {};
  if (points === 0) return;
  for (const type of ATTRIBUTES) {
    addAttribute(context, attributeNames[type]!, points);
    player.record.off_exp[(ItemType.DE - 1 + type) as ItemType] = points;
  }
});
