import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { UrgeUI, urgeResources } from '#ui/skin/notice/UrgeUI';
import { NoticeController } from './NoticeController';

/** A drum roll for whoever writes the next letter. One tap makes him look up, the next one sends the cheer. */
export class UrgeView extends BaseView<typeof UrgeUI> {
  private id = 0;
  private onTap: (() => void) | undefined;

  constructor(layer: UILayer) {
    super(layer, UrgeUI);
    this.setResources(urgeResources);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(
      this.ui.bgMask.onTap(() => {
        const { onTap } = this;
        this.onTap = undefined;
        onTap?.();
      }),
    );
    this.whileOpen(this.ui.ani3.onEnd(() => this.restSticks()));
    this.whileOpen(
      this.ui.ani2.onEnd(() => {
        this.onTap = () => this.send();
      }),
    );
  }

  override open(id: number): void {
    this.id = id;
    this.onTap = undefined;
    this.ui.ani1.play();
    this.ui.ani3.play();
  }

  private restSticks(): void {
    const { imgCz, imgSmoke } = this.ui.MIDDLE_CENTER;
    this.ui.ani1.stop();
    imgCz.visible = imgSmoke.visible = false;
    this.onTap = () => this.ui.ani2.play();
  }

  private send(): void {
    NoticeController.getInstance().addNotice(this.id);
    UIManager.getInstance().closeView(this);
  }
}
