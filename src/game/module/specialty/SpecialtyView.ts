import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showChild } from '#game/module/out/runtime/showChild';
import { GuideStep } from '#protocol/enums/GuideStep';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import { ownPlayer } from '#session/ownPlayer';
import { SpecialtyUI, specialtyResources } from '#ui/skin/specialty/SpecialtyUI';
import { isTalentGuideRunning } from './runtime/isTalentGuideRunning';
import { SpecialtyController } from './SpecialtyController';

/** The course table: which talents are trained next, and what that costs. */
export class SpecialtyView extends BaseView<typeof SpecialtyUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, SpecialtyUI);
    this.setResources(specialtyResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { list, btnClose, btnStart, imgRole } = this.parts;
    showChild(imgRole);
    list.render = (cell, course) => cell.init(course);
    this.closeBy(btnClose);
    this.whileOpen(btnStart.onTap(() => this.start()));
    this.listen(EventName.Relogin, () => this.goOn());
    this.listen(EventName.UPDATE_COURSE, () => this.showCourses());
    this.listen(EventName.UPDATE_SPE_COURSE_NUM, () => this.showPoints());
    EventCenter.event(EventName.HomeUIHide);
  }

  override open(): void {
    this.showPoints();
    this.showCourses();
    GuideController.getInstance().checkFuncGuideAndRun(GuideStep.FuncGuideSpecialty);
  }

  /** `isLeaving` is false when another screen over the home takes its place. */
  override close(isLeaving = true): void {
    if (isLeaving) EventCenter.event(EventName.HomeUIShow);
  }

  /** The training may have begun without an answer. */
  private goOn(): void {
    this.showPoints();
    this.showCourses();
    if (this.talents.getSpeTrainType() === SpecialtyTrainState.Training)
      SpecialtyController.getInstance().showTraining();
  }

  private showPoints(): void {
    const { labCount, imgRecover } = this.parts;
    labCount.value = `${this.points}/${this.talents.getCoursePointLimit()}`;
    imgRecover.labTime.stopEffect();
    imgRecover.visible = !this.talents.getCoursePointIsMax();
    if (!imgRecover.visible) return;
    const recover = () => SpecialtyController.getInstance().addSpeLearnB();
    if (this.talents.canRecoverCoursePoint()) recover();
    else imgRecover.labTime.showEffect('', this.talents.getRecoverCourseTime(), 3, recover);
  }

  private get points(): number {
    return ownPlayer().getSpeLearnB();
  }

  private showCourses(): void {
    const { list, labNum, btnStart } = this.parts;
    list.items = this.talents.getCourseData();
    labNum.value = `x${this.talents.getSelectedCoursePointTotalNum()}`;
    btnStart.tone = this.talents.getSelectedCourseNum() > 0 ? 'honey' : 'grey';
  }

  private start(): void {
    const { list } = this.parts;
    const count = this.talents.getSelectedCourseNum();
    const begin = () => SpecialtyController.getInstance().beginSpeLearn();
    if (count === 0) {
      GameUtil.flyTipsByKey(TextId.addCoursesFirst);
      for (const index of list.items.keys()) list.cellAt(index)?.showEffect();
    } else if (this.points < this.talents.getSelectedCoursePointTotalNum())
      GameUtil.flyTipsByKey(TextId.notEnoughCoursePoints);
    else if (count === list.items.length) GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.beginCourses, begin);
    else if (isTalentGuideRunning()) begin();
    else GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.beginWithFreePlaces, begin);
  }
}
