/*
 * Leads to the host's leisure games. Whether the host has them is asked once, when the button is
 * made; without them it stays hidden and its wobble is never started.
 */
import { Timeline } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { RoundButton } from '#ui/kit';
import { HomeAppGameUI } from '#ui/skin/home/homeButtons';
import { wobbling } from './wobbling';

/** To the small games of an app. */
export class HomeAppGame extends RoundButton {
  private readonly ani1: Timeline = new Timeline(this, wobbling(24, 5, 30));

  constructor() {
    super(HomeAppGameUI);
    this.visible = PlatformManager.getInstance().getSdk().haveLeisureGames;
    if (this.visible) this.ani1.play();
    this.onTap(() => PlatformManager.getInstance().getSdk().jumpLeisureGmae());
  }
}
