import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { clock, stage, type View } from '#engine';
import { ShareHintUI } from '#ui/skin/host/ShareHintUI';

const FADE_MS = 500;
const STAY_MS = 5000;
const TOP = 30;

/** Shows for a while where the player can share the game, in hosts that only let him do it himself. */
export class ShareHint {
  private readonly view: View<typeof ShareHintUI> = ShareHintUI.build();

  show(): void {
    const { view } = this;
    if (view.parent) return;
    const { uiScale, screenWidth } = ScreenAdapter.ins;
    view.place({ x: screenWidth - view.width * uiScale, y: TOP, scale: uiScale, alpha: 0 });
    stage.root.addChild(view);
    void clock.tween(view, { alpha: 1 }, { ms: FADE_MS });
    clock.after(FADE_MS + STAY_MS, () => this.fade(), view);
  }

  private async fade(): Promise<void> {
    await clock.tween(this.view, { alpha: 0 }, { ms: FADE_MS });
    this.view.removeFromParent();
  }
}
