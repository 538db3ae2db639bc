/*
 * Scrolls the panel on each frame so that the target stays centred as far as the edges allow. The
 * target is read anew every time, so init may change it while following.
 */
import { type Box, type Cancel, clock } from '#engine';
import { CameraMoveScript } from './CameraMoveScript';

/** A camera that can also follow something as it moves through the panel. */
export class CameraAutoMoveScript extends CameraMoveScript {
  private obsTarget: Box | null = null;
  private stopFollowing: Cancel | undefined;

  init(target: Box): void {
    this.obsTarget = target;
  }

  runObsverToTarget(): void {
    // Otherwise a second call would leave the earlier frame callback running with nothing to
    // cancel it.
    this.stopFollowing?.();
    this.stopFollowing = clock.everyFrame(() => this.follow(), this.panel);
  }

  stopObsverToTarget(): void {
    this.stopFollowing?.();
    this.stopFollowing = undefined;
  }

  private follow(): void {
    if (!this.obsTarget || this.obsTarget.destroyed) return;
    const { x, y } = this.centred(this.obsTarget.x, this.obsTarget.y);
    this.panel.scrollTo(x, y);
  }
}
