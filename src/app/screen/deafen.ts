import { type Container, EventBoundary } from 'pixi.js';
import { Box, clock } from '#engine';
import { afterDrawing, isGettingReady } from './afterDrawing';

/** So long nobody has seen yet what has just come up. */
const UNSEEN_MS = 300;

/**
 * Nothing in there hears taps for a moment. Neither the second tap of an impatient finger nor the other thumb means what
 * has come up only now, however late the server has answered and however long a weak phone takes to draw it.
 */
export function deafen(root: Container): void {
  const pane = cover(root, 'unseenPane');
  const hearSoon = () => clock.after(UNSEEN_MS, hear, pane);
  const hear = () => (isGettingReady(pane) ? afterDrawing(pane, hearSoon) : pane.destroy());
  hearSoon();
}

/** Takes the taps that anything in there would take. What lets them through still does. */
export function cover(root: Container, name: string): Box {
  const order = Number.POSITIVE_INFINITY;
  const pane = root.addChild(new Box({ name, order, tap: true, touch: Number.POSITIVE_INFINITY }));
  const covered = new EventBoundary(root);
  pane.takesTapAt = (x, y) => {
    const place = pane.localToStage(x, y);
    pane.tappable = false;
    const below = covered.hitTest(place.x, place.y);
    pane.tappable = true;
    return !!below;
  };
  return pane;
}
