import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Box } from '#engine';
import { WeekendController } from '#game/module/weekend/WeekendController';
import { ItemType } from '#protocol/enums/ItemType';
import type { ReplyFields } from '#protocol/routes';
import { InviteModel } from './InviteModel';

/** Invitations of new players and their rewards. */
export class InviteController extends BaseController {
  override readonly model: InviteModel = new InviteModel(this);
  /** Where the coins of a reward come out. */
  private claimButton?: Box;

  getModel(): InviteModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.inviteHandler.reqInviteData': ({ data, data2, data3 }) => {
      this.model.setInviteInfos(data);
      EventCenter.event(EventName.RefreshInvite);
      const weekend = WeekendController.getInstance().getModel();
      weekend.setExchangeTimesInfo(data3);
      weekend.setWeekendClothesInfo(data2);
      weekend.checkPuzzleState();
    },
    'game.inviteHandler.reqInviteReward': (reply) => this.retInviteReward(reply),
    onInviteData: (info) => this.model.updateInviteInfo(info),
  };

  protected override readonly refusals: RefusalTable = {
    // The day may have changed while the places were on the screen.
    'game.inviteHandler.reqInviteReward': (refusal) => {
      this.showErrorTips(refusal);
      this.reqInviteData();
    },
  };

  reqInviteData(): void {
    this.sendPackFun('game.inviteHandler.reqInviteData', {});
  }

  reqInviteReward(place: number, button?: Box): void {
    if (button) this.claimButton = button;
    this.sendPackFun('game.inviteHandler.reqInviteReward', { grid_pos: place });
  }

  private retInviteReward({ invite, result }: ReplyFields<'game.inviteHandler.reqInviteReward'>): void {
    this.model.updateInviteInfo(invite);
    const button = this.claimButton;
    if (result?.[0]?.type === ItemType.MONEY && button && !button.destroyed) GameUtil.showMoneyEffect(button, 20, 300);
  }
}
