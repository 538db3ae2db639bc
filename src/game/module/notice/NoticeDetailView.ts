import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { UIManager } from '#app/screen/UIManager';
import { NoticeDetailUI } from '#ui/skin/notice/NoticeDetailUI';

/** A picture that came with a letter: as wide as the screen, and scrolled when it is long. */
export class NoticeDetailView extends BaseView<typeof NoticeDetailUI> {
  constructor(layer: UILayer) {
    super(layer, NoticeDetailUI);
  }

  override initUI(): void {
    super.initUI();
    // A tap closes it, also when there is nothing to be seen; who drags only scrolls.
    this.closeBy(this.ui.bgMask, this.ui.TOP_LEFT.pnl);
  }

  override open(fits: boolean, file: string): void {
    const { pnl } = this.ui.TOP_LEFT;
    const { boxPicture } = this.ui.MIDDLE_CENTER;
    pnl.visible = boxPicture.visible = false;
    const picture = `notice/${file}`;
    const image = fits ? boxPicture.imgIcon : pnl.imgFullIcon;
    image.skin = picture;
    this.loadWhileOpen([picture], () => {
      if (!this.isShow) return;
      if (image.width === 0) {
        GameUtil.flyTipsByKey(TextId.resourceNotLoaded);
        UIManager.getInstance().closeView(this);
        return;
      }
      this.widen();
      (fits ? boxPicture : pnl).visible = true;
    });
  }

  override onResize(): void {
    super.onResize();
    this.widen();
  }

  private widen(): void {
    const { pnl } = this.ui.TOP_LEFT;
    const { uiScreenWidth, uiScreenHeight } = ScreenAdapter.ins;
    pnl.resize(uiScreenWidth, uiScreenHeight);
    // The middle of a screen may lie a unit beside its anchor.
    const width = uiScreenWidth + 2;
    for (const image of [pnl.imgFullIcon, this.ui.MIDDLE_CENTER.boxPicture.imgIcon])
      if (image.width) image.resize(width, (image.height * width) / image.width);
  }
}
