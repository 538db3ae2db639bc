import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { Box, clock, Image, stage } from '#engine';
import { ScreenAdapter } from './ScreenAdapter';

const HIDE_AFTER_MS = 8000;
/** A purchase may take longer. */
const HIDE_LONG_AFTER_MS = 30_000;
const FRAME_MS = 1000 / 3;
const FRAMES = ['loading_icon_01', 'loading_icon_02', 'loading_icon_03'].map((name) => `preLoading/${name}.png`);

/** The busy indicator: blocks taps while a request or a load is under way. There is one for the whole game. */
export class LoadingIndicator extends Singleton {
  private readonly blocker = new Box({ tap: true, name: 'busyBlocker' });
  private readonly spinner = new Image({ w: 78, h: 95, anchor: [0.5, 0.5], name: 'busySpinner' });
  private frame = 0;
  private shown = false;
  /** Each who waits for something, or what he waits for. */
  private readonly holders = new Set<object | string>();

  constructor() {
    super();
    this.onResize();
    EventCenter.getInstance().on(EventName.Resize, this, this.onResize);
  }

  get isShow(): boolean {
    return this.shown;
  }

  showLoading(short = true): void {
    if (this.shown) return;
    this.shown = true;
    // Most answers are there before the first frame, and nobody needs to see that there was one.
    this.spinner.visible = false;
    stage.root.addChild(this.blocker, this.spinner);
    clock.after(short ? HIDE_AFTER_MS : HIDE_LONG_AFTER_MS, () => this.hideLoading(), this);
    clock.every(FRAME_MS, () => this.loop(), this);
  }

  /** Hides it whoever still waits. */
  hideLoading(): void {
    if (!this.shown) return;
    this.shown = false;
    this.holders.clear();
    this.blocker.removeFromParent();
    this.spinner.removeFromParent();
    clock.cancel(this);
  }

  /** Shows it until each who holds it has let go. Gives back what does that, once. */
  hold(holder: object | string = {}): () => void {
    this.showLoading();
    this.holders.add(holder);
    return () => {
      if (this.holders.delete(holder) && this.holders.size === 0) this.hideLoading();
    };
  }

  private loop(): void {
    this.spinner.visible = true;
    this.spinner.skin = FRAMES[this.frame];
    this.frame = (this.frame + 1) % FRAMES.length;
  }

  private onResize(): void {
    const { uiScale, uiScreenWidth, uiScreenHeight } = ScreenAdapter.ins;
    this.blocker.width = uiScreenWidth * uiScale;
    this.blocker.height = uiScreenHeight * uiScale;
    this.spinner.scale.set(1.5 * uiScale);
    this.spinner.position.set(this.blocker.width / 2, this.blocker.height / 2);
  }
}
