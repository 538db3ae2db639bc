import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import { ownPlayer } from '#session/ownPlayer';
import { LightFloatUI } from '#ui/skin/room/LightFloatUI';
import { overHead } from './roomRules';

const screens = {
  [SpecialtyTrainState.TrainWait]: ScreenId.Specialty,
  [SpecialtyTrainState.Training]: ScreenId.SpecialtyTrain,
  [SpecialtyTrainState.TrainEnd]: ScreenId.SpecialtyTrainResult,
};

/** The light over the child's head, from his first birthday on: his talents. */
export class SpecialtyLightFloat extends LightFloatUI.Base {
  constructor() {
    super();
    // He may jump as high as the light: then his head is before it.
    this.order = -1;
    this.onTap(() => UIManager.getInstance().open(screens[this.talents.getSpeTrainType()]));
    this.showLight();
    this.showRed();
    listenWhileThere(this, () => this.showLight(), EventName.UPGRADE_AGE);
    listenWhileThere(
      this,
      () => this.showRed(),
      EventName.SPE_TRAIN_START,
      EventName.SPE_TRAIN_END,
      EventName.UPDATE_SPE,
    );
  }

  follow(motion: Tables['motion_type']): void {
    this.place(overHead(motion));
  }

  private showLight(): void {
    this.visible = ownPlayer().getAge() >= 1;
    if (this.visible) this.ani1.play(true);
    else this.ani1.stop();
  }

  private showRed(): void {
    const { talents } = this;
    const state = talents.getSpeTrainType();
    const canStart = state === SpecialtyTrainState.TrainWait && talents.canStartLearn() && talents.canGetBetter();
    this.redTips.visible = canStart || state === SpecialtyTrainState.TrainEnd;
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }
}
