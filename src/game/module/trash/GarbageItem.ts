import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { RandomUtil } from '#app/common/RandomUtil';
import type { Tables } from '#content/table';
import { Box, clock, ease, Image } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { type Point, readPoint } from '#game/module/home/room/roomRules';
import { Effect } from '#ui/kit';

const SIZE = 84;
/** So often it looks for a place where no toy stands. */
const OTHER_PLACES = 20;
const APPEAR_MS = 500;
const SWEEP_MS = 700;
const FADED = 0.1;
const MIDDLE = { x: SIZE / 2, y: SIZE / 2, anchor: [0.5, 0.5] } as const;

/** A piece of garbage on the floor. A little light under it shows that it can be tapped. */
export class GarbageItem extends Box {
  private readonly glow = new Image({ skin: 'effect/glow.png', w: 130, h: 104, ...MIDDLE });
  private readonly picture: Image;
  private isInClear = false;

  constructor(
    private readonly kind: Tables['clean_type'],
    /** Runs when it is swept up and may leave the room. */
    private readonly onSwept: (item: GarbageItem) => void,
    isFree: (place: Point) => boolean = () => true,
  ) {
    super({ name: 'garbage', w: SIZE, h: SIZE, anchor: [0.5, 0.5], alpha: FADED });
    this.picture = new Image({ skin: `smallIcon/garbage_${kind.stage_id}/${kind.image}`, ...MIDDLE });
    this.glow.tint = '#FFF3C4';
    this.addChild(this.glow, this.picture);
    const [from = { x: 0, y: 0 }, to = from] = kind.range.split('|').map(readPoint);
    const draw = () => this.position.set(RandomUtil.getRandomNum(from.x, to.x), RandomUtil.getRandomNum(from.y, to.y));
    draw();
    for (let more = OTHER_PLACES; more > 0 && !isFree(this.position); more--) draw();

    const breathing = { ms: 900, ease: ease.sineInOut, times: Number.POSITIVE_INFINITY, yoyo: true };
    void clock.tween<Box>(this.glow, { scaleX: 0.75, scaleY: 0.75 }, breathing);
    const listen = () => this.onTap(() => this.sweep());
    void clock.tween<Box>(this, { alpha: 1 }, { ms: APPEAR_MS, onEnd: listen });
  }

  /** False while it still appears and once it is being swept. */
  get canBeSwept(): boolean {
    return this.tappable && !this.isInClear;
  }

  /** With a broom for the player, with a machine that drives over it for the automatic cleaning. */
  sweep(isAutomatic = false): void {
    if (!this.canBeSwept) return;
    this.isInClear = true;
    const play = new Effect({ ...MIDDLE });
    this.addChild(play);
    play.onEnd(() => this.onSwept(this));
    play.play(isAutomatic ? 'vacuum' : 'sweep');
    if (!isAutomatic) AudioManager.getInstance().playSound(SoundName.SWEEP);
    for (const node of [this.glow, this.picture]) void clock.tween<Box>(node, { alpha: FADED }, { ms: SWEEP_MS });
    this.tell(this.kind.id);
  }

  protected tell(kind: number): void {
    HomeController.getInstance().reqCleanGarbage(kind);
  }
}
