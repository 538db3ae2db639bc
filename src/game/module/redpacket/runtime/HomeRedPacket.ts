/*
 * Leads from the home screen to the exchange of red packets and shows the model's total. The
 * constructor draws the count once, and UPDATE_REDPACK_DATA draws it again after that.
 */
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { HomeRedPacketUI } from '#ui/skin/home/shopButtons';
import { RedPacketController } from '../RedPacketController';

/** The way to the red packets, with how many wait. */
export class HomeRedPacket extends HomeRedPacketUI.Base {
  constructor() {
    super();
    // Read once, at creation: a later change of haveRedPacket would not show or hide the button.
    this.visible = PlatformManager.getInstance().getSdk().haveRedPacket;
    this.btn.onTap(() => UIManager.getInstance().open(ScreenId.RedPacketExchange));
    listenWhileThere(this, () => this.showCount(), EventName.UPDATE_REDPACK_DATA);
    // The event tells only of later changes, so the first count is drawn here.
    this.showCount();
  }

  private showCount(): void {
    const count = RedPacketController.getInstance().getModel().getRedPacketTotalNum();
    this.labValue.text = StringUtil.getInstance().getStringFormatByKey(TextId.countOfEnvelopes, count);
  }
}
