import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { type ResourceList, shopPictures } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { ownPlayer } from '#session/ownPlayer';
import { DecorationUI } from '#ui/skin/decoration/DecorationUI';
import { DecorationController } from './DecorationController';

const SLIDE_MS = 400;

/** Furniture, study items and gifts for the child's room. */
export class DecorationView extends BaseView<typeof DecorationUI> {
  /** The pages that were looked at since the screen was opened. Only these are filled. */
  private readonly filled = new Set<DecorationPage>();
  /** The piece of furniture that the player is led to. */
  private wanted = 0;

  constructor(layer: UILayer) {
    super(layer, DecorationUI);
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.spAni;
  }

  override getResources(): ResourceList {
    return shopPictures(ownPlayer().getStage());
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.bgMask.onTap(() => this.leave()));
    this.whileOpen(this.parts.btnClose.onTap(() => this.leave()));
    this.whileOpen(this.parts.tabMain.onSelect((page) => this.onSelectTab(page)));
    this.listen(EventName.RoomRed, () => this.showRedDots());
    PlatformManager.getInstance().getSdk().hideBanner();
    EventCenter.event(EventName.HomeUIHide);
  }

  /** With a build, a finger points at its button on the bedroom page. */
  override open(buildId = 0): void {
    this.showRedDots();
    this.filled.clear();
    this.wanted = buildId;
    // The gifts may have been on the shelf when the screen was last open, in another life.
    const isGiftMissing = this.model.getPageIndex() === DecorationPage.Gift && !this.model.checkGiftIsOpen();
    this.showPage(isGiftMissing ? DecorationPage.Bedroom : this.model.getPageIndex());
  }

  override close(): void {
    this.model.setPageIndex(this.parts.vsMain.selected);
    EventCenter.event(EventName.HomeUIShow);
  }

  /** The lists go down to the lower edge of the screen. */
  override onResize(): void {
    super.onResize();
    if (!this.view) return;
    const { vsMain } = this.parts;
    const height = ScreenAdapter.ins.uiScreenHeight / 2 - vsMain.y;
    for (const { listData } of [vsMain.item0, vsMain.item1, vsMain.item2]) listData.resize(listData.width, height);
  }

  private leave(): void {
    const { spAni } = this.ui.MIDDLE_CENTER;
    UIManager.getInstance().close(ScreenId.Decoration);
    const x = -ScreenAdapter.ins.uiScreenWidth / 2;
    void clock.tween(spAni, { x }, { ms: SLIDE_MS, ease: ease.backIn() });
  }

  private onSelectTab(page: DecorationPage): void {
    if (page === DecorationPage.Gift && !this.model.checkGiftIsOpen()) {
      const texts = StringUtil.getInstance();
      GameUtil.flyTips(
        texts.getStringFormatByKey(TextId.giftsOpenAfterDays, texts.getRedHtml(this.model.getGiftOpenDay())),
      );
    } else {
      this.showPage(page);
    }
    this.parts.tabMain.selected = this.parts.vsMain.selected;
  }

  private showPage(page: DecorationPage): void {
    const { tabMain, vsMain } = this.parts;
    tabMain.selected = page;
    vsMain.selected = page;
    if (this.filled.has(page)) return;
    this.filled.add(page);
    if (page === DecorationPage.Bedroom) vsMain.item0.init(this.wanted);
    else if (page === DecorationPage.Study) vsMain.item1.init();
    else vsMain.item2.init();
  }

  private showRedDots(): void {
    const { roomRed, studyRed, giftRed } = this.parts;
    roomRed.visible = this.model.getRoomRed();
    studyRed.visible = this.model.getStudyRed();
    giftRed.visible = this.model.getGiftRed() && this.model.checkGiftIsOpen();
  }
}
