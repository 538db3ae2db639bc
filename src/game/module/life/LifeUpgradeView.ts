import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { CramController } from '#game/module/cram/CramController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { needsSchool } from '#game/module/examination/enrolmentRules';
import { HomeController } from '#game/module/home/HomeController';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import { OutController } from '#game/module/out/OutController';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { MAX_STAGE } from '#protocol/constants';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { ownPlayer } from '#session/ownPlayer';
import { colours, tones } from '#ui/kit';
import { LifeUpgradeUI } from '#ui/skin/life/LifeUpgradeUI';

/** Two conditions stand in the middle of the room for three. */
const HALF_LINE = 26;

/** Shows what the next stage of life asks for, and leads there or to what is missing. */
export class LifeUpgradeView extends BaseView<typeof LifeUpgradeUI> {
  constructor(layer: UILayer) {
    super(layer, LifeUpgradeUI);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.boxPanel.btnClose);
    this.whileOpen(this.panel.btnConfirm.onTap(() => this.confirm()));
    // A condition that isn't met leads to where it can be.
    const { condition1, condition2, condition3 } = this.panel.well;
    this.whileOpen(condition1.onTap(() => daysLeft() > 0 && this.tellDays()));
    this.whileOpen(condition2.onTap(() => !isRoomComplete() && this.leaveForRoom()));
    this.whileOpen(condition3.onTap(() => !isAdmitted() && this.leaveFor(ScreenId.ExaminationIntroduction)));
  }

  override open(): void {
    const { condition1, condition2, condition3 } = this.panel.well;
    const conditions = [
      { line: condition1, text: TextId.ageCondition, isMet: daysLeft() <= 0 },
      { line: condition2, text: TextId.roomCondition, isMet: isRoomComplete() },
      { line: condition3, text: TextId.schoolCondition, isMet: isAdmitted() },
    ];
    for (const { line, text, isMet } of conditions) {
      line.lab.text = GameUtil.getDictionaryByKey(text);
      line.lab.color = isMet ? colours.ink : tones.coral.text;
      line.img.skin = isMet ? 'life/gou.png' : 'life/cha.png';
    }
    condition3.visible = needsSchool(ownPlayer().getStage());
    if (!condition3.visible) {
      condition1.y += HALF_LINE;
      condition2.y += HALF_LINE;
    }
  }

  private confirm(): void {
    if (!UpgradeController.getInstance().getModel().getCanUpgrade()) {
      this.tellDays();
    } else if (!GmConfig.gmopen && !isRoomComplete()) {
      GameUtil.showAlertByKey(ComTipsView.NO_CLOSE, TextId.roomIsNotComplete, () => this.leaveForRoom());
    } else if (needsSchool(ownPlayer().getStage()) && !isAdmitted()) {
      GameUtil.showAlertByKey(ComTipsView.NO_CLOSE, TextId.passAnExamFirst, () =>
        this.leaveFor(ScreenId.ExaminationIntroduction),
      );
    } else {
      const obstacle = whatHeIsDoing();
      if (obstacle) GameUtil.flyTips(obstacle);
      else GameUtil.showAlertByKey(ComTipsView.CANCEL, question(), () => this.enterNextStage());
    }
  }

  private tellDays(): void {
    GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.daysUntilHeMayGrowUp, daysLeft()));
  }

  private leaveForRoom(): void {
    DecorationController.getInstance().getModel().setPageIndex(DecorationPage.Bedroom);
    this.leaveFor(ScreenId.Decoration);
  }

  private leaveFor(screen: ScreenId): void {
    UIManager.getInstance().close(ScreenId.LifeUpgrade);
    UIManager.getInstance().close(ScreenId.Life, false);
    // The alert is gone in the next frame.
    clock.nextFrame(() => UIManager.getInstance().open(screen));
  }

  private enterNextStage(): void {
    if (ownPlayer().getStage() >= MAX_STAGE) {
      GameUtil.flyTipsByKey(TextId.nextStageIsInTheMaking);
      return;
    }
    UpgradeController.getInstance().enterUpgrade();
    UIManager.getInstance().close(ScreenId.LifeUpgrade);
    UIManager.getInstance().close(ScreenId.Life, true);
  }
}

const daysLeft = () => UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage();
const isRoomComplete = () => DecorationController.getInstance().getModel().getUpgradeableDecorationIsAllMaxLevel();
const isAdmitted = () => ExaminationController.getInstance().getModel().getTopSchoolInfo() !== null;

/** The next stage has its own tasks and things to take along: what these have earned and what is left is gone then. */
function question(): TextId {
  const hasRewards =
    AchievementController.getInstance().getModel().getAchievementRed() ||
    MainTaskController.getInstance().getModel().getTaskRed();
  if (hasRewards) return TextId.enterNextStageWithoutRewards;
  const unused = OutController.getInstance().getModel().getItemInfoByState(ownPlayer().getStage());
  return unused.length > 0 ? TextId.enterNextStageWithUnusedThings : TextId.enterNextStage;
}

/** What keeps the child from going on at once. */
function whatHeIsDoing(): string | undefined {
  const { cfg, remainingTime } = HomeController.getInstance().getModel().getAddAttrInfo();
  if (cfg && remainingTime > 0) {
    const motion = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.MOTION_TYPE, cfg.motion_id);
    return motion?.name
      ? StringUtil.getInstance().getStringFormatByKey(TextId.noGrowingUpDuringMotion, motion.name)
      : GameUtil.getDictionaryByKey(TextId.noGrowingUpWhileStudying);
  }
  if (OutController.getInstance().getModel().getIsInOut())
    return GameUtil.getDictionaryByKey(TextId.noGrowingUpWhileOut);
  if (CramController.getInstance().getModel().getIsInCram())
    return GameUtil.getDictionaryByKey(TextId.noGrowingUpDuringClass);
  return undefined;
}
