import { AudioManager } from '#app/audio/AudioManager';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { type Box, clock } from '#engine';
import { LivingFigure, type Thing } from '#game/figure/LivingFigure';
import { readPoint } from './roomRules';

/** The columns that the motions of the child and of the cat have in common. */
export interface RoomMotion {
  role: string;
  motion: string;
  coordinate: string;
  sound: string;
  sound_space: number;
  above_decorate_id: number;
}

/** Somebody who lives in the room: always in one motion, at its place among the furniture, with its sound. */
export class RoomFigure {
  protected readonly figure: LivingFigure;
  private sound = '';

  constructor(figureScale: number) {
    this.figure = new LivingFigure({ figureScale });
  }

  getModel(): Box {
    return this.figure;
  }

  /**
   * With pastimes he turns from one to the next by himself. Resolves false when another motion was asked for meanwhile,
   * or a picture is missing: then the old one goes on.
   */
  protected async perform(
    motion: RoomMotion,
    outfit = 0,
    pastimes: readonly RoomMotion[] = [],
    thing?: Thing,
  ): Promise<boolean> {
    const labels = pastimes.map((pastime) => pastime.motion);
    const appearance = { role: motion.role, motion: motion.motion, outfit, pastimes: labels, thing };
    if (!(await this.figure.show(appearance))) return false;
    const { x, y } = readPoint(motion.coordinate);
    this.figure.place({ x, y, order: orderAbove(motion.above_decorate_id) });
    this.figure.onTurn = (label) => this.startSound(pastimes[labels.indexOf(label)]);
    this.startSound(motion);
    return true;
  }

  /** Somebody who is elsewhere is neither seen nor heard. */
  set isAway(isAway: boolean) {
    this.figure.visible = !isAway;
    if (isAway) this.stopSound();
  }

  private startSound({ sound, sound_space }: RoomMotion): void {
    this.stopSound();
    if (!sound || !this.figure.visible) return;
    this.sound = sound;
    const play = () => {
      AudioManager.getInstance().clearSound(sound);
      // Behind a screen that covers the room he goes on unheard.
      if (this.figure.isDrawn) AudioManager.getInstance().playSound(sound);
    };
    play();
    if (sound_space) clock.every(sound_space * 1000, play, this);
  }

  private stopSound(): void {
    clock.cancel(this);
    if (this.sound) AudioManager.getInstance().clearSound(this.sound);
    this.sound = '';
  }

  clear(): void {
    this.stopSound();
    this.figure.destroy();
  }
}

/** Drawn just above a piece of furniture and below the next one. */
function orderAbove(decorateId: number): number {
  const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.DECORATE_TYPE, decorateId);
  return row ? row.hierarchy + 0.5 : 0;
}
