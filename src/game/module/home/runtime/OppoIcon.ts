import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { clock, Timeline } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import type { SharedGame } from '#platform/PlatformSdk';
import { RoundButton } from '#ui/kit';
import { OppoIconUI } from '#ui/skin/home/homeButtons';
import { wobbling } from './wobbling';

const TURN_MS = 3000;

/** Another game that one host recommends; several take turns. */
export class OppoIcon extends RoundButton {
  private readonly ani1: Timeline = new Timeline(this, { ...wobbling(24, 5, 40), loop: false });
  private games: readonly SharedGame[] = [];
  private shown = 0;

  constructor() {
    super(OppoIconUI);
    this.showGames(PlatformManager.getInstance().getSdk().getGameInfo());
    listenWhileThere(this, (games) => this.showGames(games), EventName.UPDATE_XHR_INFO);
    this.onTap(() => {
      const { target, jump_path } = this.games[this.shown];
      PlatformManager.getInstance().getSdk().navigateToMiniProgram(target, jump_path);
    });
  }

  private showGames(games: readonly SharedGame[]): void {
    clock.cancel(this, this.showNext);
    this.games = games;
    this.visible = games.length > 0;
    if (!this.visible) return;
    this.shown = -1;
    this.showNext();
    if (games.length > 1) clock.every(TURN_MS, this.showNext, this);
  }

  private readonly showNext = (): void => {
    this.shown = (this.shown + 1) % this.games.length;
    this.icon = this.games[this.shown].icon;
    this.ani1.play();
  };
}
