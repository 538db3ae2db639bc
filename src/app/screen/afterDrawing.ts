import type { Container } from 'pixi.js';
import { type Box, clock } from '#engine';

/**
 * Begins a motion once its node has been drawn. To draw a screen for the first time takes slow devices so long that they
 * would show only the end of what moves it in.
 */
export function afterDrawing(node: Box, begin: () => void): void {
  const look = () => {
    if (isGettingReady(node)) clock.nextFrame(look, node);
    else begin();
  };
  clock.endOfFrame(() => clock.nextFrame(look, node), node);
}

/** It is there already, but nobody can see it yet. */
export function isGettingReady(node: Container | null): boolean {
  return node !== null && (node.culled || isGettingReady(node.parent));
}
