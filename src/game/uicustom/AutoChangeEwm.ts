import { Image } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';

/** The code on saved pictures that leads others to the game. Where the host has none, there is nothing. */
export class AutoChangeEwm extends Image {
  constructor() {
    super({ w: 160, h: 160, skin: PlatformManager.getInstance().getSdk().photoCode });
    this.visible = this.skin !== '';
  }
}
