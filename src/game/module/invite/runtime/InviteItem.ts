import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { baseOf } from '#engine';
import { WorkingController } from '#game/module/working/WorkingController';
import { PlatformManager } from '#platform/PlatformManager';
import { ItemType } from '#protocol/enums/ItemType';
import { ShareType } from '#protocol/enums/ShareType';
import type { InviteInfo } from '#protocol/routes/inviteHandler';
import { InviteItemUI } from '#ui/skin/invite/InviteItemUI';
import { InviteController } from '../InviteController';
import { InviteState } from '../InviteState';

const { CompletedNotReceived, Received, Uncompleted } = InviteState;

/** A place for a friend who comes by invitation, and what he brings. */
export class InviteItem extends baseOf(() => InviteItemUI) {
  private grid = 0;
  private state = Uncompleted;

  constructor() {
    super();
    this.btnInvite.onTap(() => this.onBtnGet());
  }

  init({ id, reward }: Tables['invite_task']): void {
    const guest = InviteController.getInstance().getModel().getInviteInfoByGrid(id);
    this.grid = id;
    this.state = stateOf(guest);
    this.labNum.text = StringUtil.getInstance().getStringFormatByKey(TextId.nthFriend, id);
    this.imgHead.skin = guest ? guest.face || 'npc/mom_normal.jpg' : 'invite/yqhy_frame_00.png';
    this.imgYes.visible = guest !== undefined;
    this.imgNo.visible = !guest;
    this.showReward(reward);
    this.showButton();
  }

  private showReward(reward: string): void {
    const { type, value, skin } = GameUtil.getSplitRewardType(reward);
    const income = type === ItemType.MONEY ? WorkingController.getInstance().getModel().getPerSecondWorkMoney() : 1;
    const { imgRewardType, labReward } = this.reward;
    imgRewardType.skin = skin;
    labReward.text = `x${GameUtil.convertNum(value * income)}`;
    // Late in his childhood the coins need the whole width.
    this.reward.x = (this.ground.width - labReward.x - labReward.textWidth) / 2;
  }

  private showButton(): void {
    const { btnInvite, imgComplete, state } = this;
    btnInvite.visible = state !== Received;
    btnInvite.tone = state === CompletedNotReceived ? 'honey' : 'mint';
    btnInvite.imgToInvite.visible = state === Uncompleted;
    btnInvite.imgGet.visible = state === CompletedNotReceived;
    imgComplete.visible = state === Received;
  }

  private onBtnGet(): void {
    if (this.state === Uncompleted) PlatformManager.getInstance().getSdk().share(ShareType.InviteShare);
    else if (this.state === CompletedNotReceived)
      InviteController.getInstance().reqInviteReward(this.grid, this.btnInvite);
    else GameUtil.flyTipsByKey(TextId.alreadyTaken);
  }
}

function stateOf(guest: InviteInfo | undefined): InviteState {
  if (!guest) return Uncompleted;
  return Number(guest.flag) === 0 ? CompletedNotReceived : Received;
}
