import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock } from '#engine';
import { FriendActiveUI, friendActions } from '#ui/skin/friend/FriendActiveUI';
import { FriendController } from '../FriendController';
import type { FriendEntry } from '../FriendModel';

/** In the order in which the menu shows them. */
export enum FriendActionType {
  FRIEND_HOME = 0,
  MESSAGE = 1,
  GIFT = 2,
  DELETE = 3,
}

const POP_IN = [
  [1.05, 200],
  [0.95, 100],
  [1, 100],
] as const;
const ONE_BY_ONE_MS = 150;

/** What one can do with the friend who was tapped. */
export class FriendActiveItem extends FriendActiveUI.Base {
  constructor() {
    super();
    // What isn't on an entry still belongs to the menu.
    this.tappable = true;
    this.list.render = (cell, { bg, icon, word }, index) => {
      cell.bg.skin = bg;
      cell.icon.skin = icon;
      cell.word.text = tr(word);
      cell.gray = index === FriendActionType.GIFT && Boolean(this.friend?.give_gift);
    };
    this.list.onItemTap((_action, index, cell) => {
      if (!cell.gray) this.choose(index);
    });
  }

  private get controller() {
    return FriendController.getInstance();
  }

  private get friend(): FriendEntry | undefined {
    return this.controller.getModel().getCurControlFriend();
  }

  show(): void {
    this.visible = true;
    this.list.items = friendActions;
    friendActions.forEach((_action, index) => {
      const cell = this.list.cellAt(index);
      if (cell) void popIn(cell, index * ONE_BY_ONE_MS);
    });
  }

  private choose(action: FriendActionType): void {
    const { friend } = this;
    if (friend?.user) {
      this.deeds[action](friend);
    } else {
      if (friend && action === FriendActionType.DELETE) this.controller.reqDelFriend(friend.friend_id);
      GameUtil.flyTipsByKey(TextId.playerNotFound);
    }
    EventCenter.event(EventName.HIDE_FRIEND_ACTIVE);
  }

  private readonly deeds: Readonly<Record<FriendActionType, (friend: FriendEntry) => void>> = {
    [FriendActionType.FRIEND_HOME]: () => {
      EventCenter.event(EventName.TRACK, ['visit_friend']);
      UIManager.getInstance().open(ScreenId.FriendLoading);
    },
    [FriendActionType.MESSAGE]: () => UIManager.getInstance().open(ScreenId.FriendMessage),
    [FriendActionType.GIFT]: ({ friend_id, give_gift }) => {
      if (give_gift) GameUtil.flyTipsByKey(TextId.friendHasTodaysPresent);
      else this.controller.reqGiveFriend(friend_id);
    },
    [FriendActionType.DELETE]: ({ friend_id, user }) => {
      const strings = StringUtil.getInstance();
      const name = strings.getRedHtml(strings.escapeHtml(strings.getNewName(user?.getName() ?? '')));
      const question = strings.getStringFormatByKey(TextId.endFriendship, name);
      GameUtil.showAlertByContent(AlertMode.CANCEL, question, () => this.controller.reqDelFriend(friend_id));
    },
  };
}

async function popIn(cell: Box, delay: number): Promise<void> {
  cell.origin.set(cell.width / 2, cell.height / 2);
  cell.scale.set(0);
  for (const [scale, ms] of POP_IN) {
    const isOver = await clock.tween(
      cell,
      { scaleX: scale, scaleY: scale },
      { ms, delay: scale === POP_IN[0][0] ? delay : 0 },
    );
    if (!isOver) return;
  }
}
