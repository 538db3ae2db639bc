import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { PlatformManager } from '#platform/PlatformManager';
import { changeReasons, trackedEvents, watchedRoutes } from './analyticsEvents';
import { ownPlayer } from './ownPlayer';

/** The outside script that counts. */
interface Analytics {
  startData(): void;
  track(event: string, ...keysAndValues: unknown[]): void;
  setSuperProperties(account: string, name: string, age: number, stage: string): void;
}

/**
 * Passes on what players do to an analytics script, where the page has one. Nothing begins before `init`, which this
 * game doesn't call: until a deployment does, nothing is counted.
 */
export class AnalyticsReporter extends Singleton {
  private analytics: Analytics | undefined;
  /** The player's flowers before the reply of a route was dealt with. */
  private readonly flowersBefore = new Map<string, number>();

  static get Ins(): AnalyticsReporter {
    return AnalyticsReporter.getInstance();
  }

  init(): void {
    this.analytics = (globalThis as { VoskSDK?: { Thinking?: Analytics } }).VoskSDK?.Thinking;
    if (!this.analytics) return;
    this.analytics.startData();
    EventCenter.getInstance().on(EventName.TRACK, this, this.onTrackByPlayform);
    EventCenter.getInstance().on(EventName.SUPERPROPER, this, this.onSuperProperites);
  }

  /** Sees each reply twice, before and after the game has dealt with it, and finds out what it did to the flowers. */
  PacketHandler(route: string, body: { source?: number }, isAfter: boolean): void {
    const method = route.split('.')[2] ?? route;
    if (!this.analytics || !body.source || !watchedRoutes.has(method)) return;
    const flowers = ownPlayer().getFlower();
    if (!isAfter) {
      this.flowersBefore.set(method, flowers);
      return;
    }
    const gain = flowers - (this.flowersBefore.get(method) ?? flowers);
    if (gain === 0) return;
    const direction = gain < 0 ? '减少' : '增加';
    this.onTrackByPlayform('flower_change', direction, changeReasons[body.source - 1], Math.abs(gain));
  }

  onTrackByPlayform(event: string, ...values: unknown[]): void {
    const { shushuAllow, combine_channel } = PlatformManager.getInstance().getSdk();
    const tracked = trackedEvents[event];
    if (!tracked || !shushuAllow?.includes(combine_channel)) return;
    const { name = event, keys } = tracked;
    this.analytics?.track(name, ...keys.flatMap((key, i) => [key, values[i]]));
  }

  onSuperProperites(): void {
    const user = ownPlayer();
    this.analytics?.setSuperProperties(user.account, user.getName(), user.getAge(), user.getStageName());
  }
}
