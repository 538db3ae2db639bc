import type { Tables } from '#content/table';
import { FriendPetItemUI } from '#ui/skin/friend/FriendPetItemUI';
import { FriendController } from '../FriendController';

/** One thing that can be played with a friend's cat. */
export class FriendPetItem extends FriendPetItemUI.Base {
  private id = 0;

  constructor() {
    super();
    this.btnUse.onTap(() => FriendController.getInstance().playWithCat(this.id));
  }

  show({ id, img_inter, inter_name }: Tables['cat_inter']): void {
    this.id = id;
    this.imgIcon.skin = `petIcon/${img_inter}.png`;
    this.btnUse.text = inter_name;
  }
}
