/*
 * Shows one letter in the log's list and decides where its button leads. Filling the cell stores
 * the letter and writes its texts and picture; after that, two events redraw only the cheers and
 * the red mark from the model. The letter's type picks the way: Urge asks for the price and opens
 * the drum, where the cheer is sent, and Detail opens the gifts or a picture.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { NoticeItemUI } from '#ui/skin/notice/NoticeItemUI';
import { NoticeController } from '../NoticeController';

enum NoticeType {
  None = 0,
  Urge = 1,
  Detail = 2,
}

enum DetailType {
  Reward = 1,
  Picture = 2,
  LongPicture = 3,
}

/** One letter of the family's log. */
export class NoticeItem extends NoticeItemUI.Base {
  /**
   * Empty until init; the refreshes then look up id 0.
   */
  private cfg?: Tables['notice'];

  constructor() {
    super();
    listenWhileThere(this, () => this.refreshTimes(), EventName.RefreshNoticeTimes);
    listenWhileThere(this, () => this.refreshRedTips(), EventName.UPDATE_REWARD_GET_INFO);
    // The type is looked up at the tap, so a cell that was filled with another letter does what
    // that letter needs.
    this.btnDo.onTap(() => (this.cfg?.type === NoticeType.Urge ? this.onAddTimes() : this.onShowDetail()));
  }

  private get model() {
    return NoticeController.getInstance().getModel();
  }

  /**
   * Used for both the label and the question before the cheer, so the two agree.
   */
  private get price(): number {
    return HomeController.getInstance().getModel().getPayFlower();
  }

  init(row: Tables['notice']): void {
    this.cfg = row;
    this.labTime.text = row.time;
    this.htmlTitle1.setContent(row.title1);
    this.htmlTitle2.setContent(row.title2);
    this.htmlContent.setContent(row.content);
    this.photo.imgPic.skin = `notice/${row.pic1}`;
    // Where the platform doesn't allow the finger, the letter is treated as None, which hides the
    // button and the cheers.
    this.showButton(PlatformManager.getInstance().getSdk().fingerAllow ? row.type : NoticeType.None);
    this.refreshTimes();
    this.refreshRedTips();
  }

  private showButton(type: NoticeType): void {
    const { imgAd, lblPay, labText, imgDetail } = this.btnDo;
    const isUrge = type === NoticeType.Urge;
    this.btnDo.visible = isUrge || type === NoticeType.Detail;
    this.btnDo.tone = isUrge ? 'rose' : 'honey';
    // The cheers lie outside the button, so hiding the button alone would leave them on screen.
    this.cheers.visible = imgAd.visible = lblPay.visible = labText.visible = isUrge;
    imgDetail.visible = type === NoticeType.Detail;
    lblPay.text = String(this.price);
    labText.text = GameUtil.getDictionaryByKey(TextId.encourage);
  }

  refreshTimes(): void {
    this.cheers.fontNum.value = this.model.getNoticeTimesById(this.cfg?.id ?? 0);
  }

  refreshRedTips(): void {
    const { id = 0, type, pic2_type } = this.cfg ?? {};
    // Only a letter with gifts can have the red mark; a picture never has one.
    const hasReward = type === NoticeType.Detail && pic2_type === DetailType.Reward;
    this.btnDo.redTips.visible = hasReward && !this.model.checkRewardIsGet(id);
  }

  onAddTimes(): void {
    const { cfg } = this;
    // The drum opens only from the callback. No flowers are taken here; that happens when the
    // drum's view sends the cheer.
    if (cfg) GameUtil.showFlowerAlertByPay(this.price, () => UIManager.getInstance().open(ScreenId.Urge, null, cfg.id));
  }

  onShowDetail(): void {
    AudioManager.getInstance().playSound(SoundName.SCALE_BUTTON);
    if (!this.cfg) return;
    const { pic2_type, pic2 } = this.cfg;
    const screens = UIManager.getInstance();
    // The whole row goes along, since the gift view needs its title and rewards. For a picture,
    // type 2 passes true and fits the screen, 3 passes false and scrolls, and 0 opens nothing.
    if (pic2_type === DetailType.Reward) screens.open(ScreenId.NoticeReward, null, this.cfg);
    else if (pic2_type) screens.open(ScreenId.NoticeDetail, null, pic2_type === DetailType.Picture, pic2);
  }
}
