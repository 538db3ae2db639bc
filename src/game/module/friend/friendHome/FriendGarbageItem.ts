import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { GarbageItem } from '#game/module/trash/GarbageItem';
import { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import { FriendController } from '../FriendController';

/** What lies about at a friend's. Sweeping there is a kindness between guests: it brings nothing. */
export class FriendGarbageItem extends GarbageItem {
  private get friends() {
    return FriendController.getInstance().getModel();
  }

  override sweep(): void {
    const wait = this.friends.getAcCanDoByType(FriendCooldownType.Clean);
    if (wait > 0) GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.sweepAgainInSeconds, wait));
    else super.sweep();
  }

  protected override tell(): void {
    this.friends.setActTimeByType(FriendCooldownType.Clean);
  }
}
