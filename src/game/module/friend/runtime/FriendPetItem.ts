import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import { FriendPetItemUI } from '#ui/skin/friend/FriendPetItemUI';
import { FriendController } from '../FriendController';

/** Plays one thing with a friend's cat, if it has rested from the last one. */
export class FriendPetItem extends FriendPetItemUI.Base {
  private id = 0;

  constructor() {
    super();
    this.btnUse.onTap(() => this.play());
  }

  show({ id, img_inter, inter_name }: Tables['cat_inter']): void {
    this.id = id;
    this.imgIcon.skin = `petIcon/${img_inter}.png`;
    this.btnUse.text = inter_name;
  }

  private play(): void {
    const model = FriendController.getInstance().getModel();
    const wait = model.getAcCanDoByType(FriendCooldownType.PlayPet);
    if (wait > 0) {
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.catRestsForSeconds, wait));
      return;
    }
    EventCenter.event(EventName.PET_UPDATE_ACTION, this.id);
    model.setActTimeByType(FriendCooldownType.PlayPet);
  }
}
