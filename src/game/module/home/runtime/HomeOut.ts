import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { TextId } from '#app/language/TextId';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { MoodState } from '#protocol/enums/MoodState';
import { ownPlayer } from '#session/ownPlayer';
import { HomeOutUI } from '#ui/skin/home/HomeOutUI';
import { MoodManager } from '../MoodManager';
import { unlock } from './homeButton';

/** The gauge is full at this mood; what a talent adds goes over its edge. */
const FULL_MOOD = 100;
const FULL_HEIGHT = 86;
/** So much of it is hidden behind the window's rim, below as well as above. */
const RIM = 6;
const pictures = { [MoodState.BAD]: 'bad', [MoodState.NORMAL]: 'normal', [MoodState.GOOD]: 'good' } as const;
/** Two ways to ask for an outing. */
const wishes: readonly TextId[] = [TextId.badMoodNeedsOuting, TextId.tiredOfStudying];

/** The way out. Its window shows the child's mood; the home screen decides what a tap leads to. */
export class HomeOut extends HomeOutUI.Base {
  constructor() {
    super();
    this.btn.caption.order = 1; // over the window
    this.tips.sp.bg.scaleX = -1; // its tail points to the button
    unlock(this, { feature: GuideStep.FuncGuideOut, action: GuideActionId.ShowOut });
    this.showMood();
    listenWhileThere(this, () => this.showMood(), EventName.REFRESH_USER_MOOD);
    listenWhileThere(this, () => this.askForOuting(), EventName.MOOD_OUT_TIPS);
  }

  private showMood(): void {
    const { gauge, imgMood } = this.btn;
    const picture = pictures[MoodManager.getInstance().getCurMoodState()];
    gauge.imgBg.skin = `common_s/img_${picture}.png`;
    imgMood.skin = `common_s/icon_${picture}.png`;
    const most = SpecialtyController.getInstance().getModel().getMoodMax();
    gauge.imgBg.y = gauge.height + RIM - gaugeHeight(ownPlayer().getUserMood(), most);
  }

  private askForOuting(): void {
    this.tips.sp.lab.text = GameUtil.getDictionaryByKey(GameUtil.getRandomElementFromArr(wishes));
    this.tips.show();
    this.ani1.play();
  }
}

export function gaugeHeight(mood: number, most: number): number {
  return (Math.min(mood, most) / FULL_MOOD) * FULL_HEIGHT;
}
