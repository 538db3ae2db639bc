import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { FriendEntry } from '#game/module/friend/FriendModel';
import { ItemFriendSelectUI } from '#ui/skin/specialty/ItemFriendSelectUI';
import { SpecialtyController } from '../SpecialtyController';
import { helpOf } from '../talentRules';

/** A friend who could come along, and the time that he saves. */
export class ItemFriendSelect extends ItemFriendSelectUI.Base {
  init({ friend_id, user }: FriendEntry, isChosen: boolean): void {
    if (!user) return;
    const stage = user.getStage();
    const texts = StringUtil.getInstance();
    const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ROOM_TYPE, stage);
    this.headIcon.setIcon(user.getFace());
    this.labName.text = texts.getNewName(user.getName());
    this.labStage.text = texts.getStringFormatByKey(TextId.stageWithName, row?.stage_name ?? '');
    this.labTime.text = texts.getStringFormatByKey(TextId.savesSeconds, helpOf(stage));
    this.imgSelect.skin = `preLoading/check-${isChosen ? 'on' : 'off'}.png`;
    const isBusy = SpecialtyController.getInstance().getModel().checkFriendIdIsSelected(friend_id);
    this.selectIcon.visible = isBusy;
    this.imgSelect.visible = !isBusy;
  }
}
