import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { configValue } from '#app/config/configValue';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { HomeController } from '#game/module/home/HomeController';
import { showBanner } from '#platform/showBanner';
import { PaidWith } from '#protocol/enums/PaidWith';
import { ownPlayer } from '#session/ownPlayer';
import { FINDS, TrashCollectUI } from '#ui/skin/room/TrashCollectUI';
import { TrashController } from './TrashController';
import { MOST_FINDS } from './trashRules';

/** Minutes and seconds. */
const TIME_FORM = 3;

/** The trash can from near: starts the automatic cleaning and holds what turned up while sweeping. */
export class TrashCollectView extends BaseView<typeof TrashCollectUI> {
  constructor(layer: UILayer) {
    super(layer, TrashCollectUI);
  }

  override initUI(): void {
    super.initUI();
    const { panel, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(this.ui.bgMask, btnClose);
    this.whileOpen(panel.btnAuto.onTap(() => this.startCleaning()));
    this.whileOpen(panel.boxFinds.btnTake.onTap(() => this.takeFinds()));
    this.listen(EventName.RefreshAutoTrashState, () => this.showCleaning());
    this.listen(EventName.RefreshTrashItem, () => this.showFinds());
  }

  override open(): void {
    this.whileOpen(showBanner());
    const { htmlOffer, btnAuto, boxFinds } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    const text = StringUtil.getInstance();
    const minutes = HomeController.getInstance().getModel().getAutoCleanTimeCfg();
    htmlOffer.html = text.getStringFormatByKey(TextId.sweeperOffer, text.getRedHtml(minutes));
    btnAuto.text = text.getStringFormatByKey(TextId.confirmForFlowers, cleaningPrice());
    boxFinds.txtTitle.text = GameUtil.getDictionaryByKey(TextId.foundWhileSweeping);
    boxFinds.txtEmpty.text = GameUtil.getDictionaryByKey(TextId.nothingFoundYet);
    boxFinds.htmlTips.html = text.getStringFormatByKey(
      TextId.findsAreLimited,
      text.getRedHtml(MOST_FINDS),
      text.imgHtml('decoration/xx_btn_02.png', 26),
    );
    boxFinds.btnTake.text = text.getStringFormatByKey(TextId.takeForFlowers, findsPrice());
    this.showCleaning();
    this.showFinds();
  }

  private showCleaning(): void {
    const { htmlOffer, btnAuto, lblState, lblTime } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    const isCleaning = HomeController.getInstance().getModel().getIsInAutoClean();
    htmlOffer.visible = btnAuto.visible = !isCleaning;
    lblState.visible = lblTime.visible = isCleaning;
    lblState.stopEffect();
    lblTime.stopEffect();
    if (!isCleaning) return;
    lblState.showEffect(GameUtil.getDictionaryByKey(TextId.sweeperIsRunning));
    lblTime.showEffect('', ownPlayer().getAutoCleanTime(), TIME_FORM);
  }

  private showFinds(): void {
    const { panel } = this.ui.MIDDLE_CENTER.boxPanel;
    const { listFinds, htmlTips, btnTake, txtEmpty } = panel.boxFinds;
    const finds = TrashController.getInstance().getModel().getTrashItemData();
    const hasFinds = finds.length > 0;
    const size = hasFinds ? FINDS.full : FINDS.empty;
    panel.height = size.panel;
    panel.boxFinds.height = size.well;
    listFinds.items = finds;
    listFinds.visible = htmlTips.visible = btnTake.visible = hasFinds;
    txtEmpty.visible = !hasFinds;
  }

  private startCleaning(): void {
    GameUtil.showFlowerAlertByKey(cleaningPrice(), TextId.switchSweeperOn, () => {
      HomeController.getInstance().beginAutoGarbage(PaidWith.Flowers);
      UIManager.getInstance().close(ScreenId.TrashCollect);
    });
  }

  private takeFinds(): void {
    GameUtil.showFlowerAlertByKey(findsPrice(), TextId.takeAllFinds, () =>
      TrashController.getInstance().reqGetReward(PaidWith.Flowers),
    );
  }
}

const cleaningPrice = (): number => configValue(97, 'data2');
const findsPrice = (): number => configValue(98, 'data2');
