import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { baseOf } from '#engine';
import { readPoint } from '#game/module/home/room/roomRules';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { ATTRIBUTES } from '#protocol/attributeNames';
import { AttrType } from '#protocol/enums/AttrType';
import { ownPlayer } from '#session/ownPlayer';
import { DailyCramUI } from '#ui/skin/cram/DailyCramUI';
import { CramController } from '../CramController';

/** The page is as high as what it shows. */
const COURSES_HEIGHT = 893;
const CLASS_HEIGHT = 680;
/** It is broader than the other pages. */
const LEFT = -55;

/** The cram school's page of the daily screen: today's courses, or a look through the door of the running class. */
export class DailyCramPanel extends baseOf(() => DailyCramUI) {
  private chosen = AttrType.None;

  constructor() {
    super();
    this.x = LEFT;
    listenWhileThere(this, () => this.box1.visible && this.listCourses(), EventName.UpdateToday);
  }

  private get school() {
    return CramController.getInstance().getModel();
  }

  init(): void {
    const isInClass = this.school.getIsInCram();
    this.box1.visible = !isInClass;
    this.box2.visible = isInClass;
    const height = isInClass ? CLASS_HEIGHT : COURSES_HEIGHT;
    this.imgbg.resize(this.imgbg.width, height);
    this.hitRect.resize(this.hitRect.width, height);
    if (isInClass) this.showClass();
    else this.showCourses();
  }

  private showCourses(): void {
    const { imgHead, tips, listAttr, listTab, listCram } = this.box1;
    tips.text = GameUtil.getDictionaryByKey(TextId.lazinessIsRegretted);
    const title = UpgradeController.getInstance().getModel().getCurEvaluationInfo();
    imgHead.skin = (title && ResourcePath.getImgUrl(title.icon, 'head/')) ?? '';
    listAttr.render = (cell, type) => {
      cell.init(type, 0);
      cell.fontLv.value = GameUtil.convertNum(Math.max(0, this.school.getCanCramAttrNumByType(type)));
    };
    listAttr.items = ATTRIBUTES;
    listCram.render = (cell, course) => cell.init(course);
    listTab.render = (cell, type) => {
      cell.imgType.skin = ResourcePath.getImgUrl(`icon_${type}.png`, 'cram') ?? '';
      cell.btn.chosen = type === this.chosen;
    };
    listTab.onItemTap((type) => this.choose(type));
    listTab.items = [AttrType.None, ...ATTRIBUTES];
    this.choose(AttrType.None);
  }

  private choose(type: AttrType): void {
    this.chosen = type;
    this.box1.listTab.refresh();
    this.listCourses();
    this.box1.listCram.scroll = 0;
  }

  /** Those of today. */
  private listCourses(): void {
    this.box1.listCram.items = this.school.getCramCfgSortByType(this.chosen);
  }

  private showClass(): void {
    const { bgImg, roleImg, labTxt, btnReturn } = this.box2;
    const isAsleep = this.school.getIsInSleep();
    labTxt.text = GameUtil.getDictionaryByKey(isAsleep ? TextId.heSleepsInClass : TextId.heWorksHardInClass);
    btnReturn.onTap(() => this.returnToClass());
    const row = this.school.getCurStageMotionCfg();
    if (!row) return;
    const stage = ownPlayer().getStage();
    bgImg.skin = ResourcePath.getImgUrl(row.scene_pic, 'cram') ?? '';
    roleImg.skin =
      ResourcePath.getImgUrl(isAsleep ? row.sleep_pic : row.read_pic, `school_action/stage_${stage}/`) ?? '';
    roleImg.place(readPoint(row.pic_coordinate));
  }

  private returnToClass(): void {
    if (this.school.getIsInCram()) {
      CramController.getInstance().getDirector().returnCramSchool();
      return;
    }
    GameUtil.flyTipsByKey(TextId.teacherHasFinished);
    UIManager.getInstance().close(ScreenId.Daily);
  }
}
