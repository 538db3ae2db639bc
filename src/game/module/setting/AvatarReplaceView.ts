/*
 * Lists the heads the player can have and sends the chosen one to the server with his name and
 * sex. The choice itself lives in AvatarReplaceHandler: UPDATE_REPLACE_AVATAR writes it there, and
 * the use button reads it back.
 */
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { HomeController } from '#game/module/home/HomeController';
import { UserController } from '#session/UserController';
import { AvatarReplaceUI } from '#ui/skin/setting/AvatarReplaceUI';
import { AvatarReplaceHandler } from './AvatarReplaceHandler';

/** The player chooses a head. */
export class AvatarReplaceView extends BaseView<typeof AvatarReplaceUI> {
  constructor(layer: UILayer) {
    super(layer, AvatarReplaceUI);
    this.setResources(['swfhead.json']);
  }

  private get heads() {
    return AvatarReplaceHandler.getInstance();
  }

  private get list() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel.lstAvatr;
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, boxPanel } = this.ui.MIDDLE_CENTER;
    this.closeBy(btnClose);
    this.whileOpen(boxPanel.panel.btnUse.onTap(() => this.use()));
    this.listen(EventName.UPDATE_REPLACE_AVATAR, (before: number, chosen: number) => {
      // The event counts from 0 and the handler from 1, so index 4 is kept as 5. It is stored
      // before the rows are redrawn, and a negative index before means there is no earlier row to
      // redraw.
      this.heads.setSelect(chosen + 1);
      if (before >= 0) this.list.refresh(before);
      this.list.refresh(chosen);
    });
  }

  override open(): void {
    this.heads.initAvatarHandler();
    this.list.items = HomeController.getInstance().getModel().getAvatarSkin();
  }

  private use(): void {
    // With nothing chosen the place is 0, the index becomes -1 and no face is found, which leads
    // to the tip.
    const face = this.list.items[this.heads.getSelPos() - 1];
    const user = UserController.getInstance();
    if (!face) GameUtil.flyTipsByKey(TextId.noPortraitChosen);
    else user.reqSetAuthorization(user.getUserInfo().getName(), face, user.getUserInfo().getSex() === 1 ? 1 : 0);
  }
}
