import { Singleton } from '#app/base/Singleton';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock, findNode } from '#engine';

const RETRY_MS = 200;
/** What has just appeared still moves. */
const SETTLE_MS = 500;

type Callback = (node: Box | null) => void;

/** Finds the control that a guide points at, also when its screen is still being built. */
export class NodeLocator extends Singleton {
  /** Milliseconds after which it gives up. */
  timeout = 10_000;

  /** Looks for one control at a time: a new search takes the place of the last one. */
  locateNode(path: string, callback: Callback): void {
    this.stop();
    let start = clock.now;
    const look = () => {
      const node = findNode(path);
      // A slow line is no reason to give up. The indicator itself goes after some seconds.
      if (LoadingIndicator.getInstance().isShow || UIManager.getInstance().isLoading) start = clock.now;
      if (node) clock.after(SETTLE_MS, () => (node.destroyed ? look() : callback(node)), this);
      else if (clock.now - start > this.timeout) clock.after(SETTLE_MS, () => callback(null), this);
      else clock.after(RETRY_MS, look, this);
    };
    look();
  }

  stop(): void {
    clock.cancel(this);
  }
}
