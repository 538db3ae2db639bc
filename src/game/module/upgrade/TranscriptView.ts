import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { EndingController } from '#game/module/ending/EndingController';
import { obstacleToRestart } from '#game/module/ending/obstacleToRestart';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { HomeController } from '#game/module/home/HomeController';
import { renameChild } from '#game/module/home/renameChild';
import { childNameOf } from '#game/uicustom/childName';
import { ATTRIBUTES } from '#protocol/attributeNames';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { TranscriptUI } from '#ui/skin/upgrade/TranscriptUI';
import { UpgradeController } from './UpgradeController';

const NAME_GAP = 6;
/** From this day of his life on the child may begin another. */
const FIRST_RESTART_DAY = 731;

/** Sums the child up: title, school, attributes, and how far it is to the next stage of life. */
export class TranscriptView extends BaseView<typeof TranscriptUI> {
  constructor(layer: UILayer) {
    super(layer, TranscriptUI);
    this.setResources(['transcript.json']);
  }

  private get titles() {
    return UpgradeController.getInstance().getModel();
  }

  private get buttons() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get card() {
    return this.buttons.panel;
  }

  override initUI(): void {
    super.initUI();
    const { btnSave, btnRestart, btnClose } = this.buttons;
    btnSave.text = GameUtil.getDictionaryByKey(TextId.shareReport);
    btnRestart.text = GameUtil.getDictionaryByKey(TextId.restartLife);
    const close = () => UIManager.getInstance().close(ScreenId.Transcript);
    for (const undo of [
      btnClose.onTap(close),
      this.ui.bgMask.onTap(close),
      btnSave.onTap(() => {
        const { screenWidth, screenHeight } = ScreenAdapter.ins;
        EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
      }),
      btnRestart.onTap(() => this.restart()),
      this.card.btnRename.onTap(() => renameChild(TextId.spendFlowers, TextId.renameChild)),
      this.card.btnTranscript.onTap(() => UIManager.getInstance().open(ScreenId.TranscriptDetail)),
      EventCenter.listen(EventName.EvaluationUpdate, () => this.showTitle()),
      EventCenter.listen(EventName.UpdateExp, () => this.showDistance()),
      EventCenter.listen(EventName.UpdateChildName, () => this.showName()),
    ])
      this.whileOpen(undo);
  }

  override open(): void {
    const isDue = this.titles.getCanUpgrade();
    this.card.imgEvaluation.text = isDue ? tr('最终评价') : tr('当前评价');
    this.card.img0.visible = isDue;
    this.card.img1.visible = !isDue;
    this.showName();
    this.showTitle();
    this.showSchool();
    this.card.boxMarks.listAttr.items = [...ATTRIBUTES];
    this.showDistance();
    this.buttons.btnRestart.tone = this.isOldEnoughToRestart ? 'mint' : 'grey';
    GuideController.getInstance().checkFuncGuideAndRun(GuideStep.FuncGuideTranscript);
  }

  private showName(): void {
    const { labName, imgBB } = this.card.boxName;
    const { name, isParents } = childNameOf(ownPlayer());
    labName.text = name;
    imgBB.visible = isParents;
    imgBB.x = labName.textWidth + NAME_GAP;
  }

  private showTitle(): void {
    const title = this.titles.getCurEvaluationInfo();
    if (!title) return;
    this.card.labEvaluation.text = title.evaluation;
    this.card.imgHead.skin = ResourcePath.getImgUrl(title.icon, 'head/') ?? '';
  }

  private showDistance(): void {
    const texts = StringUtil.getInstance();
    const next = HomeController.getInstance()
      .getModel()
      .getRoomInfoByStage(ownPlayer().getStage() + 1);
    const name = next
      ? texts.getRedHtml(next.stage_name || GameUtil.getDictionaryByKey(TextId.stageHasNoName))
      : GameUtil.getDictionaryByKey(TextId.nextStage);
    const days = texts.getRedHtml(this.titles.getDaysRequiredToUpgradeToTheNextStage());
    const { htmlText, width } = this.card;
    htmlText.setContent(texts.getStringFormatByKey(TextId.daysUntilStage, name, days));
    htmlText.x = (width - htmlText.contentWidth) / 2;
  }

  private showSchool(): void {
    const { labSchoolState, labInSchool } = this.card.boxSchool;
    const school = this.school();
    if (!school) return;
    labSchoolState.text = school.name;
    labInSchool.visible = school.state !== undefined;
    if (school.state) labInSchool.text = GameUtil.getDictionaryByKey(school.state);
  }

  /** The school he goes to; a toddler shows the kindergarten that has admitted him. */
  private school(): { name: string; state?: TextId } | undefined {
    const stage = ownPlayer().getStage();
    if (stage === 1) return { name: GameUtil.getDictionaryByKey(TextId.tooYoungForSchool) };
    const exams = ExaminationController.getInstance().getModel();
    const id = stage === 2 ? exams.getTopSchoolInfo()?.school_id : ownPlayer().getSchool();
    if (id) {
      const school = exams.getSchoolCfgById(id);
      return school
        ? { name: school.school_name, state: stage === 2 ? TextId.admitted : TextId.attendingSchool }
        : undefined;
    }
    const wanted = ConfigManager.getInstance().getDataByType(ConfigTable.SCHOOL_TYPE, 'stage_id', stage);
    return wanted ? { name: wanted.stage_school_name, state: TextId.preparingForExam } : { name: '' };
  }

  // ---- another life ----

  private get isOldEnoughToRestart(): boolean {
    return ownPlayer().getExp() >= configValue(20, 'data1', FIRST_RESTART_DAY);
  }

  private restart(): void {
    const obstacle = this.isOldEnoughToRestart ? obstacleToRestart() : TextId.restartFromToddlerOn;
    if (obstacle) {
      GameUtil.flyTipsByKey(obstacle);
      return;
    }
    UIManager.getInstance().close(ScreenId.Transcript);
    UIManager.getInstance().close(ScreenId.Life);
    EndingController.getInstance().getMsg().checkRestart();
  }
}
