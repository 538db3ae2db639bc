import { Singleton } from '#app/base/Singleton';
import { sha1 } from '#app/common/hashes';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { hostSettings } from './hostSettings';

export interface RecommendQuestion {
  readonly game_appid: string;
  /** Now, by the server's clock, in seconds. */
  readonly create_time: number;
}

/** Asks the maker's service which other games to recommend. Whoever shows them hears of the answer. */
export class ShareRecommendClient extends Singleton {
  async sendShareRecommend(question: RecommendQuestion): Promise<void> {
    if (!hostSettings.serviceAddress) return;
    const { create_time, game_appid } = question;
    const sign = sha1(`create_time=${create_time}&game_appid=${game_appid}`);
    const query = Object.entries({ ...question, sign }).map(([key, value]) => `&${key}=${value}`);
    // The service takes its address and the first parameter without a question mark between them.
    const address = `${hostSettings.serviceAddress}api/cps.push/share_recommend_other${query.join('')}`;
    try {
      const response = await fetch(address, { headers: { 'Content-Type': 'application/json' } });
      const { code, data } = await response.json();
      if (code) EventCenter.event(EventName.UPDATE_XHR_INFO, [data]);
    } catch (error) {
      console.warn('No games are recommended.', error);
    }
  }
}
