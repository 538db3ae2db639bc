import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { clock } from '#engine';
import { AttrType } from '#protocol/enums/AttrType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { DiceUI } from '#ui/skin/battle/DiceUI';

const faces: Readonly<Partial<Record<AttrType, string>>> = {
  [AttrType.Morality]: 'dice/de.png',
  [AttrType.Wisdom]: 'dice/zhi.png',
  [AttrType.Physical]: 'dice/ti.png',
  [AttrType.Taste]: 'dice/mei.png',
  [AttrType.Labour]: 'dice/lao.png',
};

const LOOK_MS = 500;

/** Decides what a battle is about. */
export class Dice extends DiceUI.Base {
  private complete: (() => void) | null = null;

  constructor() {
    super();
    GuideDirector.getInstance().rigisterActionInfo({
      action_id: GuideActionId.PkDice,
      callback: () => this.hideSelf(),
    });
    this.ani1.onEnd(() => this.playCompleted());
    this.ani2.onEnd(() => this.complete?.());
  }

  playDice(attr: AttrType, complete: (() => void) | null = null): void {
    this.complete = complete;
    this.imgAttr.skin = faces[attr] ?? '';
    this.imgAttr.alpha = 1;
    this.ani1.play();
    AudioManager.getInstance().playSound(SoundName.DICE);
  }

  hideSelf(): void {
    if (this.destroyed) return;
    clock.cancel(this);
    this.ani2.play();
  }

  /** In his first battle the player is told what the die means, and the guide lets it go. */
  private playCompleted(): void {
    const guide = GuideController.getInstance();
    if (guide.getModel().getGuideIsCompleteById(GuideStep.FuncGuidePk)) this.hideSelf();
    else if (guide.runFuncGuideByStep(GuideStep.FuncGuidePk)) clock.every(LOOK_MS, this.leaveWithGuide, this);
    else this.hideSelf();
  }

  /** A guide that was given up lets nothing go any more. */
  private readonly leaveWithGuide = (): void => {
    if (!GuideDirector.getInstance().isRunning) this.hideSelf();
  };
}
