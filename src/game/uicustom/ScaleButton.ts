import { type Box, Button, type ButtonOptions, blueprint, type Children, clock } from '#engine';
import { squash } from './squash';

const WOBBLE = [
  [1.07, 0.93],
  [0.98, 1.02],
  [1, 1],
] as const;

/** Draws the eye to something that can be pressed, a moment after it has appeared. */
export function wobble(control: Box, isLooped = false): void {
  const play = async () => {
    // Around the middle, whatever point the control is placed by. At scale 1 the change of origin moves nothing.
    if (control.scaleX === 1 && control.scaleY === 1) control.origin.set(control.width / 2, control.height / 2);
    const isDone = await squash(control, WOBBLE, 200);
    if (control.destroyed) return;
    control.origin.set(0, 0);
    if (isDone && isLooped) wobble(control, true);
  };
  clock.after(300, play, control);
}

/** A picture that can be pressed and wobbles when it appears. Growth under the finger and sound are every button's. */
export class ScaleButton extends Button {
  constructor(options: ButtonOptions = {}) {
    super(options);
    this.playShowLine();
  }

  /** File of the sound it makes when pressed; an empty one silences it. */
  setSound(file: string): void {
    this.sound = file || null;
  }

  playShowLine(isLooped = false): void {
    wobble(this, isLooped);
  }
}

/** `btnGo: scaleButton({ skin: 'out/go.png', x: 40, y: 60, anchor: [0.5, 0.5] })` */
export const scaleButton = <C extends Children = Record<never, never>>(options: ButtonOptions, children?: C) =>
  blueprint(() => new ScaleButton(options), children);
