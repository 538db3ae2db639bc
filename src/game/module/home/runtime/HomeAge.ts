/*
 * Shows the child's age, the seconds to the next growth and, when a stage of life waits to be
 * entered, a cake in their place. The constructor draws each part once; then a clock refreshes the
 * seconds, `UpdateExp` redraws age, seconds and thought, and `UpgradeChange` switches between age
 * and cake. What is shown is read from `ownPlayer` and `AgeGrowthTimer` at each redraw. Both tap
 * targets end in `openLife`.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { clock, Timeline } from '#engine';
import { LifeController } from '#game/module/life/LifeController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { EventReporter } from '#session/EventReporter';
import { ownPlayer } from '#session/ownPlayer';
import { ReportEvent } from '#session/ReportEvent';
import { HomeAgeUI } from '#ui/skin/home/HomeAgeUI';
import { AgeGrowthTimer } from '../AgeGrowthTimer';
import { showNews, unlock } from './homeButton';
import { wobbling } from './wobbling';

/** Room between a number and its unit. */
const GAP = 3;

/** The child's age and how long it is to the next day. Leads to the life's stages. */
export class HomeAge extends HomeAgeUI.Base {
  /**
   * Moves `imgCake` inside `imgUpgrade`, which the base class must have built before this field is
   * set. `showChange` starts and stops it.
   */
  private readonly cake: Timeline = new Timeline(this.imgUpgrade, wobbling(24, 10, 48, 'imgCake'));

  constructor() {
    super();
    this.imgUpgrade.onTap(() => this.openLife());
    this.btnUpgrade.onTap(() => {
      // The dot is no button of its own and would be silent.
      AudioManager.getInstance().playSound(SoundName.SCALE_BUTTON);
      this.openLife();
    });
    // The seconds run down between events, so they need a clock of their own. The interval is read
    // once, here, and a later change of the rate isn't followed.
    clock.every(AgeGrowthTimer.getInstance().getRateTime(), () => this.showSpeed(), this);
    this.showAge();
    this.showSpeed();
    this.showChange();
    this.showThought();
    showNews(this.btnUpgrade, () => LifeController.getInstance().getModel().getLifeTaskRed(), EventName.LifeTaskRed);
    listenWhileThere(this, () => this.grow(), EventName.UpdateExp);
    listenWhileThere(this, () => this.showChange(), EventName.UpgradeChange);
    unlock(this, { step: GuideStep.GuideAttr, event: EventName.NewGuideEnd });
  }

  /**
   * The cake is left out, because `UpgradeChange` has its own listener.
   */
  private grow(): void {
    console.log(GameUtil.getDictionaryByKey(TextId.ageHasChanged));
    this.showAge();
    this.showSpeed();
    this.showThought();
  }

  private showAge(): void {
    const { labAge, imgAge, labDay, imgDay, width } = this.imgUpgrade;
    labAge.value = ownPlayer().getAge();
    labDay.value = ownPlayer().getDay();
    // Numbers and units are centred as one row. The values are set first, since the widths depend
    // on them. The sum starts at -GAP because four parts have three gaps: widths of 20, 10, 30 and
    // 10 make 79, so in a width of 200 the row starts at 60.5 and the second part stands at 83.5.
    const row = [labAge, imgAge, labDay, imgDay];
    const length = row.reduce((sum, part) => sum + part.textWidth + GAP, -GAP);
    let x = (width - length) / 2;
    for (const part of row) {
      part.x = x;
      x += part.textWidth + GAP;
    }
  }

  private showSpeed(): void {
    this.imgUpgrade.labSpeed.value = this.speedText();
  }

  /**
   * A waiting stage of life goes before a stopped job, and both go before the countdown. A time
   * already past is shown as 0 seconds.
   */
  private speedText(): string {
    if (ownPlayer().getChange()) return GameUtil.getDictionaryByKey(TextId.levelUpFirst);
    if (ownPlayer().getStopWork()) return GameUtil.getDictionaryByKey(TextId.takingMonthlyBonus);
    const seconds = Math.max(0, AgeGrowthTimer.getInstance().getReduceIncreateTime());
    return StringUtil.getInstance().getStringFormatByKey(TextId.growsInSeconds, seconds);
  }

  /** A birthday cake stands for the next stage of life. It moves, since nobody grows on before it has been tapped. */
  private showChange(): void {
    const { labAge, imgAge, labDay, imgDay, labSpeed, frame, imgCake } = this.imgUpgrade;
    const isWaiting = ownPlayer().getChange() !== 0;
    for (const part of [labAge, imgAge, labDay, imgDay, labSpeed, frame]) part.visible = !isWaiting;
    imgCake.visible = isWaiting;
    if (isWaiting) this.cake.play();
    else this.cake.stop(0);
  }

  /** On the first day the child thinks of its life at a few ages, so that the player finds the way there. */
  private showThought(): void {
    const config = ConfigManager.getInstance();
    const first = config.getDataByIdFromObject(ConfigTable.CONFIG, 117);
    const last = config.getDataByIdFromObject(ConfigTable.CONFIG, 118);
    // If either row is missing the list is empty and the thought stays away. The ages are compared
    // with `getExp()`, not with the years from `getAge()`.
    const ages = first && last ? [first.data1, first.data2, last.data1] : [];
    if (GameUtil.getIsNewUser() && ages.includes(ownPlayer().getExp())) {
      this.viewTips.ani1.play();
    } else {
      this.viewTips.ani1.stop();
      // The box is hidden by hand, whatever frame the animation was stopped in.
      this.viewTips.box.visible = false;
    }
  }

  private openLife(): void {
    EventReporter.getInstance().sendEvent(ReportEvent.LifeClick);
    EventCenter.event(EventName.HomeOpenView, [ScreenId.Life]);
  }
}
