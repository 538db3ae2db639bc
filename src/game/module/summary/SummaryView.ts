import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { childNameOf } from '#game/uicustom/childName';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { UserInfo } from '#session/UserInfo';
import { SummaryUI } from '#ui/skin/summary/SummaryUI';
import { SummaryController } from './SummaryController';
import { badgeOf, SummaryCategory, type SummaryRecord } from './summaryRules';
import { newStageOf, sentenceOf, yearOf } from './yearSentences';

/** What the child is old enough for after a birthday, by his new age. */
const AGE_NOTICE: Readonly<Record<number, TextId>> = {
  1: TextId.unlockedAtAgeOne,
  2: TextId.unlockedAtAgeTwo,
  4: TextId.unlockedAtAgeFour,
  13: TextId.unlockedAtAgeThirteen,
};
const FIRST_YEAR = 0;
const NAME_GAP = 6;
const PAGE_CENTRE = -32;
/** So much of the page lies outside the screen, so that it has no left edge. */
const PAGE_OUTSIDE = 60;

/** Looks back on a finished year. On a birthday its cross is what lets the child grow on. */
export class SummaryView extends BaseView<typeof SummaryUI> {
  private curAge = 0;
  private readonly minAge = FIRST_YEAR;
  private maxAge = 0;

  constructor(layer: UILayer) {
    super(layer, SummaryUI);
    this.setResources(['summary.json', 'summary/znzj_frame_00.png']);
  }

  private get page() {
    return this.ui.MIDDLE_CENTER;
  }

  private get years() {
    return SummaryController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { imgBg, btnLeft, btnRight, btnPhoto } = this.page;
    const { bgPoint } = this.ui.MIDDLE_RIGHT;
    btnPhoto.text = GameUtil.getDictionaryByKey(TextId.shareLifeStory);
    fitToScreen(imgBg, (width) => {
      imgBg.x = -width / 2 - PAGE_OUTSIDE;
      imgBg.resize(PAGE_OUTSIDE + width + bgPoint.x, imgBg.height);
    });
    this.whileOpen(bgPoint.btnClose.onTap(() => SummaryController.getInstance().reqAgeUp()));
    this.whileOpen(btnLeft.onTap(() => this.turnTo(this.curAge - 1)));
    this.whileOpen(btnRight.onTap(() => this.turnTo(this.curAge + 1)));
    this.whileOpen(btnPhoto.onTap(() => this.onPhoto()));
  }

  override open(): void {
    this.years.updateSummaryRed(false);
    this.maxAge = ownPlayer().getAge() - 1;
    this.curAge = this.maxAge;
    this.updateInfo();
  }

  private turnTo(age: number): void {
    this.curAge = Math.min(this.maxAge, Math.max(this.minAge, age));
    this.updateInfo();
  }

  updateInfo(): void {
    const year = this.years.getSummaryDataByAge(this.curAge);
    const { fontAge, unit } = this.page.boxAge;
    fontAge.value = this.curAge;
    const middle = (fontAge.width - unit.textWidth) / 2;
    fontAge.x = middle - NAME_GAP;
    unit.x = middle + NAME_GAP;
    this.page.btnLeft.visible = this.curAge > this.minAge;
    this.page.btnRight.visible = this.curAge < this.maxAge;
    this.page.imgHead.skin = year ? this.headOf(year) : '';
    this.page.imgEva.skin = year ? badgeOf(year.index, newStageOf(year.age) !== undefined) : '';
    this.showName();
    this.showSentences(year);
    this.showNotice();
    this.page.listFriend.items = [1, 2, 3].map((place) => ({
      name: year?.[`name${place as 1}`] ?? '',
      face: year?.[`face${place as 1}`] ?? '',
    }));
    if (!year) GameUtil.flyTipsByKey(TextId.noDataYet);
  }

  /** The head of the title that the child had earned by then. */
  private headOf({ age, de, zhi, ti, mei, lao }: SummaryRecord): string {
    const child = new UserInfo();
    child.writeData({
      stage: yearOf(age)?.stage_id ?? 1,
      morality: de,
      wisdom: zhi,
      physical: ti,
      taste: mei,
      labour: lao,
    });
    const title = UpgradeController.getInstance().getModel().getCurEvaluationInfoByAttr(child);
    return (title && ResourcePath.getImgUrl(title.icon, 'head/')) || '';
  }

  private showName(): void {
    const { labName, imgName } = this.page.boxName;
    const { name, isParents } = childNameOf(ownPlayer());
    labName.text = name;
    imgName.visible = isParents;
    imgName.x = labName.textWidth + NAME_GAP;
  }

  private showSentences(year: SummaryRecord | null): void {
    const { htmlSummary, htmlLock, htmlSocial } = this.page;
    const lines = [
      [htmlSummary, SummaryCategory.Growth],
      [htmlLock, SummaryCategory.Unlock],
      [htmlSocial, SummaryCategory.Social],
    ] as const;
    for (const [line, category] of lines)
      line.setContent(year ? sentenceOf(year, category) : GameUtil.getDictionaryByKey(TextId.noDataYet));
  }

  private showNotice(): void {
    const { htmlNotice } = this.page;
    const notice = AGE_NOTICE[this.curAge + 1];
    htmlNotice.setContent(notice ? GameUtil.getDictionaryByKey(notice) : '');
    htmlNotice.x = PAGE_CENTRE - htmlNotice.contentWidth / 2;
  }

  private onPhoto(): void {
    const { screenWidth, screenHeight } = ScreenAdapter.ins;
    EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
  }
}
