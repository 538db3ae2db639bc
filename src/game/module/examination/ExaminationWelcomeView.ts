import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { HomeController } from '#game/module/home/HomeController';
import { ownPlayer } from '#session/ownPlayer';
import { ExaminationWelcomeUI, examinationWelcomeResources } from '#ui/skin/examination/ExaminationWelcomeUI';
import { rivalFaces } from '#ui/skin/examination/rivalFace';
import { ExaminationController } from './ExaminationController';
import { qualificationOf } from './examinationRules';
import { drawContestants } from './runtime/contestants';
import { schoolLook } from './runtime/schoolLook';

/** The picture before the exam: the school, what it asks for, and everybody who wants to go there. */
export class ExaminationWelcomeView extends BaseView<typeof ExaminationWelcomeUI> {
  private school = 0;

  constructor(layer: UILayer) {
    super(layer, ExaminationWelcomeUI);
  }

  override getResources(): ResourceList {
    return [...examinationWelcomeResources, rivalFaces(ownPlayer().getStage())];
  }

  override initUI(): void {
    super.initUI();
    const { boxSchool, btnClose, listHead } = this.ui.MIDDLE_CENTER;
    boxSchool.conditions.dic1.text = GameUtil.getDictionaryByKey(TextId.admissionNeedsScore);
    boxSchool.conditions.dic2.text = GameUtil.getDictionaryByKey(TextId.admissionNeedsRank);
    listHead.render = (cell, contestant) => cell.initNormal(contestant);
    this.whileOpen(btnClose.onTap(() => this.goBack()));
    this.whileOpen(boxSchool.btnStart.onTap(() => this.start()));
  }

  override open(id = 0): void {
    const school = ExaminationController.getInstance().getModel().getSchoolCfgById(id);
    this.school = school?.id ?? 0;
    if (!school) return;
    const { boxSchool, imgSchoolIcon, plate, listHead } = this.ui.MIDDLE_CENTER;
    const { icon, color } = schoolLook[school.type];
    const asked = qualificationOf(school);
    imgSchoolIcon.skin = icon;
    plate.labSchoolName.text = school.school_name;
    plate.labSchoolName.color = color;
    boxSchool.viewStart.initStar(school.star);
    boxSchool.htmlContent.setContent(school.desc);
    boxSchool.conditions.labScore.text = String(asked.score);
    boxSchool.conditions.labRank.text = String(asked.rank);
    listHead.items = drawContestants();
    AudioManager.getInstance().playMusic(SoundName.EXAM);
  }

  private goBack(): void {
    UIManager.getInstance().close(ScreenId.ExaminationWelcome);
    UIManager.getInstance().open(ScreenId.ExaminationIntroduction);
    HomeController.getInstance().playBgMusic();
  }

  private start(): void {
    if (!this.school) {
      GameUtil.flyTipsByKey(TextId.schoolNotFound);
      return;
    }
    const exams = ExaminationController.getInstance();
    exams.getModel().setExaminationArray(this.ui.MIDDLE_CENTER.listHead.items);
    exams.reqBeginTest(this.school);
  }
}
