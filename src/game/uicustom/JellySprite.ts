import { afterDrawing } from '#app/screen/afterDrawing';
import { type At, Box, blueprint, type Children } from '#engine';
import { squash } from './squash';

const FIRST_SCALE = 0.9;
const WOBBLE = [
  [1.02, 1.02],
  [0.98, 1.02],
  [1, 1.02],
] as const;

/** Holds the panel of a dialog, which wobbles like jelly as the dialog opens. */
export class JellySprite extends Box {
  constructor(at: At = {}) {
    super(at);
    const { scaleX, scaleY } = this;
    this.scale.set(FIRST_SCALE * scaleX, FIRST_SCALE * scaleY);
    afterDrawing(this, () => void squash(this, WOBBLE, 200, [scaleX, scaleY]));
  }
}

/** `MIDDLE_CENTER: anchor({ boxPanel: jelly({}, { panel: panel({ ... }) }) })`; it wobbles around its own x, y. */
export const jelly = <C extends Children = Record<never, never>>(at: At, children?: C) =>
  blueprint(() => new JellySprite(at), children);
