/*
 * Shows what hiring the robot would bring and takes the hire. initUI ties the buttons to a
 * HelpOffer and the three changing parts to their events; open fills in everything once. Price,
 * free turn and speed are not kept here but read from the home model and AgeGrowthTimer whenever
 * they are shown, so a part is up to date after its show method has run.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { StorageKey } from '#app/storage/StorageKey';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { HelpOffer } from '#game/uicustom/HelpOffer';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { ownPlayer } from '#session/ownPlayer';
import { AgeRobotUI } from '#ui/skin/working/AgeRobotUI';
import { AgeGrowthTimer } from './AgeGrowthTimer';
import { HomeController } from './HomeController';

const BANNER = 7;
const VALUE_COLOUR = '#ff5e5e';

/** Hires the time robot, which makes the child's days shorter for a while. */
export class AgeRobotView extends BaseView<typeof AgeRobotUI> {
  private readonly offer = new HelpOffer({
    advert: AdReason.AgeBuff,
    chance: 103,
    drawn: StorageKey.AGE_SPEED_SIGN,
    question: TextId.speedUpGrowth,
    // Passed as functions, because price and free turn can change while the view lives; plain
    // values would stay as they were when it was built.
    price: () => this.price,
    // The same question as in showOffers. Both must ask the model alike, or the button's words and
    // what a tap costs would differ.
    isFree: () => HomeController.getInstance().getModel().getIsFreeRobotTime(),
    isPossible: isRobotLeft,
    take: (paidWith) => HomeController.getInstance().addAgeBuff(paidWith),
  });

  constructor(layer: UILayer) {
    super(layer, AgeRobotUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  private get price(): number {
    // The price depends on the player's age count, so showOffers has to run again when that count
    // changes.
    return HomeController.getInstance().getConsumeByCurCount(ownPlayer().getAgeCount());
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, btnHire, btnFlower } = this.parts;
    this.closeBy(btnClose);
    this.whileOpen(this.offer.bind(btnHire, btnFlower));
    this.listen(EventName.UpdateExp, () => this.showDaysLeft());
    this.listen(EventName.AGE_BUFF_TIME_UPDATE, () => this.showSpeed());
    this.listen(EventName.UPDATE_AGE_SPEED_COUNT, () => this.showOffers());
    this.whileOpen(showBanner(true, BANNER));
  }

  override open(): void {
    // Seconds to whole minutes, rounded down: 600 gives 10, and 659 would give 10 as well. This
    // text is set at opening and no event renews it.
    const minutes = Math.floor(AgeGrowthTimer.getInstance().getAddTime() / 60);
    this.parts.speech.labWord.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.robotIntroducesItself,
      minutes,
    );
    this.showSpeed();
    this.showDaysLeft();
    this.showOffers();
  }

  private showSpeed(): void {
    // The speed from getNextSpeedUp, not the current one from getCurSpeedUp.
    this.parts.speed.fontSpeed.value = `${AgeGrowthTimer.getInstance().getNextSpeedUp()}%`;
  }

  private showDaysLeft(): void {
    const next = HomeController.getInstance()
      .getModel()
      .getRoomInfoByStage(ownPlayer().getStage() + 1);
    // Two different gaps: a stage that has a row but an empty name gets the text for a nameless
    // stage, while a missing row, as after the last stage, gets the general words for the next
    // stage.
    const name = next
      ? next.stage_name || GameUtil.getDictionaryByKey(TextId.stageHasNoName)
      : GameUtil.getDictionaryByKey(TextId.nextStage);
    const days = UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage();
    const texts = StringUtil.getInstance();
    // Name and number pass through the same colouring and come back in that order, which the text
    // with its two places relies on.
    const [stage, left] = [name, days].map((value) => texts.colorHtml(VALUE_COLOUR, value));
    this.parts.htmlNext.html = texts.getStringFormatByKey(TextId.daysUntilStage, stage, left);
  }

  /** Free once a day; then for a video, and by chance for flowers, too. */
  private showOffers(): void {
    const { btnHire, btnFlower } = this.parts;
    const isFree = HomeController.getInstance().getModel().getIsFreeRobotTime();
    btnHire.text = GameUtil.getDictionaryByKey(isFree ? TextId.hireRobotFree : TextId.hireRobot);
    // Written whether or not the hire is free, so the price is already right when the offer shows
    // the flower button.
    btnFlower.text = StringUtil.getInstance().getStringFormatByKey(TextId.hireRobotForFlowers, this.price);
    this.offer.show(btnHire, btnFlower);
  }
}

/**
 * More than a question: a refusal also flies a tip to the player. It suits the moment of hiring;
 * for merely drawing the view, getCanSpeedUp answers without a tip.
 */
function isRobotLeft(): boolean {
  // Decided from the seconds of help still left and the length of one hire, so it can become true
  // again as time passes.
  const isLeft = AgeGrowthTimer.getInstance().getCanSpeedUp();
  if (!isLeft) GameUtil.flyTipsByKey(TextId.threeRobotsAtMost);
  return isLeft;
}
