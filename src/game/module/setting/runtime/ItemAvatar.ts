import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ItemAvatarUI } from '#ui/skin/setting/ItemAvatarUI';
import { AvatarReplaceHandler } from '../AvatarReplaceHandler';

/** One head to choose. */
export class ItemAvatar extends ItemAvatarUI.Base {
  private nPos = 0;

  constructor() {
    super();
    this.onTap(() => {
      const before = AvatarReplaceHandler.getInstance().getSelPos() - 1;
      EventCenter.event(EventName.UPDATE_REPLACE_AVATAR, [before, this.nPos]);
    });
  }

  show(sAvatar: string, nPos: number): void {
    this.nPos = nPos;
    const heads = AvatarReplaceHandler.getInstance();
    this.imgAvatr.skin = sAvatar;
    this.spFlag.visible = this.imgUse.visible = heads.getCurPos() === nPos + 1;
    this.imgSelect.visible = heads.getSelPos() === nPos + 1;
  }
}
