import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock } from '#engine';
import { PkController } from '#game/module/pk/PkController';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { FriendIndexLayerUI, friendIndexLayerResources } from '#ui/skin/friend/FriendIndexLayerUI';
import { FriendController } from './FriendController';
import { FriendRedType } from './FriendModel';
import type { ItemFriendInfo } from './runtime/ItemFriendInfo';

const COLUMNS = 3;
/** From one storey to the next. */
const STOREY = 362;
const NOBODY = -1;

/** The house across the yard, with a friend at each window. */
export class FriendIndexLayerView extends BaseView<typeof FriendIndexLayerUI> {
  override readonly fillsScreen = true;
  /** The window whose menu is open. */
  private selectIndex = NOBODY;
  /** How far the house was scrolled then: the menu doesn't go along. */
  private openedAt = 0;

  constructor(layer: UILayer) {
    super(layer, FriendIndexLayerUI);
    this.setResources(friendIndexLayerResources);
  }

  private get controller() {
    return FriendController.getInstance();
  }

  private get friends() {
    return this.controller.getModel();
  }

  private get content() {
    return this.ui.TOP_CENTER.pnlContent;
  }

  override initUI(): void {
    super.initUI();
    const { btnReturn, btnSend, btnGet, btnShop } = this.ui.BOTTOM_CENTER;
    const { btnAdd, btnApply, list } = this.content;
    const opens = (screen: ScreenId) => () => void UIManager.getInstance().open(screen);
    fitToScreen(this.content, (_width, height) => this.content.resize(this.content.width, height));
    list.render = (cell, friend, index) => cell.setFriendInfo(friend, index);
    this.closeBy(btnReturn);
    this.whileOpen(btnAdd.onTap(opens(ScreenId.FriendAddFriend)));
    this.whileOpen(btnApply.onTap(opens(ScreenId.FriendApply)));
    this.whileOpen(btnShop.onTap(opens(ScreenId.FriendShop)));
    this.whileOpen(btnSend.onTap(() => this.giveToAll()));
    this.whileOpen(btnGet.onTap(() => this.getFromAll()));
    this.whileOpen(list.onItemTap((_friend, index, cell) => this.choose(index, cell)));
    this.whileOpen(this.content.onTap(() => this.hideActive()));
    this.whileOpen(this.content.onScroll(() => this.content.scrollY !== this.openedAt && this.hideActive()));
    this.redrawWhenNeeded();
    this.awaitNod();
    EventCenter.event(EventName.HomeUIHide);
  }

  private redrawWhenNeeded(): void {
    const redraws: readonly (readonly [() => void, ...EventName[]])[] = [
      [() => this.initApplyRed(), EventName.UPDATE_APPLY_FRIEND, EventName.UPDATE_FRIEND_INFO],
      [() => this.initList(), EventName.UPDATE_FRIEND_INFO, EventName.GET_FRIEND_DETAIL_INFO],
      [() => this.initList(), EventName.FRIEND_DELETE_INFO],
      [() => this.initList(), EventName.FRIEND_SEND_GIFT_SUCCESS, EventName.FRIEND_GET_GIFT_SUCCESS],
      [() => this.hideActive(), EventName.HIDE_FRIEND_ACTIVE],
      [() => this.initFriendCoinNum(), EventName.UPDATE_FRIEND_COIN, EventName.UpdateToday],
      [() => this.initSendBtn(), EventName.UPDATE_FRIEND_SEND_GIFT_RED],
      [
        () => this.initGetBtn(),
        EventName.UPDATE_FRIEND_GET_GIFT_RED,
        EventName.UPDATE_FRIEND_COIN,
        EventName.UpdateToday,
      ],
    ];
    for (const [redraw, ...events] of redraws) this.listen(events, redraw);
  }

  override open(withFinger = false): void {
    PkController.getInstance().reqPK();
    this.controller.lookAtFriends();
    this.hideActive();
    this.initApplyRed();
    this.initFriendCoinNum();
    this.initSendBtn();
    this.initGetBtn();
    this.initList();
    if (withFinger) GameUtil.addFingerGuide(this.ui, this.content.btnAdd);
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }

  private initList(): void {
    const { list, plate } = this.content;
    const places = this.friends.getMaxFriendByStage();
    const friends = this.friends.getFriendData();
    plate.labCount.value = `${friends.length}/${places}`;
    list.items = Array.from({ length: Math.max(places, friends.length) }, (_, index) => friends[index]);
    this.content.contentHeight = list.y + (Math.ceil(list.items.length / COLUMNS) + 1) * STOREY;
  }

  /** Now and then one of the children looks up. */
  private awaitNod(): void {
    const nod = () => {
      this.content.list.cellAt(GameUtil.getRandomNum(0, this.friends.getFriendNum()))?.lookUp();
      this.awaitNod();
    };
    clock.after(GameUtil.getRandomNum(8000, 20_000), nod, this);
  }

  private initApplyRed(): void {
    this.content.btnApply.redApply.visible = this.friends.getApplys().length > 0;
  }

  private initFriendCoinNum(): void {
    const collected = ownPlayer().getFriendCoinLimit();
    this.ui.BOTTOM_CENTER.today.labNum.value = `${collected}/${this.friends.getCoinsADay()}`;
  }

  private initSendBtn(): void {
    this.ui.BOTTOM_CENTER.btnSend.tone = this.friends.getMessageOrGiftRed(FriendRedType.SEND_GIFT) ? 'rose' : 'grey';
  }

  private initGetBtn(): void {
    this.ui.BOTTOM_CENTER.btnGet.tone = this.friends.canCollect() ? 'mint' : 'grey';
  }

  private giveToAll(): void {
    if (this.friends.getMessageOrGiftRed(FriendRedType.SEND_GIFT)) this.controller.reqGiveFriend();
    else GameUtil.flyTipsByKey(TextId.nobodyToGiveTo);
  }

  private getFromAll(): void {
    if (this.friends.canCollect()) this.controller.reqGetFriend();
    else
      GameUtil.flyTipsByKey(
        this.friends.getMessageOrGiftRed(FriendRedType.GET_GIFT)
          ? TextId.noPresentsLeftToTake
          : TextId.noFriendshipToCollect,
      );
  }

  // ---- the menu ----

  private choose(index: number, cell: ItemFriendInfo): void {
    const { viewActive } = this.ui.TOP_CENTER;
    const friend = this.friends.getFriendData()[index];
    if (index === this.selectIndex || (!friend && viewActive.visible)) {
      this.hideActive();
    } else if (friend) {
      this.friends.setCurControlFriend(friend);
      this.showActive(index, cell);
    } else {
      UIManager.getInstance().open(ScreenId.FriendAddFriend);
    }
  }

  private showActive(index: number, cell: ItemFriendInfo): void {
    const { viewActive } = this.ui.TOP_CENTER;
    const middle = { x: cell.width / 2 - 6, y: Math.floor((cell.height * 4) / 5) };
    this.bringIntoView(cell, middle.y + viewActive.height / 2);
    this.selectIndex = index;
    this.openedAt = this.content.scrollY;
    viewActive.position.copyFrom(this.ui.TOP_CENTER.toLocal(middle, cell));
    viewActive.show();
  }

  /** Below a window that is half hidden, the menu would open behind the street. */
  private bringIntoView(cell: ItemFriendInfo, height: number): void {
    const topOf = (node: Box) => this.content.toLocal({ x: 0, y: 0 }, node).y;
    const hidden = topOf(cell) + height - topOf(this.ui.BOTTOM_CENTER.street);
    this.content.scrollY += hidden > 0 ? hidden : Math.min(0, topOf(cell));
  }

  private hideActive(): void {
    this.ui.TOP_CENTER.viewActive.visible = false;
    this.selectIndex = NOBODY;
  }
}
