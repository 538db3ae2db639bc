import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { FlyTipsManager } from '#app/tips/FlyTipsManager';
import { type Box, clock, type Layout } from '#engine';

/** What every layout of such a screen has: `rewardCard` makes them. */
type RewardLayout = Layout<Box & { bgMask: Box; MIDDLE_CENTER: Box & { imgContinue: Box } }>;

/** From the usual place of toasts to below the card and its hint. */
export const BELOW_CARD = 680;

/** Base of the screens that show what the player has been given: a sound, and a tap anywhere goes on. */
export abstract class RewardView<L extends RewardLayout = RewardLayout> extends BaseView<L> {
  protected readonly sound: string = SoundName.GET_CARD;
  /** So long it stays whatever the player taps. */
  protected readonly heldMs: number = 0;

  private get parts() {
    return this.ui as ReturnType<RewardLayout['build']>;
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(FlyTipsManager.getInstance().makeRoom(BELOW_CARD));
    const { bgMask, MIDDLE_CENTER } = this.parts;
    this.whileOpen(bgMask.onTap(() => MIDDLE_CENTER.imgContinue.visible && this.leave()));
  }

  override open(..._args: unknown[]): void {
    AudioManager.getInstance().playSound(this.sound);
    const { imgContinue } = this.parts.MIDDLE_CENTER;
    imgContinue.visible = this.heldMs === 0;
    if (this.heldMs > 0) clock.after(this.heldMs, () => imgContinue.place({ visible: true }), this);
  }

  protected leave(): void {
    UIManager.getInstance().closeView(this);
  }
}
