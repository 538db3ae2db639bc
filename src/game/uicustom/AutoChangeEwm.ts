import { Image } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { settings } from '#platform/settings';

/** The code on saved pictures that leads others to the game. Where the host has none, there is nothing. */
export class AutoChangeEwm extends Image {
  constructor() {
    super({ w: 160, h: 160, skin: settings.qrCodes[PlatformManager.getInstance().sdkName] ?? '' });
    this.visible = this.skin !== '';
  }
}
