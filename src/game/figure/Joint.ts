import type { Sprite } from 'pixi.js';
import type { BendingPicture } from './BendingPicture';
import { Curve, textAt } from './Curve';
import type { Key, Motion, Part, TrackName, Tracks } from './rig';
import { LimbSpine, TailSpine } from './Spine';
import { Spring } from './Spring';

type Playable = Curve | Key<string>[] | number | string;

const isNumeric = (track: Key<number>[] | Key<string>[]): track is Key<number>[] => typeof track[0][1] === 'number';

/** Where a part is. */
export interface Pose {
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  /** Its place in the drawing order. */
  layer: number;
}

/** A part while its motion plays. x, y, angle and the scales are in the space of the figure. */
export class Joint implements Pose {
  x = 0;
  y = 0;
  angle = 0;
  scaleX = 1;
  scaleY = 1;
  parent?: Joint;
  /** What its hand holds. */
  held?: Joint;
  view?: Sprite | BendingPicture;
  /** The variant that the view shows now. */
  shown?: string;
  layer = 0;
  /** Where the motion before left it, if he turned from that to this one. */
  before?: Pose;
  readonly side: number;
  readonly spring?: Spring;
  readonly limb?: LimbSpine;
  readonly tail?: TailSpine;
  private readonly tracks: Partial<Record<TrackName, Playable>> = {};

  constructor(
    readonly name: string,
    readonly part: Part,
    /** Its place in the rig is its place in the drawing order, unless `over` says otherwise. */
    readonly order: number,
    /** Whether it belongs to the figure, not to a motion: its moves grow with the boy. */
    readonly isOwn: boolean,
  ) {
    this.side = part.side ?? 1;
    if (part.loose) this.spring = new Spring();
    if (part.limb?.tail) this.tail = new TailSpine(part.limb.length);
    else if (part.limb) this.limb = new LimbSpine(part.limb.length, !!part.limb.foot, this.side);
  }

  get pose(): Pose {
    const { x, y, angle, scaleX, scaleY, layer } = this;
    return { x, y, angle, scaleX, scaleY, layer };
  }

  play(tracks: Tracks, motion: Motion) {
    for (const [name, track] of Object.entries(tracks) as [TrackName, Tracks[TrackName]][]) {
      if (!Array.isArray(track)) this.tracks[name] = track;
      else this.tracks[name] = isNumeric(track) ? new Curve(track, motion.ms, !motion.once) : track;
    }
  }

  number(track: TrackName, time: number, otherwise = 0): number {
    const played = this.tracks[track];
    if (played instanceof Curve) return played.at(time);
    return typeof played === 'number' ? played : otherwise;
  }

  text(track: TrackName, time: number): string | undefined {
    const played = this.tracks[track];
    if (Array.isArray(played)) return textAt(played, time);
    return typeof played === 'string' ? played : undefined;
  }
}
