import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatType, TimeFormatter } from '#app/common/TimeFormatter';
import type { BoardMessage } from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';
import { FriendMessageItemUI } from '#ui/skin/friend/FriendMessageItemUI';
import { FriendController } from '../FriendController';

const WIDEST = 80;

/** A note on the board, the player's own on the right. */
export class FriendMessageItem extends FriendMessageItemUI.Base {
  initInfo({ uid, time, message }: BoardMessage): void {
    const own = ownPlayer();
    const isOwn = uid === own.getCharacterId();
    const writer = isOwn ? own : FriendController.getInstance().getModel().getCurControlFriend()?.user;
    this.ani1.stop(Number(isOwn));
    const { viewHead, labName, labTime, htmlContent } = isOwn ? this.own : this.friend;
    const strings = StringUtil.getInstance();
    viewHead.setIcon(writer?.getFace());
    labName.text = strings.getNewName(writer?.getName() ?? '');
    labTime.text = TimeFormatter.getInstance().getFormatBySecond(time, TimeFormatType.Y_M_D_H_M_S);
    htmlContent.text = strings.getNewName(message, WIDEST);
  }
}
