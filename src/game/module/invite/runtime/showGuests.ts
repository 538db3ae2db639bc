import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import type { Label, List } from '#engine';
import { InviteController } from '../InviteController';
import type { InviteItem } from './InviteItem';

interface Table {
  readonly labTips: Label;
  readonly listInvite: List<Tables['invite_task'], InviteItem>;
}

const TIPS: readonly TextId[] = [TextId.inviteFriendsDaily, TextId.oneInvitationADayCounts];

/** Fills the places and brings the first reward that waits into view. */
export function showGuests({ labTips, listInvite }: Table): void {
  labTips.text = GameUtil.getDictionaryByKey(GameUtil.getRandomElementFromArr(TIPS));
  listInvite.render = (cell, row) => cell.init(row);
  listInvite.items = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.INVITE_TASK) ?? [];
  listInvite.scrollTo(Math.max(0, InviteController.getInstance().getModel().getFirstCanReceiveReward() - 1));
}
