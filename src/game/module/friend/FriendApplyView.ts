import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock, ease } from '#engine';
import { showBanner } from '#platform/showBanner';
import { ownPlayer } from '#session/ownPlayer';
import { FriendApplyUI } from '#ui/skin/friend/FriendApplyUI';
import { FriendController } from './FriendController';

const TOGGLE_SECONDS = 15;
const LEAVING_MS = 300;

/** Who would like to be friends, and whether anybody may ask. */
export class FriendApplyView extends BaseView<typeof FriendApplyUI> {
  private b_agree = true;
  /** When the switch was last turned, in server seconds. */
  private n_lastTime = 0;
  /** Whose rows are on their way out. */
  private readonly leaving = new Set<number>();

  constructor(layer: UILayer) {
    super(layer, FriendApplyUI);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    const { lstApply, btnAgree, btnClose } = this.panel;
    lstApply.render = (cell, request) => cell.setItemInfo(request);
    this.closeBy(btnClose);
    this.whileOpen(btnAgree.onTap(() => this.onSelected()));
    this.listen(EventName.FRIEND_AGREE_USER, (id: number) => this.leave(id, { scaleY: 0 }));
    this.listen(EventName.FRIEND_REF_USER, (id: number) => this.leave(id, { x: lstApply.width }));
    this.listen(EventName.UPDATE_APPLY_FRIEND, () => this.updateLstInfo());
    this.whileOpen(showBanner());
  }

  override open(): void {
    this.n_lastTime = 0;
    this.leaving.clear();
    this.updateLstInfo();
  }

  private updateLstInfo(): void {
    this.showSwitch(ownPlayer().getAcceptFriend() === 1);
    // Rows that are leaving may do so first.
    if (this.leaving.size > 0) return;
    const requests = [...FriendController.getInstance().getModel().getApplys()];
    this.panel.lstApply.items = requests;
    this.panel.lstApply.visible = requests.length > 0;
    this.panel.quiet.visible = requests.length === 0;
  }

  /** The tick says that nobody may ask. */
  private showSwitch(isWelcome: boolean): void {
    this.b_agree = isWelcome;
    this.panel.btnAgree.spFlag.visible = !isWelcome;
  }

  private onSelected(): void {
    const now = ownPlayer().getServerTime();
    const wait = this.n_lastTime + TOGGLE_SECONDS - now;
    if (wait > 0) {
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.searchAgainInSeconds, wait));
      return;
    }
    this.n_lastTime = now;
    this.showSwitch(!this.b_agree);
    FriendController.getInstance().setAcceptAddFriend(this.b_agree);
  }

  private async leave(id: number, goal: { x?: number; scaleY?: number }): Promise<void> {
    const { lstApply } = this.panel;
    const row = lstApply.cellAt(lstApply.items.findIndex(({ friend_id }) => Number(friend_id) === id));
    if (this.leaving.has(id)) return;
    this.leaving.add(id);
    if (row) await clock.tween(row, goal, { ms: LEAVING_MS, ease: ease.quartInOut });
    this.leaving.delete(id);
    EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
  }
}
