import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { type Box, clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { childNameOf } from '#game/uicustom/childName';
import { ownPlayer } from '#session/ownPlayer';
import { tones } from '#ui/kit';
import { ExaminationResultUI, examinationResultResources } from '#ui/skin/examination/ExaminationResultUI';
import { ExaminationController } from './ExaminationController';
import { passesExam, qualificationOf } from './examinationRules';
import { ownHead } from './runtime/contestants';
import { examinersOf } from './runtime/schoolLook';

const SUSPENSE_MS = 600;
/** So long the marks count up, and so long after they have begun the stamp touches the paper. */
const COUNT_MS = 1000;
const STAMP_MS = 2080;
const UNIT_GAP = 4;
const RANK_X = { besideMedal: 22, alone: 10 };
const DAY_GAP = 12;

/** The marked paper: how many marks, which place, and whether the school takes him. */
export class ExaminationResultView extends BaseView<typeof ExaminationResultUI> {
  private isPassed = false;

  constructor(layer: UILayer) {
    super(layer, ExaminationResultUI);
  }

  override getResources(): ResourceList {
    return [...examinationResultResources, ...examinersOf(this.exams.getModel().getCurSchoolCfg())];
  }

  private get exams() {
    return ExaminationController.getInstance();
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.ani1.onEnd(() => this.letGo()));
    this.whileOpen(this.ui.MIDDLE_CENTER.btnRestart.onTap(() => this.goOn(() => this.restart())));
  }

  override open(): void {
    const exams = this.exams.getModel();
    const school = exams.getCurSchoolCfg();
    const { rank, score } = exams.getExaResult();
    this.isPassed = school !== null && passesExam(school, score, rank);
    if (this.isPassed) this.exams.reqEndTest();
    this.showChild();

    const { boxPaper, imgTeacher, light } = this.ui.MIDDLE_CENTER;
    const teacher = this.isPassed ? school?.teacher_correct : school?.teacher_normal;
    imgTeacher.skin = (teacher && ResourcePath.getImgUrl(teacher, 'npc/')) ?? '';
    light.visible = this.isPassed;
    const { medal, labRank } = boxPaper.boxRank;
    medal.visible = this.isPassed;
    labRank.x = this.isPassed ? RANK_X.besideMedal : RANK_X.alone;
    labRank.text = StringUtil.getInstance().getStringFormat(tr('第{0}名'), rank);
    boxPaper.imgResult.skin = `examinationResult/zskh_img_0${this.isPassed ? 2 : 1}.png`;
    const { labResult } = boxPaper.imgResult;
    labResult.text = this.isPassed ? tr('录取') : tr('差一点');
    labResult.color = this.isPassed ? tones.coral.lip : tones.sky.lip;
    labResult.size = this.isPassed ? 48 : 34;
    if (school) {
      boxPaper.htmlAsked.html = askedOf(school, score, rank);
      const event = this.isPassed ? 'school_victor' : 'school_fail';
      EventCenter.event(EventName.TRACK, [event, school.id, school.school_name, school.target]);
    }
    AudioManager.getInstance().prepare([SoundName.COUNT, SoundName.STAMP]);
    clock.after(SUSPENSE_MS, this.showMarks, this);
  }

  private showChild(): void {
    const user = ownPlayer();
    const { imgHead, labName, labYear, year, labDay, day } = this.ui.MIDDLE_CENTER.boxPaper.person;
    const { name, isParents } = childNameOf(user);
    imgHead.skin = ownHead();
    labName.text = isParents ? StringUtil.getInstance().getStringFormatByKey(TextId.childOfParent, name) : name;
    labYear.value = user.getAge();
    labDay.value = user.getDay();
    year.x = labYear.x + labYear.textWidth + UNIT_GAP;
    labDay.x = year.x + year.textWidth + DAY_GAP;
    day.x = labDay.x + labDay.textWidth + UNIT_GAP;
  }

  private readonly showMarks = (): void => {
    this.ui.ani1.play();
    AudioManager.getInstance().playSound(SoundName.COUNT);
    GameUtil.roleNumFontClip(
      this.ui.MIDDLE_CENTER.boxPaper.fontScore,
      this.exams.getModel().getExaResult().score,
      0,
      COUNT_MS,
    );
    clock.after(STAMP_MS, this.stamp, this);
  };

  /** The paper feels it. */
  private readonly stamp = (): void => {
    AudioManager.getInstance().playSound(SoundName.STAMP);
    void clock.tween<Box>(this.ui.MIDDLE_CENTER.boxPaper, { y: 6 }, { ms: 40, times: 4, yoyo: true, add: true });
  };

  private letGo(): void {
    const { btnRestart, imgContinue, cheer } = this.ui.MIDDLE_CENTER;
    imgContinue.visible = true;
    btnRestart.visible = !this.isPassed;
    if (this.isPassed) cheer.play();
    this.whileOpen(this.ui.bgMask.onTap(() => this.goOn(() => this.leave())));
  }

  /** While the paper fades away, another tap on it means nothing. */
  private goOn(way: () => void): void {
    if (UIManager.getInstance().isShow(ScreenId.ExaminationResult)) way();
  }

  private restart(): void {
    this.exams.reqBeginTest(this.exams.getModel().getCurExaminationSchool());
  }

  private leave(): void {
    if (this.isPassed) this.exams.leaveSchool();
    else UIManager.getInstance().close(ScreenId.ExaminationResult);
  }

  /** `showsHome` is false when the next exam follows. */
  override close(showsHome = true): void {
    if (!showsHome) return;
    EventCenter.event(EventName.HomeUIShow);
    HomeController.getInstance().playBgMusic();
  }
}

/** What the school asks for: one sees at once what was enough and what wasn't. */
function askedOf(school: Tables['school_type'], score: number, rank: number): string {
  const texts = StringUtil.getInstance();
  const asked = qualificationOf(school);
  const mark = (isMet: boolean, text: string) => (isMet ? texts.getGreenHtml(text) : texts.getRedHtml(text));
  const marks = mark(score >= asked.score, texts.getStringFormat(tr('{0}分以上'), asked.score));
  const place = mark(rank <= asked.rank, texts.getStringFormat(tr('前{0}名'), asked.rank));
  return `${tr('录取要求：')}${marks}&nbsp;&nbsp;${place}`;
}
