import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { IllustrationTab } from '#protocol/enums/IllustrationTab';
import { OutUI, outResources } from '#ui/skin/out/OutUI';
import { OutController } from './OutController';
import { hasItems } from './runtime/OutTimeItem';
import { showChild } from './runtime/showChild';

const CELL = 164;
const GAP = 12;
/** An hour is always possible. */
const FALLBACK = 60;

/** Sends the child out, and shows when it will be back. */
export class OutView extends BaseView<typeof OutUI> {
  /** Nobody shall close the invitation by a tap beside it. */
  private canLeaveByMask = false;

  constructor(layer: UILayer) {
    super(layer, OutUI);
    this.setResources(outResources);
  }

  private get pages() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get outing() {
    return OutController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { spContent, spList } = this.pages;
    const screens = UIManager.getInstance();
    const close = () => screens.close(ScreenId.Out);
    spList.dic1.text = GameUtil.getDictionaryByKey(TextId.chooseOutingLength);
    spList.btnPhoto.text = GameUtil.getDictionaryByKey(TextId.outingAlbum);
    spList.listTime.render = (cell, minutes) => cell.init(minutes);
    this.layFoot();
    this.whileOpen(this.ui.bgMask.onTap(() => this.canLeaveByMask && close()));
    this.closeBy(spContent.btnCancel, spList.btnClose);
    this.whileOpen(spContent.btnConfirm.onTap(() => this.showLengths()));
    this.whileOpen(spList.btnPhoto.onTap(() => screens.open(ScreenId.Illustration, null, IllustrationTab.OutStory)));
    this.whileOpen(
      spList.btnBag.onTap(() => {
        screens.open(ScreenId.OutBag);
        spList.btnBag.redTips.visible = false;
      }),
    );
    this.listen(EventName.OutStateChange, () => {
      // On its way out it stays as it is.
      if (screens.isShow(ScreenId.Out)) this.open();
    });
    PlatformManager.getInstance().getSdk().showInterstitialAd();
  }

  /** Album and bag, side by side; without a bag the album stands in the middle. */
  private layFoot(): void {
    const { spList } = this.pages;
    const { btnPhoto, btnBag } = spList;
    btnBag.visible = hasItems();
    if (!btnBag.visible) btnPhoto.x = (spList.width - btnPhoto.width) / 2;
  }

  override open(withFinger = false): void {
    const { spContent, spList, spRecommend } = this.pages;
    const isOut = this.outing.getIsInOut() > 0;
    this.ui.ani2.stop(0);
    spContent.visible = !isOut;
    spList.visible = false;
    spRecommend.visible = isOut;
    this.canLeaveByMask = isOut;
    if (isOut) {
      spRecommend.show(withFinger);
      return;
    }
    showChild(spContent.scenery.view.imgRole, spContent.scenery.view.height - 30);
    this.showTimes();
    PlatformManager.getInstance().getSdk().showBanner();
  }

  private showTimes(): void {
    const { listTime, finger } = this.pages.spList;
    const offered = this.outing.getThreeRandomTime();
    const times = offered.length > 0 ? offered : [FALLBACK];
    const width = times.length * (CELL + GAP) - GAP;
    listTime.place({ x: (this.pages.spList.width - width) / 2, w: width });
    listTime.items = times;
    // The last one, so that the hand covers no other.
    finger.x = listTime.x + width - 20;
  }

  private showLengths(): void {
    this.ui.ani2.play();
    this.canLeaveByMask = true;
    PlatformManager.getInstance().getSdk().hideBanner();
  }

  override close(): void {
    PlatformManager.getInstance().getSdk().hideBanner();
    EventCenter.event(EventName.HomeUIShow);
  }
}
