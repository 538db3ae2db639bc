import { type At, Box, chance, clock, textures } from '#engine';
import { Figure } from './Figure';
import { figureData } from './figures';
import type { Area } from './rig';

/** The child stands this much larger in the room than his pictures are drawn. */
export const ROOM_SCALE = 1.2;

export interface Appearance {
  /** "role3.ani" for the boy of stage 3, "cat.ani" for the cat. */
  role: string;
  /** Label of the motion, as "idle". */
  motion: string;
  /** Without one, or with one of another age, he wears what he started the stage in. */
  outfit?: number;
  /** Labels of motions that he turns to by and by when nobody asks anything of him. */
  pastimes?: readonly string[];
}

interface Loaded {
  appearance: Appearance;
  /** The atlases that stay loaded while it shows. */
  atlases: string[];
}

/**
 * The child or the cat as a control: origin on the floor between the feet. It shows a new appearance only when every
 * picture is there, so that he is never seen half dressed.
 */
export class LivingFigure extends Box {
  /** Told the label when he turns to another pastime. */
  onTurn?: (pastime: string) => void;
  readonly #figureScale: number;
  #figure?: Figure;
  #shown?: Loaded;
  #wanted?: Appearance;
  #time = clock.now;

  constructor({ figureScale = 1, ...at }: At & { figureScale?: number } = {}) {
    super(at);
    this.#figureScale = figureScale;
    clock.everyFrame(() => this.#live(), this);
  }

  /** Resolves true when it shows; false when another appearance was asked for meanwhile, or a picture is missing. */
  async show(appearance: Appearance): Promise<boolean> {
    this.#wanted = appearance;
    const atlases = atlasesOf(appearance);
    const isComplete = await textures.acquire(atlases);
    if (!isComplete || this.#wanted !== appearance || this.destroyed) {
      textures.release(atlases);
      return false;
    }
    const before = this.#shown;
    this.#shown = { appearance, atlases };
    this.#dress(appearance);
    if (before) textures.release(before.atlases);
    return true;
  }

  get appearance(): Appearance | undefined {
    return this.#shown?.appearance;
  }

  /** Where the figure is seen and may be tapped, whatever it is doing at the moment. */
  get area(): Area {
    const [x, y, width, height] = this.#figure?.area ?? [-100, -200, 200, 200];
    const scale = this.#figureScale;
    return [x * scale, y * scale, width * scale, height * scale];
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.#wanted = undefined;
    if (this.#shown) textures.release(this.#shown.atlases);
    this.#shown = undefined;
    this.#figure?.destroy();
    super.destroy();
  }

  #dress({ role, motion, outfit, pastimes }: Appearance) {
    const folder = folderOf(role);
    const sources = {
      data: figureData(role),
      picture: (name: string) => textures.texture(`${folder}/${name}.png`),
      chance,
    };
    if (!this.#figure) {
      this.#figure = new Figure(sources);
      this.#figure.scale.set(this.#figureScale);
      this.#figure.onTurn = (pastime) => this.onTurn?.(pastime);
      this.addChildAt(this.#figure, 0);
    }
    this.#figure.wear(outfitAt(role, outfit));
    this.#figure.play(motion, sources, pastimes);
  }

  #live() {
    const ms = clock.now - this.#time;
    this.#time = clock.now;
    if (this.visible) this.#figure?.update(ms);
  }
}

const stageOf = (role: string) => Number(/\d/.exec(role));

const folderOf = (role: string) => (role === 'cat.ani' ? 'cat' : `stage${stageOf(role)}/action`);

function outfitAt(role: string, outfit = 0): number {
  const stage = stageOf(role);
  return Math.floor(outfit / 10000) === stage ? outfit : stage * 10000 + 1;
}

function atlasesOf({ role, outfit }: Appearance): string[] {
  const folder = folderOf(role);
  return folder === 'cat' ? ['cat.json'] : [`${folder}.json`, `${folder}/${outfitAt(role, outfit)}.json`];
}
