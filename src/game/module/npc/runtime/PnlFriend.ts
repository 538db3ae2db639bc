import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { ownPlayer } from '#session/ownPlayer';
import { PnlFriendUI } from '#ui/skin/npc/PnlFriendUI';
import { NpcController } from '../NpcController';
import { getPartnerIcon } from './partnerPictures';

/** He and the three who like him best. */
export class PnlFriend extends PnlFriendUI.Base {
  constructor() {
    super();
    const title = UpgradeController.getInstance().getModel().getCurEvaluationInfo();
    this.pUser.setIcon(title && ResourcePath.getImgUrl(title.icon, 'head/'));
    this.labName.text = StringUtil.getInstance().getNewName(ownPlayer().getName());
    this.updateFriendInfo();
    listenWhileThere(this, () => this.updateFriendInfo(), EventName.NPC_UPDATE_FRIEND);
    this.btnMore.onTap(() => UIManager.getInstance().open(ScreenId.NpcPartner));
  }

  updateFriendInfo(): void {
    const model = NpcController.getInstance().getModel();
    const closest = model.getPartners();
    for (const [index, place] of [this.box1, this.box2, this.box3].entries()) {
      const friend = closest[index];
      const row = friend && model.getNpcById(friend.npc_id);
      place.visible = Boolean(row);
      if (!friend || !row) continue;
      place.head.skin = getPartnerIcon(row.icon);
      place.fontVal.value = friend.num;
    }
  }
}
