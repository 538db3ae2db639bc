/*
 * Plays a drum roll and sends a cheer after two taps. What the next tap does is kept in one field,
 * and the end of an animation fills it: after ani3 a tap starts ani2, and after ani2 a tap sends
 * the cheer and closes the view. In between the field is empty and taps do nothing.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { UrgeUI, urgeResources } from '#ui/skin/notice/UrgeUI';
import { NoticeController } from './NoticeController';

/** The stick is on the drum so long after each beginning of its swing. */
const STROKE_MS = 200;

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
    AudioManager.getInstance().prepare([SoundName.DRUM]);
    this.whileOpen(
      this.ui.bgMask.onTap(() => {
        // Emptied before it is run, so a quick second tap can't send two cheers.
        const { onTap } = this;
        this.onTap = undefined;
        onTap?.();
      }),
    );
    this.whileOpen(this.ui.ani1.onEnd(() => this.drum()));
    this.whileOpen(this.ui.ani3.onEnd(() => this.restSticks()));
    this.whileOpen(
      this.ui.ani2.onEnd(() => {
        this.onTap = () => this.send();
      }),
    );
  }

  override open(id: number): void {
    this.id = id;
    // Drops a step left from an earlier opening that was closed halfway.
    this.onTap = undefined;
    this.ui.ani1.play();
    this.ui.ani3.play();
    // The later strokes follow from the end of a swing; the first has none before it.
    this.drum();
  }

  private drum(): void {
    clock.after(STROKE_MS, this.strike, this);
  }

  private readonly strike = (): void => {
    // The roll may have been stopped during the 200 ms of waiting, and then this stroke stays
    // silent.
    if (this.ui.ani1.isPlaying) AudioManager.getInstance().playSound(SoundName.DRUM);
  };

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
