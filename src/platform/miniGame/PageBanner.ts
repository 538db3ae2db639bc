import type { HostAd } from './HostApi';
import { bannerPlace } from './HostBanner';

const CONTAINER = 'bannerAdContainer';

/** A banner in an element of the page, for the host that needs one. After some shows both are made anew. */
export class PageBanner {
  private ad?: HostAd;
  private shows = 0;
  /** A banner may be shown so often and once more. */
  refreshRatio = 4;

  constructor(private readonly create: (containerId: string) => HostAd | undefined) {}

  show(): void {
    const container = document.getElementById(CONTAINER) ?? this.open();
    const { left, top, width } = bannerPlace();
    container.style.cssText = `position:absolute;display:block;left:${left}px;top:${top}px;width:${width}px`;
    this.shows++;
  }

  private open(): HTMLElement {
    const container = document.createElement('div');
    container.id = CONTAINER;
    document.body.append(container);
    this.ad = this.create(CONTAINER);
    this.ad?.onError((error) => console.warn('No banner came.', error));
    return container;
  }

  hide(): void {
    const container = document.getElementById(CONTAINER);
    if (!container) return;
    container.style.display = 'none';
    if (this.shows <= this.refreshRatio) return;
    this.shows = 0;
    container.remove();
    this.ad?.destroy();
  }
}
