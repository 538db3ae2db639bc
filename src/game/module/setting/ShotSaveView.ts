import { Sprite, type Texture } from 'pixi.js';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { PlatformManager } from '#platform/PlatformManager';
import { ShotSaveUI } from '#ui/skin/setting/ShotSaveUI';

/** Shares of the screen that the paper takes, and of the paper that the picture takes. */
const PAPER = 0.9;
const PICTURE = 0.95;

/** Shows the photo that was just taken, to be shared or photographed with the device. */
export class ShotSaveView extends BaseView<typeof ShotSaveUI> {
  private photo?: Sprite;

  constructor(layer: UILayer) {
    super(layer, ShotSaveUI);
    this.setResources(['saveShot.json']);
  }

  private get host() {
    return PlatformManager.getInstance().getSdk();
  }

  override initUI(): void {
    super.initUI();
    const { uiScreenWidth: width, uiScreenHeight: height } = ScreenAdapter.ins;
    this.ui.spBg.resize(width, height);
    this.ui.MIDDLE_CENTER.spBg1.resize(Math.ceil(width * PAPER), Math.ceil(height * PAPER));
    const { labTips } = this.ui.BOTTOM_CENTER;
    labTips.text = GameUtil.getDictionaryByKey(TextId.scanCodeToPlay);
    labTips.visible = this.host.photoCode !== '';
    this.closeBy(this.ui);
  }

  /** The photo belongs to this screen from now on. */
  override open(picture: Texture): void {
    this.discard();
    const { spBg1, spImg } = this.ui.MIDDLE_CENTER;
    this.photo = new Sprite({ texture: picture, anchor: 0.5, eventMode: 'none' });
    this.photo.setSize(spBg1.width * PICTURE, spBg1.height * PICTURE);
    spImg.addChild(this.photo);
    this.offerSharing();
  }

  override close(): void {
    this.discard();
  }

  private offerSharing(): void {
    const { host } = this;
    if (host.suggestsScreenshots) GameUtil.flyTipsByKey(TextId.shareScreenshot);
    if (host.haveShare && host.sharesPhotosAtOnce) host.share();
    host.shareApp();
  }

  private discard(): void {
    this.photo?.destroy({ texture: true, textureSource: true });
    this.photo = undefined;
  }
}
