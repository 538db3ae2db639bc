import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    ad_change_type: AdChangeTypeRow;
  }
}

/** What kind of advert is played after so many finished ones; the last row reached holds. */
export interface AdChangeTypeRow {
  /** Adverts finished today. */
  change_time: number;
  /** Weight of a rewarded video. */
  reward_ad: number;
  /** Weight of a full-screen video. */
  fullscreen_ad: number;
  /** Weight of a video between two screens. */
  interstitial_ad: number;
}

export default table('ad_change_type', [
  { change_time: 0, reward_ad: 1, fullscreen_ad: 0, interstitial_ad: 0 },
  { change_time: 16, reward_ad: 1, fullscreen_ad: 0, interstitial_ad: 0 },
  { change_time: 26, reward_ad: 1, fullscreen_ad: 0, interstitial_ad: 0 },
  { change_time: 999, reward_ad: 0, fullscreen_ad: 0, interstitial_ad: 0 },
]);
