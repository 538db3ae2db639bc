import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { TextId } from '#app/language/TextId';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { CourseSlotInfo } from '#protocol/routes/speHandler';
import { ItemCourseUI } from '#ui/skin/specialty/ItemCourseUI';
import { SpecialtyController } from '../SpecialtyController';
import { isArranged } from '../talentRules';

/** A place of the course table: the talent that is trained then, or a button to choose one. */
export class ItemCourse extends ItemCourseUI.Base {
  private pos = 0;

  constructor() {
    super();
    this.btnAdd.onTap(() => this.add());
    this.boxDetail.btnDelete.onTap(() => this.delete());
  }

  init(course: CourseSlotInfo): void {
    this.pos = course.pos;
    this.imgType.skin = ResourcePath.getImgUrl(`course_time_${course.pos}.png`, 'specialty') ?? '';
    const isFilled = isArranged(course);
    this.boxDetail.visible = isFilled;
    this.btnAdd.visible = !isFilled;
    if (!isFilled) return;

    const { imgIcon, imgName, fontLv, steps, labReward, htmlTime, bar } = this.boxDetail;
    const talents = SpecialtyController.getInstance().getModel();
    const talent = talents.getSpeCfgById(course.sid);
    const level = talents.getCurLevelCfg(course.sid);
    imgIcon.skin = ResourcePath.getImgUrl(talent?.icon ?? '', 'geniusIcon') ?? '';
    imgName.text = talent?.name ?? '';
    steps.level = level?.lv ?? 0;
    fontLv.text = `Lv.${steps.level}`;
    bar.init(course.sid);
    const texts = StringUtil.getInstance();
    labReward.text = texts.getStringFormatByKey(TextId.experienceReward, level?.train_exp ?? 0);
    htmlTime.html =
      TimeFormatter.getInstance().getFormatBySecond(level?.train_time ?? 0, 5) +
      texts.getRedHtml(texts.getStringFormatByKey(TextId.friendsSaveSeconds, course.f_add));
  }

  /** Shows where to tap. */
  showEffect(): void {
    this.ani1.play();
  }

  private add(): void {
    SpecialtyController.getInstance().getModel().setCurPos(this.pos);
    UIManager.getInstance().open(ScreenId.SpecialtySelectCourse);
  }

  private delete(): void {
    GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.deleteCourse, () =>
      SpecialtyController.getInstance().delSpeLearn(this.pos),
    );
  }
}
