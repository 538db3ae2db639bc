import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { clock, stage, type View } from '#engine';
import { UprightHintUI } from '#ui/skin/host/UprightHintUI';

/** In a window higher than this the game stands upright and can be played, however wide the window is. */
const HIGHEST_PHONE = 480;

/** Asks the player to turn the phone upright for as long as it lies on its side. */
export class UprightHint {
  private readonly view: View<typeof UprightHintUI> = UprightHintUI.build();

  constructor() {
    clock.everyFrame(() => this.look(), this);
  }

  private look(): void {
    const { innerWidth, innerHeight } = window;
    if (innerWidth <= innerHeight || innerHeight > HIGHEST_PHONE) {
      this.view.removeFromParent();
      return;
    }
    const { width, height } = stage;
    this.view.dark.resize(width, height);
    this.view.word.place({ x: width / 2, y: height / 2, scale: ScreenAdapter.ins.uiScale });
    // Above whatever has opened since.
    stage.root.addChild(this.view);
  }
}
