import { GameUtil } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { WorkingController } from '#game/module/working/WorkingController';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { StoryCoinUI } from '#ui/skin/emergency/StoryCoinUI';
import { PLAIN_COINS } from './emergencyRules';

const PLAIN_WAY_MS = 3000;

/** Offers the coins of an event, five times as many after an advertisement. */
export class StoryCoinView extends BaseView<typeof StoryCoinUI> {
  private onAdvert?: () => void;
  private onPlain?: () => void;

  constructor(layer: UILayer) {
    super(layer, StoryCoinUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.spOption.panel;
  }

  override initUI(): void {
    super.initUI();
    const { btnOp1, btnOp2 } = this.parts;
    payByAdvert(btnOp1, true);
    this.whileOpen(btnOp1.onTap(() => this.onAdvert?.()));
    this.whileOpen(
      btnOp2.onTap(() => {
        GameUtil.showMoneyEffect(btnOp2, 10, 300);
        this.onPlain?.();
      }),
    );
  }

  override open(onAdvert: () => void, onPlain: () => void): void {
    this.onAdvert = onAdvert;
    this.onPlain = onPlain;
    const { window, btnOp2 } = this.parts;
    window.val.value = PLAIN_COINS * WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    window.aniCoin.play();
    btnOp2.visible = false;
    PlatformManager.getInstance().delayDisplayCallBack(PLAIN_WAY_MS, () => {
      btnOp2.visible = true;
    });
  }

  override close(): void {
    this.onAdvert = this.onPlain = undefined;
    PlatformManager.getInstance().delayHideCallBack();
  }
}
