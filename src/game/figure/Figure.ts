import { Container, Sprite, type Texture } from 'pixi.js';
import { ease } from '#engine';
import { BendingPicture } from './BendingPicture';
import { Face } from './Face';
import { Joint } from './Joint';
import type { Area, FigureData, Motion, Part, Tracks } from './rig';

const RADIANS = Math.PI / 180;
const NO_CHANGE: readonly [number, number] = [0, 0];
/** Eyes, nose and mouth follow a turn of the head this much later. */
const FACE_LAG = 40;
/** How far from its joint the loose end of a soft part hangs. */
const LOOSE_LENGTH = 60;
/** The way from one pastime into the next. */
const TURN_MS = 280;
/** He stays with a pastime for as many rounds as it takes to fill this time, or up to twice as long. */
const PASTIME_MS = 4000;

export interface FigureSources {
  data: FigureData;
  /** The texture of a part, or undefined for one that isn't there: "arm_30001", "mouth-smile". */
  picture: (name: string) => Texture | undefined;
  chance: () => number;
}

/**
 * Plays a figure made of part pictures: the child in any outfit, or the cat.
 *
 * Each frame goes from the root outwards: read the keys, add breath and blink, join every part to its parent, and bend
 * arms and legs to where hands and feet are.
 */
export class Figure extends Container {
  private joints: Joint[] = [];
  private readonly byName = new Map<string, Joint>();
  private motion?: Motion;
  private face?: Face;
  private time = 0;
  private outfit = 0;
  private doing = '';
  private pastimes: readonly string[] = [];
  /** When he turns to another pastime. */
  private end = Number.POSITIVE_INFINITY;
  /** What is left of the way into a pastime: 1 when he has just turned to it, 0 when he is there. */
  private wayLeft = 0;
  /** Told the label when he turns to another pastime. */
  onTurn?: (pastime: string) => void;

  constructor(private sources: FigureSources) {
    super();
    this.sortableChildren = true;
  }

  /** Any single picture can be replaced: the outfit's own one wins, else the one all outfits share. */
  wear(outfit: number) {
    this.outfit = outfit;
    for (const joint of this.joints) joint.shown = undefined;
    if (this.motion) this.dressAll();
  }

  /**
   * Starts a motion from its beginning. Another skeleton and other pictures may come with it. With pastimes he doesn't
   * stay with that motion: each is played to its end, then chance draws the next one.
   */
  play(label: string, sources = this.sources, pastimes: readonly string[] = []) {
    const motion = motionOf(sources.data, label);
    this.strip();
    this.sources = sources;
    this.pastimes = pastimes;
    this.face = new Face(sources.data.rig.moods, sources.chance, motion.blink !== false);
    this.begin(label);
    this.update(0);
  }

  private begin(label: string) {
    const { data, chance } = this.sources;
    const motion = motionOf(data, label);
    this.doing = label;
    this.motion = motion;
    this.time = 0;
    const isPastime = this.pastimes.length > 1;
    this.end = isPastime ? Math.ceil((PASTIME_MS * (1 + chance())) / motion.ms) * motion.ms : Number.POSITIVE_INFINITY;
    this.build(motion);
    // An arm can't be bent before its picture is known.
    this.dressAll();
  }

  /** Goes over to another pastime, from wherever head, hands and feet are. */
  private turn() {
    const others = this.pastimes.filter((label) => label !== this.doing);
    const next = others[Math.floor(this.sources.chance() * others.length)];
    const poses = new Map(this.joints.filter((joint) => joint.isOwn).map((joint) => [joint.name, joint.pose]));
    this.strip();
    this.begin(next);
    for (const joint of this.joints) {
      joint.before = poses.get(joint.name);
      Object.assign(joint, joint.before);
    }
    this.onTurn?.(next);
  }

  get area(): Area | undefined {
    return this.motion?.area;
  }

  update(ms: number) {
    this.time += ms;
    if (this.time >= this.end) this.turn();
    const { motion, face } = this;
    if (!motion || !face) return;
    this.wayLeft = 1 - ease.sineInOut(Math.min(1, this.time / TURN_MS));
    face.pass(ms);
    const lag = motion.lag ?? 1;
    for (const joint of this.joints) this.move(joint, this.time - (joint.part.lag ?? 0) * lag, ms);
    this.dressAll();
  }

  override destroy(options?: Parameters<Container['destroy']>[0]) {
    this.strip();
    this.motion = undefined;
    super.destroy(options);
  }

  private strip() {
    for (const { view } of this.joints) view?.destroy();
    this.joints = [];
    this.byName.clear();
  }

  private build(motion: Motion) {
    const own = this.sources.data.rig.parts;
    const parts: Record<string, Part> = { ...own };
    for (const [name, part] of Object.entries(motion.parts ?? {})) parts[name] = { ...parts[name], ...part };
    for (const [i, [name, part]] of Object.entries(parts).entries()) {
      this.byName.set(name, new Joint(name, part, i, name in own));
    }
    for (const joint of this.byName.values()) this.prepare(joint, motion);
    for (const joint of this.byName.values()) this.queue(joint);
  }

  private prepare(joint: Joint, motion: Motion) {
    const { part, name } = joint;
    const { groups } = this.sources.data.rig;
    const memberOf = Object.keys(groups).filter((group) => groups[group].includes(name));
    joint.parent = this.byName.get(part.on ?? '');
    joint.held = this.byName.get(motion.hold?.[name] ?? '');
    const tracks: Tracks = Object.assign(
      {},
      part.rest,
      ...memberOf.map((group) => motion.keys[group]),
      motion.keys[name],
    );
    joint.play(tracks, motion);

    const isHidden = motion.hide?.some((hidden) => hidden === name || memberOf.includes(hidden));
    if (!part.pic || isHidden) return;
    joint.view = part.limb ? new BendingPicture() : new Sprite({ eventMode: 'none' });
    this.addChild(joint.view);
  }

  /** Parents and held things move first. */
  private queue(joint: Joint) {
    if (this.joints.includes(joint)) return;
    if (joint.parent) this.queue(joint.parent);
    if (joint.held) this.queue(joint.held);
    this.joints.push(joint);
  }

  // --- moving

  private breath(delay = 0): number {
    const [perMinute, depth] = this.motion?.breath ?? [18, 1];
    return Math.sin((((this.time - delay) * perMinute) / 60000) * 2 * Math.PI) * depth;
  }

  private move(joint: Joint, time: number, ms: number) {
    const { part, side } = joint;
    const [growX, growY] = joint.isOwn ? this.sources.data.rig.scale : [1, 1];
    let x = part.at?.[0] ?? 0;
    let y = part.at?.[1] ?? 0;
    if (!part.limb) {
      x += joint.number('x', time) * side * growX;
      y += joint.number('y', time) * growY;
    }
    let turn = joint.number('rot', time) * side;
    let stretch = joint.number('stretch', time, 1);
    if (joint.name === 'body') {
      const [postureX, postureY] = this.sources.data.rig.postures[this.motion?.posture ?? 'stand'] ?? NO_CHANGE;
      x += postureX;
      y += postureY;
      stretch += this.breath() * 0.013;
    }
    if (joint.name === 'head') turn += this.breath(500) * 0.5;
    if (part.depth && joint.parent) {
      x += joint.parent.number('turn', time - FACE_LAG) * part.depth;
      y += joint.parent.number('nod', time - FACE_LAG) * Math.abs(part.depth) * 0.75;
    }
    const scale = joint.number('scale', time, 1);
    joint.scaleX = scale / Math.sqrt(stretch);
    joint.scaleY = scale * stretch;
    this.join(joint, x, y, turn * RADIANS);
    if (!joint.limb && !joint.tail) this.arrive(joint);

    if (joint.limb) this.reach(joint, joint.limb, time);
    else if (joint.tail) this.wag(joint, joint.tail, time);
    else {
      if (part.loose) this.swing(joint, part.loose, ms);
      if (joint.view) this.put(joint, joint.view, time);
    }
  }

  private join(joint: Joint, x: number, y: number, angle: number) {
    const { part, parent } = joint;
    if (!parent) {
      joint.x = x;
      joint.y = y;
      joint.angle = angle;
      return;
    }
    const cos = Math.cos(parent.angle);
    const sin = Math.sin(parent.angle);
    const dx = x * parent.scaleX;
    const dy = y * parent.scaleY;
    joint.x = parent.x + cos * dx - sin * dy;
    joint.y = parent.y + sin * dx + cos * dy;
    joint.angle = parent.angle * (1 - (part.level ?? 0)) + angle;
    if (!part.rigid && !parent.part.limb) {
      joint.scaleX *= parent.scaleX;
      joint.scaleY *= parent.scaleY;
    }
  }

  /** Into a pastime everything comes from where it was; the things he needs for it grow and go again. */
  private arrive(joint: Joint) {
    const { before, isOwn } = joint;
    if (before) {
      joint.x = this.from(before.x, joint.x);
      joint.y = this.from(before.y, joint.y);
      joint.angle = this.from(before.angle, joint.angle);
      joint.scaleX = this.from(before.scaleX, joint.scaleX);
      joint.scaleY = this.from(before.scaleY, joint.scaleY);
    } else if (!isOwn && this.pastimes.length > 0) {
      const size = Math.min(1 - this.wayLeft, (this.end - this.time) / TURN_MS);
      joint.scaleX *= size;
      joint.scaleY *= size;
    }
  }

  private from(before: number, now: number): number {
    return now + (before - now) * this.wayLeft;
  }

  private put(joint: Joint, view: Sprite | BendingPicture, time: number) {
    const { part, parent, side } = joint;
    let { x, y, angle, scaleX, scaleY } = joint;
    let alpha = joint.number('alpha', time, 1);
    const face = this.face;
    if (part.as === 'eye' && face) {
      // The lid comes down over the open eye until the closed picture takes over.
      if (joint.shown === '') scaleY *= 1 - 0.5 * face.closed;
      // The far eye gets narrower.
      scaleX *= 1 - 0.16 * side * (parent?.number('turn', time) ?? 0);
    }
    if (part.as === 'brow' && face) {
      y += face.browLift;
      angle += face.browTilt * side * RADIANS;
    }
    const body = part.as === 'shadow' ? this.byName.get('body') : undefined;
    if (body) {
      // Smaller and fainter while the body is in the air.
      const up = Math.max(0, -body.number('y', time) * this.sources.data.rig.scale[1]);
      x = body.x;
      scaleX *= 1 - up / 300;
      alpha = 1 - up / 180;
    }
    view.alpha = alpha;
    view.position.set(x, y);
    view.rotation = angle;
    view.scale.set(part.mirror && side < 0 ? -scaleX : scaleX, scaleY);
  }

  /** From shoulder to hand or from hip to foot. The joint then stands at the end, so that things can be put there. */
  private reach(joint: Joint, limb: NonNullable<Joint['limb']>, time: number) {
    const { part, held, side } = joint;
    const length = part.limb?.length ?? 0;
    const foot = part.limb?.foot;
    const [growX, growY] = this.sources.data.rig.scale;
    let x: number;
    let y: number;
    if (foot) {
      const ground = this.byName.get('root');
      x = (ground?.x ?? 0) + foot[0] + joint.number('x', time) * side * growX;
      y = (ground?.y ?? 0) + foot[1] + joint.number('y', time) * growY;
    } else {
      const swing = joint.number('swing', time) + this.breath(350) * 1.6;
      const angle = swing * RADIANS * side - (joint.parent?.angle ?? 0);
      const reach = joint.number('reach', time, 1) * length;
      x = joint.x + Math.sin(angle) * reach;
      y = joint.y + Math.cos(angle) * reach;
      const grip = held ? joint.number('grip', time, 1) : 0;
      if (held && grip > 0) {
        const cos = Math.cos(held.angle);
        const sin = Math.sin(held.angle);
        const dx = joint.number('x', time);
        const dy = joint.number('y', time);
        x += (held.x + cos * dx - sin * dy - x) * grip;
        y += (held.y + sin * dx + cos * dy - y) * grip;
      }
    }
    if (joint.before) {
      x = this.from(joint.before.x, x);
      y = this.from(joint.before.y, y);
    }
    limb.aim(joint.x, joint.y, x, y);
    if (joint.view instanceof BendingPicture) joint.view.bend(limb, length, limb.flipped);
    joint.x = limb.endX;
    joint.y = limb.endY;
    joint.angle = limb.endAngle;
    joint.scaleX = 1;
    joint.scaleY = 1;
  }

  private wag(joint: Joint, tail: NonNullable<Joint['tail']>, time: number) {
    tail.lay(
      joint.x,
      joint.y,
      (share) => (joint.number('rot', time - share * 60) + joint.number('curl', time - share * 420) * share) * RADIANS,
    );
    if (joint.view instanceof BendingPicture) joint.view.bend(tail, joint.part.limb?.length ?? 1);
    tail.at(1);
    joint.x = tail.x;
    joint.y = tail.y;
  }

  private swing(joint: Joint, loose: NonNullable<Part['loose']>, ms: number) {
    const { spring } = joint;
    if (!spring) return;
    const { rot = 0, stretch = 0, shift = 0 } = loose;
    spring.follow(joint.x + Math.sin(joint.angle) * LOOSE_LENGTH, joint.y - Math.cos(joint.angle) * LOOSE_LENGTH, ms);
    joint.angle += spring.behindX * rot * RADIANS;
    joint.x += spring.behindX * shift;
    joint.y += spring.behindY * shift;
    joint.scaleY *= Math.min(1.25, Math.max(0.8, 1 - spring.behindY * stretch));
  }

  // --- dressing

  /** Picks each part's picture and its place in the drawing order; only touches what changed. */
  private dressAll() {
    const { motion } = this;
    if (!motion) return;
    const time = motion.once ? this.time : this.time % motion.ms;
    for (const joint of this.joints) this.dress(joint, time);
  }

  private dress(joint: Joint, time: number) {
    const { view, part } = joint;
    if (joint.name === 'head') this.face?.feel(joint.text('mood', time));
    const base = this.byName.get(joint.text('over', time) || part.over || '');
    joint.layer = base ? base.layer + (joint.order + 1) / 1000 : joint.order;
    // Hands come out from behind him, or go there, when they are beside the body.
    if (joint.before && this.wayLeft > 0.5) joint.layer = joint.before.layer;
    if (!view) return;
    if (view.zIndex !== joint.layer) view.zIndex = joint.layer;

    const variant = joint.text('pic', time) ?? this.expression(part) ?? '';
    if (joint.shown === variant) return;
    joint.shown = variant;
    const texture = (variant && this.pictureOf(`${part.pic}-${variant}`)) || this.pictureOf(`${part.pic}`);
    view.visible = !!texture;
    if (!texture) return;
    if (view instanceof BendingPicture) view.show(texture);
    else {
      view.texture = texture;
      view.anchor.copyFrom(texture.defaultAnchor ?? { x: 0.5, y: 0.5 });
    }
  }

  private pictureOf(name: string): Texture | undefined {
    return this.sources.picture(`${name}_${this.outfit}`) ?? this.sources.picture(name);
  }

  private expression(part: Part): string | undefined {
    if (part.as === 'eye') return this.face?.eyes;
    if (part.as === 'mouth') return this.face?.mood?.mouth;
    return undefined;
  }
}

function motionOf({ motions }: FigureData, label: string): Motion {
  const motion = motions[label];
  if (motion) return motion;
  throw new Error(`The figure has no motion "${label}". Its file holds ${Object.keys(motions).join(', ')}.`);
}
