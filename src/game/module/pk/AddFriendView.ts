import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { FriendButton } from '#platform/HostServices';
import { PlatformManager } from '#platform/PlatformManager';
import { placeOnPage } from '#platform/placeOnPage';
import { AddFriendUI } from '#ui/skin/pk/AddFriendUI';

const SUCCESS = 'addFriend:ok';

/** Asks whether to make friends on the host, whose own button lies over the one that confirms. */
export class AddFriendView extends BaseView<typeof AddFriendUI> {
  private button: FriendButton | undefined;

  constructor(layer: UILayer) {
    super(layer, AddFriendUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.boxPanel.btnCancel);
  }

  override open(openid?: string): void {
    this.removeButton();
    if (!openid) return;
    const place = placeOnPage(this.ui.MIDDLE_CENTER.boxPanel.btnConfirm);
    this.button = PlatformManager.getInstance().getSdk().createAddFriendButton(openid, place);
    this.button?.onTap(this.onAnswer);
  }

  override close(): void {
    this.removeButton();
  }

  private readonly onAnswer = ({ errMsg }: { errMsg: string }): void => {
    console.log('好友按钮点击', errMsg);
    if (errMsg !== SUCCESS) GameUtil.flyTipsByKey(TextId.friendNotAddedWithoutConsent);
    // Now, not when the screen has faded out: a second tap would ask again.
    this.removeButton();
    UIManager.getInstance().closeView(this);
  };

  private removeButton(): void {
    this.button?.offTap(this.onAnswer);
    this.button?.destroy();
    this.button = undefined;
  }
}
