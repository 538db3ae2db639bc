import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Tables } from '#content/table';
import { CircleImageDetailUI } from '#ui/skin/emergency/CircleImageDetailUI';

const MAX_WIDTH = 500;
const MAX_HEIGHT = 1000;
/** What the print is wider and higher than its picture. */
const FRAME = { w: 70, h: 100 } as const;

/** The photo of a post, as large as the screen allows. */
export class CircleImageDetailView extends BaseView<typeof CircleImageDetailUI> {
  private picture = '';

  constructor(layer: UILayer) {
    super(layer, CircleImageDetailUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
    this.whileOpen(this.ui.BOTTOM_CENTER.btnSave.onTap(() => this.onBtnSave()));
  }

  override open(post?: Tables['circle_of_friends']): void {
    const { imgPhoto } = this.ui.MIDDLE_CENTER.boxPhoto;
    imgPhoto.visible = false;
    const picture = (post?.image && ResourcePath.getImgUrl(post.image, 'circleImg')) || '';
    this.picture = picture;
    if (!picture) return;
    this.loadWhileOpen([picture], () => {
      if (!this.isShow || this.picture !== picture) return;
      const { img } = imgPhoto;
      const [width = 1, height = 1] = post!.image_size.split('|').map(Number);
      const scale = Math.min(MAX_WIDTH / width, MAX_HEIGHT / height);
      img.skin = picture;
      img.place({ w: Math.floor(width * scale), h: Math.floor(height * scale) });
      imgPhoto.place({ w: img.width + FRAME.w, h: img.height + FRAME.h });
      imgPhoto.visible = true;
    });
  }

  /** The button itself isn't in the picture. */
  private onBtnSave(): void {
    const { btnSave } = this.ui.BOTTOM_CENTER;
    const { screenWidth, screenHeight } = ScreenAdapter.ins;
    btnSave.visible = false;
    EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
    btnSave.visible = true;
  }
}
