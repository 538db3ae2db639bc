import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import { ownPlayer } from '#session/ownPlayer';
import type { WeekendController } from './WeekendController';
import type { WeekendModel } from './WeekendModel';

/** What the weekend asks the server, and what it hears. */
export class WeekendMsg {
  /** The row that the player waits for. */
  private curExchangeId = 0;

  constructor(
    private readonly controller: WeekendController,
    private readonly model: WeekendModel,
  ) {}

  reqExchange(id: number): void {
    if (!id) {
      GameUtil.flyTipsByKey(961);
      return;
    }
    this.curExchangeId = id;
    this.controller.ask('game.inviteHandler.reqExchange', { id });
  }

  readonly replies: ReplyTable = {
    'game.inviteHandler.reqExchange': ({ money, star }) => {
      this.tellGain();
      ownPlayer().setMoney(money);
      ownPlayer().setStar(star);
      this.model.updateExchangeTimesInfoById(this.curExchangeId);
    },
    onInviteWeekData: (invited) => this.model.updateInviteInfo(invited),
    onEventChipWeek: (piece) => {
      this.model.updatePuzzle(piece);
      UIManager.getInstance().open(ScreenId.WeekendFragmentReward, null, piece.event_chip);
    },
  };

  /** Coins and stars are told here; other goods tell of themselves. */
  private tellGain(): void {
    const row = ConfigManager.getInstance().getDataByIdFromObject('weekend_exchange', this.curExchangeId);
    if (row?.type !== ItemType.MONEY && row?.type !== ItemType.STAR) return;
    const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    const amount = row.type === ItemType.MONEY ? row.num * perSecond : row.num;
    GameUtil.flyTips(StringUtil.getInstance().getRewardImgHtml(row.type, amount) ?? '');
  }
}
