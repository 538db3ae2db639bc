import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { EnergyState } from '#protocol/enums/EnergyState';
import { MoodState } from '#protocol/enums/MoodState';
import { ownPlayer } from '#session/ownPlayer';
import { colours } from '#ui/kit';
import { HomeEnergyUI } from '#ui/skin/home/HomeEnergyUI';
import { HomeController } from '../HomeController';

const MAX_WIDTH = 251;
const TICK_MS = 1000;
/** In the first stage the child's mood is still explained. */
const FIRST_STAGE = 1;
const moodTexts: Partial<Record<MoodState, TextId>> = {
  [MoodState.BAD]: TextId.badMoodCostsEnergy,
  [MoodState.GOOD]: TextId.goodMoodSavesEnergy,
};

/** The child's energy. It recovers here, second by second; the server does the same sums. */
export class HomeEnergy extends HomeEnergyUI.Base {
  private curValue = 0;
  /** Up to here the energy has come back. */
  private recoveredAt = 0;

  constructor() {
    super();
    this.tips.sp.bg.scaleY = -1; // it hangs below the bar
    this.tips.sp.lab.color = colours.ink;
    this.recover();
    this.showEnergy();
    listenWhileThere(this, () => this.recover(), EventName.CHANGE_ENERGY_STATE);
    listenWhileThere(this, () => this.showEnergy(), EventName.UpdateEnergy);
    listenWhileThere(this, (mood: MoodState) => this.explainMood(mood), EventName.MOOD_ENERGY_TIPS);
  }

  private recover(): void {
    const isQuick = ownPlayer().getEnergyState() === EnergyState.QukickRecover;
    const [playing, waiting] = isQuick ? [this.ani2, this.ani1] : [this.ani1, this.ani2];
    waiting.stop();
    if (!playing.isPlaying) playing.play();
    clock.cancel(this, this.tick);
    this.recoveredAt = clock.now;
    if (ownPlayer().getEnergyNum() < maximum()) clock.every(TICK_MS, this.tick, this);
    else if (ownPlayer().getEnergyState() !== EnergyState.No) HomeController.getInstance().syncEnergy();
  }

  private readonly tick = (): void => {
    const energy = ownPlayer().getEnergyNum();
    if (energy >= maximum()) {
      this.recover();
      return;
    }
    // More than one second while the device slept.
    const seconds = Math.max(1, Math.floor((clock.now - this.recoveredAt) / TICK_MS));
    this.recoveredAt += seconds * TICK_MS;
    const gain = seconds * this.gainPerSecond();
    if (ownPlayer().getEnergyState() === EnergyState.QukickRecover) {
      HomeController.getInstance().getRoomDirector().getRoleDirector()?.addEnergy(gain);
    }
    ownPlayer().setEnergyNum(Math.min(maximum(), energy + gain));
  };

  private gainPerSecond(): number {
    const home = HomeController.getInstance().getModel();
    switch (ownPlayer().getEnergyState()) {
      case EnergyState.NormalRecover:
        return home.getEnergyRecoverNormal();
      case EnergyState.QukickRecover:
        return home.getEnergyRecoverQuickly();
      default:
        return home.getEnergyRecoverNo();
    }
  }

  private showEnergy(): void {
    const energy = ownPlayer().getEnergyNum();
    this.imgState.skin = energySkin(energy / maximum());
    const counter = { shown: this.curValue };
    this.curValue = energy;
    clock.cancel(this.fontNum);
    // Most ticks bring less than a whole point.
    if (this.fontNum.value === shareText(energy)) return;
    clock.tween(
      counter,
      { shown: energy },
      { ms: 1000, delay: 50, owner: this.fontNum, onUpdate: () => this.showNumber(Math.floor(counter.shown)) },
    );
  }

  private showNumber(energy: number): void {
    this.fontNum.value = shareText(energy);
    this.imgState.width = Math.floor((energy / maximum()) * MAX_WIDTH);
  }

  private explainMood(mood: MoodState): void {
    const text = moodTexts[mood];
    if (text === undefined || ownPlayer().getStage() !== FIRST_STAGE) return;
    this.tips.sp.lab.text = GameUtil.getDictionaryByKey(text);
    this.tips.show();
  }
}

function maximum(): number {
  return SpecialtyController.getInstance().getModel().getEnergyMaxValue();
}

const shareText = (energy: number): string => `${Math.floor(energy)}/${maximum()}`;

export function energySkin(share: number): string {
  if (share >= 0.8) return 'common/jlz_frame_03.png';
  return share >= 0.4 ? 'common/jlz_frame_02.png' : 'common/jlz_frame_01.png';
}
