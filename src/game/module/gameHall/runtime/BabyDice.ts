import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { BabyDiceUI } from '#ui/skin/hall/BabyDiceUI';

/** Throws itself and shows what was wished for. */
export class BabyDice extends BabyDiceUI.Base {
  private onLanded = () => {};

  constructor() {
    super();
    this.ani1.onEnd(() => {
      this.visible = false;
      this.onLanded();
    });
  }

  playDice(points: number, onLanded: () => void): void {
    this.onLanded = onLanded;
    this.imgAttr.skin = `babyRun/pxr_icon_0${points}.png`;
    this.visible = true;
    this.ani1.play();
    AudioManager.getInstance().playSound(SoundName.DICE);
  }
}
