/*
 * Shows the seconds left and, when they have run out, the text that the advertisement may be
 * closed. open sets the number and starts a timer, and countDown lowers it until it stops that
 * timer itself.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock } from '#engine';
import { IntertitialAdUI } from '#ui/skin/setting/IntertitialAdUI';

const SECOND_MS = 1000;

/** Counts down the seconds for which an advertisement has to be watched. */
export class InterstitialAdView extends BaseView<typeof IntertitialAdUI> {
  private cdtime = 0;

  constructor(layer: UILayer) {
    super(layer, IntertitialAdUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
  }

  override open(seconds: number): void {
    this.cdtime = seconds;
    this.ui.TOP_CENTER.labTime1.value = seconds;
    clock.every(SECOND_MS, this.countDown, this);
  }

  /**
   * A field holding one function, so that cancel is given the same one as every. From 3 it shows
   * 2, 1 and 0, and stops at 0.
   */
  private readonly countDown = (): void => {
    const { labTime, labTime1 } = this.ui.TOP_CENTER;
    this.cdtime--;
    labTime1.value = this.cdtime;
    if (this.cdtime > 0) return;
    clock.cancel(this, this.countDown);
    labTime1.visible = false;
    labTime.text = GameUtil.getDictionaryByKey(TextId.closeAdvertForReward);
  };
}
