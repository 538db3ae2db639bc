import type { ScreenId } from '#app/screen/ScreenId';
import type { GuideItem } from './GuideItem';

/** What each step of the new player's first minutes shows. */
export const beginnersGuides = new Map<number, readonly GuideItem[]>();
/** What explains a feature, by the flag under which it counts as explained. */
export const featureGuides = new Map<number, readonly GuideItem[]>();
/** Screens without which a feature can't be explained. Those that start their guide themselves are there by then. */
export const screensOfFeature = new Map<number, readonly ScreenId[]>();

export function beginnersGuide(step: number, items: readonly GuideItem[]): void {
  beginnersGuides.set(step, items);
}

/** Brings the guide that explains a feature when the player comes to it. It ends on a `stop` and saves its flag once. */
export function featureGuide(flag: number, items: readonly GuideItem[], screens: readonly ScreenId[] = []): void {
  featureGuides.set(flag, items);
  screensOfFeature.set(flag, screens);
}
