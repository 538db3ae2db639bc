import { Singleton } from '#app/base/Singleton';
import { hostSettings } from './hostSettings';

/** What the maker's service knows of a player. */
export interface WanbaProfile {
  ret?: number;
  nickname?: string;
  figureurl?: string;
  gender?: string;
}

type Callback = (profile: WanbaProfile) => void;

/** Asks the maker's service for the player's name and picture. A new question takes the place of an unanswered one. */
export class WanbaUserInfoClient extends Singleton {
  private request?: AbortController;

  /** The service expects the values as they are. */
  getUserInfo(callback: Callback, parameters: Readonly<Record<string, string>>): Promise<void> {
    const query = Object.entries(parameters).map(([key, value]) => `${key}=${value}`);
    return this.Get(`${hostSettings.serviceAddress}api/wanba/get_info?${query.join('&')}`, callback);
  }

  async Get(url: string, callback: Callback): Promise<void> {
    this.request?.abort();
    this.request = new AbortController();
    try {
      const response = await fetch(url, { signal: this.request.signal });
      if (response.status === 200) callback(await response.json());
    } catch (error) {
      console.warn('The service did not answer.', error);
    }
  }
}
