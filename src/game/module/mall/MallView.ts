import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { afterDrawing } from '#app/screen/afterDrawing';
import { BaseView } from '#app/screen/BaseView';
import { deafen } from '#app/screen/deafen';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { clock, drawWhenReady, type Ease, ease, stage } from '#engine';
import { countGain } from '#game/uicustom/effect/countGain';
import { PlatformManager } from '#platform/PlatformManager';
import { ShopType } from '#protocol/enums/ShopType';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { currencySkins } from '#ui/kit';
import { MallUI } from '#ui/skin/mall/MallUI';

const SLIDE_MS = 500;
/** Between the end of the list and the lower edge. */
const FOOT = 24;

/** What the shopkeeper gives away every day. */
export class MallView extends BaseView<typeof MallUI> {
  constructor(layer: UILayer) {
    super(layer, MallUI);
    this.setResources(['mall/keeper.png', 'offline.json']);
  }

  override initUI(): void {
    super.initUI();
    const { list, btnClose } = this.ui.MIDDLE_CENTER;
    const { fontGenius, fontFlower } = this.ui.TOP_LEFT;
    AudioManager.getInstance().playSound(SoundName.SHOP_BELL);
    list.render = (cell, entry, index) => cell.init(entry, index);
    fitToScreen(list, (_width, height) => list.resize(list.width, height / 2 - list.y - FOOT));
    this.closeBy(btnClose);
    this.whileOpen(btnClose.onTap(() => this.slideTo(-ScreenAdapter.ins.uiScreenHeight, ease.backIn())));

    fontGenius.value = ownPlayer().getSpeNum();
    fontFlower.value = ownPlayer().getFlower();
    const countGenius = () => countGain(fontGenius, 'home/tc_icon_09.png', () => ownPlayer().getSpeNum());
    const countFlowers = () => countGain(fontFlower, currencySkins.flower, () => ownPlayer().getFlower());
    this.listen(EventName.UPDATE_SPE_NUM, countGenius);
    this.listen(EventName.UpdateFlower, countFlowers);

    const sdk = PlatformManager.getInstance().getSdk();
    sdk.hideBanner();
    sdk.showInterstitialAd();
    this.ui.y = -ScreenAdapter.ins.uiScreenHeight;
    // While it comes down, the buttons of the home are still in sight and would open something else.
    deafen(stage.root);
    drawWhenReady(this.ui);
    afterDrawing(this.ui, () => this.slideTo(0, ease.backOut()));
  }

  /** With a finger at the flowers for who has come because he has too few. */
  override open(needFinger = false): void {
    this.ui.MIDDLE_CENTER.list.items = [
      { type: ShopType.Online },
      { type: ShopType.Flower, needFinger },
      { type: ShopType.Free },
      { type: ShopType.Time },
    ];
  }

  private slideTo(y: number, pace: Ease): void {
    void clock.tween(this.ui, { y }, { ms: SLIDE_MS, ease: pace });
  }
}
