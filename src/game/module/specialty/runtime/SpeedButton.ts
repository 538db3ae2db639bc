import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock, type Shape } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { tones } from '#ui/kit';
import { SpecialtyController } from '../SpecialtyController';
import { SPEED_POINTS_MAX } from '../talentRules';

/** The pie of points begins at the top. */
const START_ANGLE = -90;
const RADIUS = 81;
const LOOP_TIME = 1000;

/** Each second in which it is held spends speed points and saves training. Releasing it tells the server. */
export class SpeedButton {
  private readonly pie = { angle: START_ANGLE };
  private isHeld = false;
  /** Whole seconds of this press. */
  private seconds = 0;
  private pointsBefore = 0;

  constructor(
    private readonly button: Box,
    private readonly slice: Shape,
    private readonly onHold: (isHeld: boolean) => void,
  ) {
    button.onPress(() => this.press());
    button.onRelease(() => this.release());
    button.onDrag(({ global }) => {
      if (!button.containsPoint(button.toLocal(global))) this.release();
    });
  }

  /** Some seconds of this press are not yet told to the server. */
  get isCounting(): boolean {
    return this.seconds > 0;
  }

  /** The slice runs from where it is to what is there now. */
  showPoints(): void {
    const angle = START_ANGLE + Math.floor((360 * ownPlayer().getSpeLearnT()) / SPEED_POINTS_MAX);
    void clock.tween(this.pie, { angle }, { ms: LOOP_TIME, onUpdate: () => this.draw(), owner: this.button });
  }

  release(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    clock.cancel(this.button, this.tick);
    AudioManager.getInstance().clearSound(SoundName.SPEED_UP);
    this.onHold(false);
    const { seconds } = this;
    if (seconds === 0) return;
    this.seconds = 0;
    const spent = Math.min(this.pointsBefore, Math.floor(this.talents.getSpeedPerSecondeReduce() * seconds));
    SpecialtyController.getInstance().subSpeLearn(seconds * this.talents.getReduceRate(), spent);
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }

  private press(): void {
    this.pointsBefore = ownPlayer().getSpeLearnT();
    if (this.pointsBefore <= 0) {
      UIManager.getInstance().open(ScreenId.SpecialtyAdd);
      return;
    }
    this.isHeld = true;
    this.onHold(true);
    clock.every(LOOP_TIME, this.tick, this.button);
    AudioManager.getInstance().playSound(SoundName.SPEED_UP, true);
  }

  private readonly tick = (): void => {
    this.seconds++;
    ownPlayer().addSpelearnSub(this.talents.getReduceRate());
    ownPlayer().addSplearnT(-this.talents.getSpeedPerSecondeReduce());
    this.showPoints();
    if (ownPlayer().getSpeLearnT() > 0) return;
    this.release();
    UIManager.getInstance().open(ScreenId.SpecialtyAdd);
  };

  private draw(): void {
    const { pen } = this.slice;
    const radians = (degrees: number) => (degrees * Math.PI) / 180;
    pen.clear();
    const angle = Math.floor(this.pie.angle);
    if (angle <= START_ANGLE) return;
    pen.moveTo(0, 0).arc(0, 0, RADIUS, radians(START_ANGLE), radians(angle)).fill(tones.honey.main);
  }
}
