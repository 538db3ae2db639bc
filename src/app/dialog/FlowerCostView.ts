import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil, type Handler } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { ownPlayer } from '#session/ownPlayer';
import { FlowerCostUI } from '#ui/skin/dialog/FlowerCostUI';

/** Asks before flowers are spent. Open it through `GameUtil.showFlowerAlertByKey`. */
export class FlowerCostView extends BaseView<typeof FlowerCostUI> {
  private needFlowerNum = 0;
  private confirmFunction: Handler = null;
  private cancelFunction: Handler = null;
  /** The player wants no more such questions today. The tick stays from one opening to the next. */
  private isDontPrompt = false;

  constructor(layer: UILayer) {
    super(layer, FlowerCostUI);
  }

  override initUI(): void {
    super.initUI();
    const { imgTips, labTips, btnConfirm, btnCancel } = this.ui.MIDDLE_CENTER.boxPanel;
    labTips.text = GameUtil.getDictionaryByKey(TextId.hideFlowerCostToday);
    this.whileOpen(imgTips.onTap(() => this.onBtnTips()));
    this.whileOpen(labTips.onTap(() => this.onBtnTips()));
    this.whileOpen(btnConfirm.onTap(() => this.onBtnConfirm()));
    this.whileOpen(btnCancel.onTap(() => this.onBtnCancel()));
    this.listen(EventName.UpdateFlower, () => this.updateFlower());
  }

  override open(cost: number, html: string, confirm: Handler = null, cancel: Handler = null): void {
    this.needFlowerNum = cost;
    this.confirmFunction = confirm;
    this.cancelFunction = cancel;
    const { htmlCost, htmlContent } = this.ui.MIDDLE_CENTER.boxPanel;
    const texts = StringUtil.getInstance();
    htmlCost.setContent(texts.getStringFormatByKey(TextId.spendFlowers, texts.imgHtml('home/zjm_icon_07.png'), cost));
    htmlContent.setContent(html);
    this.updateFlower();
    this.updateTips();
  }

  override close(): void {
    super.close();
    if (this.isDontPrompt) LocalStorageManager.getInstance().setDataByTime(StorageKey.IS_DONT_PROMPT);
  }

  private get flowers(): number {
    return ownPlayer().getFlower();
  }

  private updateFlower(): void {
    this.ui.MIDDLE_CENTER.boxPanel.counter.fontFlower.value = this.flowers;
  }

  private updateTips(): void {
    this.ui.MIDDLE_CENTER.boxPanel.imgTips.skin = `preLoading/check-${this.isDontPrompt ? 'on' : 'off'}.png`;
  }

  private onBtnTips(): void {
    AudioManager.getInstance().playSound(SoundName.SCALE_BUTTON);
    this.isDontPrompt = !this.isDontPrompt;
    this.updateTips();
  }

  private onBtnConfirm(): void {
    // They may have been spent elsewhere while the question stood.
    if (this.needFlowerNum > this.flowers) GameUtil.showMall();
    else this.confirmFunction?.();
    UIManager.getInstance().close(ScreenId.FlowerCost);
  }

  private onBtnCancel(): void {
    this.cancelFunction?.();
    UIManager.getInstance().close(ScreenId.FlowerCost);
  }
}
