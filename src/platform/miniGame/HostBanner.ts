import { stage } from '#engine';
import type { AdStyle, HostAd } from './HostApi';

/** Height of a banner as a part of its width, until the host tells its real size. */
const SHAPE = 72 / 300;
/** The part of the screen that ends where the banner does. */
const FOOT = 1280 / 1334;
const GAP = 10;

/** Where a banner lies before the host has told its size. */
export function bannerPlace(): Required<AdStyle> {
  const { clientLeft: left, clientWidth: width, clientHeight } = stage;
  return { left, top: clientHeight * FOOT - width * SHAPE, width };
}

/** Keeps an advertisement in the middle of the screen's foot, whatever size it turns out to have. */
export function keepAtFoot(ad: HostAd | undefined): HostAd | undefined {
  ad?.onResize(({ width, height }) => {
    ad.style.left = stage.clientLeft + (stage.clientWidth - width) / 2;
    ad.style.top = stage.clientHeight - height - GAP;
  });
  return ad;
}

/** The banner at the foot of the screen. One that was shown often enough makes way for a new one. */
export class HostBanner {
  isLoaded = false;
  private ad?: HostAd;
  private shows = 0;

  constructor(
    private readonly create: () => HostAd | undefined,
    private readonly showsEach = Number.POSITIVE_INFINITY,
  ) {}

  prepare(): void {
    if (this.ad) return;
    const ad = this.create();
    ad?.onLoad(() => {
      this.isLoaded = true;
    });
    ad?.onError((error) => {
      this.isLoaded = false;
      console.warn('No banner came.', error);
    });
    this.ad = ad;
  }

  show(): void {
    if (!this.ad) return;
    this.shows++;
    this.ad.show().catch((error) => console.warn('The banner does not show.', error));
  }

  hide(): void {
    this.ad?.hide();
    if (this.shows < this.showsEach) return;
    this.shows = 0;
    this.isLoaded = false;
    this.ad?.destroy();
    this.ad = undefined;
    this.prepare();
  }

  /** The player has followed it: next time he sees another one. */
  wearOut(): void {
    this.shows = this.showsEach;
  }
}
