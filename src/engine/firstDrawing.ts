import { type Container, Graphics, NineSliceSprite, type Renderer, Sprite, Text } from 'pixi.js';
import type { Box } from './Box';
import { doBitByBit, type Pieces } from './bitByBit';
import { engineHooks } from './engineHooks';
import { stage } from './Stage';

/** Hides a node until all that is slow when it is drawn for the first time has been done. */
export function drawWhenReady(node: Box): void {
  node.culled = true;
  doBitByBit(getReady(node));
}

/**
 * The first drawing of a node would take long: its pictures go to the graphics card, and each of its texts is drawn. Here
 * that is done piece by piece, and the node is seen when it is over.
 */
export function* getReady(node: Box): Pieces {
  try {
    if (stage.renderer) yield* drawAhead(node, stage.renderer);
  } catch (error) {
    // What comes after it, such as the other cells of a list, doesn't stay away.
    engineHooks.report(error);
  } finally {
    if (!node.destroyed) node.culled = false;
  }
}

function* drawAhead(node: Container, renderer: Renderer): Pieces {
  if (!node.visible || node.destroyed) return;
  if (node instanceof Text) yield drawText(node, renderer);
  else if (node instanceof Graphics) yield void renderer.graphicsContext.getGpuContext(node.context);
  else if (node instanceof Sprite || node instanceof NineSliceSprite)
    yield void renderer.texture.initSource(node.texture.source);
  for (const child of node.children) yield* drawAhead(child, renderer);
}

/** What PixiJS does as it comes across a text that it hasn't drawn yet. One in a cell was drawn with its cell. */
function drawText(text: Text, { renderPipes: { text: pipe } }: Renderer): void {
  if (Reflect.get(pipe, '_getGpuText').call(pipe, text).currentKey === text.styleKey) return;
  Reflect.get(pipe, '_updateGpuText').call(pipe, text);
}
