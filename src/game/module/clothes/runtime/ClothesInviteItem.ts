import { ClothesInviteItemUI } from '#ui/skin/clothes/ClothesInviteItemUI';

export class ClothesInviteItem extends ClothesInviteItemUI.Base {
  /** `face` is the friend's picture, empty for one without; nothing while the place is free. */
  show(face: string | undefined): void {
    const isFree = face === undefined;
    this.imgBg.skin = isFree ? 'clothes/yqhy_frame_00.png' : 'common/pk_frame_033.png';
    this.imgIcon.skin = isFree ? '' : face || 'npc/mom_smile.jpg';
  }
}
