import { clock } from '#engine';
import { hostSettings } from '#platform/miniGame/hostSettings';
import { PlatformManager } from '#platform/PlatformManager';
import type { RecommendedGame } from '#platform/PlatformSdk';
import { GameStreamUI } from '#ui/skin/host/GameStreamUI';

const TURN_MS = 3000;

/** The promoted games take turns; the player can leaf through them and start the one that he sees. */
export class GameStream extends GameStreamUI.Base {
  private curStreamIndex = 0;
  games: readonly RecommendedGame[] = hostSettings.promotedGames;

  constructor() {
    super();
    this.btnLeft.onTap(() => this.leaf(-1));
    this.btnRight.onTap(() => this.leaf(1));
    this.btnGo.onTap(() => this.play());
  }

  show(): void {
    this.leaf(0);
  }

  hide(): void {
    clock.cancel(this);
    this.removeFromParent();
  }

  /** The next turn comes as long after a tap as after any other. */
  private leaf(steps: number): void {
    const { length } = this.games;
    if (length === 0) return;
    this.curStreamIndex = (this.curStreamIndex + steps + length) % length;
    this.imgAd.skin = this.games[this.curStreamIndex].icon;
    clock.after(TURN_MS, this.next, this);
  }

  private readonly next = (): void => this.leaf(1);

  private play(): void {
    const game = this.games[this.curStreamIndex];
    if (game) PlatformManager.getInstance().getSdk().navigateToMiniProgram(game.to_appid, game.jump_path);
  }
}
