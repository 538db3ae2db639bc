import { type Box, clock } from '#engine';

/**
 * Begins a motion once its node has been drawn. To draw a screen for the first time takes slow devices so long that they
 * would show only the end of what moves it in.
 */
export function afterDrawing(node: Box, begin: () => void): void {
  clock.endOfFrame(() => clock.nextFrame(begin, node), node);
}
