import { BaseModel } from '#app/base/BaseModel';
import { ownPlayer } from './ownPlayer';
import { PlayLimitResult } from './PlayLimitResult';

/** Seconds in all that a player may play without a verified name. */
const TOURIST_PLAY_TIME = 3600;
/** Seconds a day that a minor may play. */
const TEENAGE_PLAY_TIME = 5400;
/** Minors don't play at night, by the clock of their own device. */
const FIRST_HOUR = 8;
const LAST_HOUR = 21;

enum RealName {
  Unknown = 0,
  Minor = 1,
}

export class AntiAddictionModel extends BaseModel {
  getTouristPlayTime(): number {
    return TOURIST_PLAY_TIME;
  }

  getTeenagePlayTime(): number {
    return TEENAGE_PLAY_TIME;
  }

  checkLimitType(): PlayLimitResult {
    const user = ownPlayer();
    const played = user.getOnlineTime();
    switch (user.getCanPlay()) {
      case RealName.Unknown:
        return played >= TOURIST_PLAY_TIME ? PlayLimitResult.TouristMaxTime : PlayLimitResult.Pass;
      case RealName.Minor: {
        if (played >= TEENAGE_PLAY_TIME) return PlayLimitResult.TeenageMaxTime;
        const hour = new Date().getHours();
        return hour < FIRST_HOUR || hour > LAST_HOUR ? PlayLimitResult.TeenageNotTime : PlayLimitResult.Pass;
      }
      default:
        return PlayLimitResult.Pass;
    }
  }
}
