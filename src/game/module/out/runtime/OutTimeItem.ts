import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { tones } from '#ui/kit';
import { OutTimeItemUI } from '#ui/skin/out/OutTimeItemUI';
import { OutController } from '../OutController';
import { isFree, remindOf } from './chooseLength';

/** Of one hour, two and so on: lengths change places, but not their colours. */
const toneOf = ['mint', 'sky', 'honey', 'coral'] as const;
const FRAME_MS = 1000 / 60;
const STEP = 6;
const HOUR = 30;
/** From this stage on the child can take something along. */
const FIRST_STAGE_WITH_ITEMS = 3;

/** Sends the child out for so many minutes. The longer that is, the slower its clock. */
export class OutTimeItem extends OutTimeItemUI.Base {
  private time = 0;
  private forgetReminder = () => {};

  constructor() {
    super();
    this.btn.onTap(() => this.choose());
  }

  init(minutes: number): void {
    this.time = minutes;
    const tone = toneOf[Math.ceil(minutes / 60) - 1] ?? 'coral';
    this.btn.dial.skin = `out/dial-${tone}.png`;
    this.btn.fontNum.value = minutes;
    this.btn.fontNum.color = tones[tone].text;
    clock.every(FRAME_MS * Math.max(1, Math.floor(minutes / 5)), this.tick, this);
    this.forgetReminder();
    if (!hasItems()) this.forgetReminder = remindOf(this.btn, minutes);
  }

  private readonly tick = (): void => {
    const { spHour, spSeconds } = this.btn.hands;
    spSeconds.angle += STEP;
    if (spSeconds.angle < 360) return;
    spSeconds.angle = 0;
    spHour.angle += HOUR;
  };

  private choose(): void {
    if (!isFree()) return;
    if (hasItems()) UIManager.getInstance().open(ScreenId.OutSelectItem, null, this.time);
    else OutController.getInstance().reqOut(this.time);
  }
}

export function hasItems(): boolean {
  return ownPlayer().getStage() >= FIRST_STAGE_WITH_ITEMS;
}
