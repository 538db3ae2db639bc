import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tellPhotoOfPost } from '#game/module/out/tellPhoto';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import { ownPlayer } from '#session/ownPlayer';
import type { WeekendController } from './WeekendController';
import type { WeekendModel } from './WeekendModel';

/** What the weekend asks the server, and what it hears. */
export class WeekendMsg {
  constructor(
    private readonly controller: WeekendController,
    private readonly model: WeekendModel,
  ) {}

  reqExchange(id: number): void {
    if (!id) {
      GameUtil.flyTipsByKey(TextId.unknownNumber);
      return;
    }
    this.controller.ask('game.inviteHandler.reqExchange', { id }, () => {
      this.tellGain(id);
      this.model.updateExchangeTimesInfoById(id);
    });
  }

  /** Fetches the outfit for so many invitations. */
  reqWeekReward(id: number): void {
    this.controller.ask('game.inviteHandler.reqWeekReward', { id });
  }

  /** Fetches the photo whose pieces are complete. */
  reqWeekChip(id: number): void {
    this.controller.ask('game.inviteHandler.reqWeekChip', { id }, () =>
      tellPhotoOfPost(
        ConfigManager.getInstance().getDataByIdFromObject('weekend_puzzle_activity', id)?.event_friends_id,
      ),
    );
  }

  readonly replies: ReplyTable = {
    'game.inviteHandler.reqExchange': ({ money, star }) => {
      ownPlayer().setMoney(money);
      ownPlayer().setStar(star);
    },
    'game.inviteHandler.reqWeekReward': ({ week_invite, event }) => {
      ownPlayer().setWeekInvite(week_invite);
      GameUtil.flyTipsByKey(TextId.newOutfitGained);
      tellPhotoOfPost(event);
      this.model.checkInviteState();
    },
    'game.inviteHandler.reqWeekChip': ({ week_chip }) => {
      ownPlayer().setWeekChip(week_chip);
      this.model.checkPuzzleState();
    },
    onInviteWeekData: (invited) => this.model.updateInviteInfo(invited),
    onEventChipWeek: (piece) => {
      this.model.updatePuzzle(piece);
      UIManager.getInstance().open(ScreenId.WeekendFragmentReward, null, piece.event_chip);
    },
  };

  /** Coins and stars are told here; other goods tell of themselves. */
  private tellGain(exchange: number): void {
    const row = ConfigManager.getInstance().getDataByIdFromObject('weekend_exchange', exchange);
    if (row?.type !== ItemType.MONEY && row?.type !== ItemType.STAR) return;
    const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    const amount = row.type === ItemType.MONEY ? row.num * perSecond : row.num;
    GameUtil.flyTips(StringUtil.getInstance().getRewardImgHtml(row.type, amount) ?? '');
  }
}
