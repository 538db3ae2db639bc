import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { tr } from '#app/language/tr';
import { baseOf } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ShareType } from '#protocol/enums/ShareType';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import { WeekendClothesUI } from '#ui/skin/weekend/WeekendClothesUI';
import { WeekendController } from '../WeekendController';

const { CanReceive, Limit, Process, Received } = WeekendRewardState;

/** An outfit for who brings so many new friends along. */
export class WeekendClothesPage extends baseOf(() => WeekendClothesUI) {
  constructor() {
    super();
    this.btnGet.onTap(() => this.onBtnGet());
    this.showState();
    listenWhileThere(this, () => this.showState(), EventName.WEEKEND_INVITE_UPDATE);
  }

  private get model() {
    return WeekendController.getInstance().getModel();
  }

  private showState(): void {
    const state = this.model.getWeekendInviteState();
    const row = this.model.getShownClothes();
    if (!row) return;
    const texts = StringUtil.getInstance();
    const outfit = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, row.clothes_id);
    this.imgClothes.skin = outfit ? `stage${outfit.stage_id}/action/${outfit.try_img}` : '';
    this.htmlText.html = texts.getStringFormat(
      tr('周末带{0}位新朋友来，这套衣服就归宝宝。'),
      texts.getRedHtml(row.num),
    );

    const guests = this.model.getWeekendInviteInfo();
    this.listInvite.render = (cell, place) => {
      const guest = guests[place];
      cell.imgIcon.skin = guest ? guest.face || 'npc/mom_normal.jpg' : '';
    };
    this.listInvite.items = Array.from({ length: row.num }, (_, place) => place);
    const came = Math.min(guests.length, row.num);
    this.imgProcess.value = came / row.num;
    this.labProcess.text = `${came}/${row.num}`;

    this.btnGet.visible = state !== Limit;
    this.labLimit.visible = state === Limit;
    this.btnGet.tone = state === Received ? 'grey' : 'honey';
    this.btnGet.imgShare.visible = state === Process;
    this.btnGet.labDesc.text = { [Process]: tr('邀请好友'), [CanReceive]: tr('领取') }[state as number] ?? tr('已领取');
  }

  private onBtnGet(): void {
    const row = this.model.getCurInviteClothes();
    const state = this.model.getWeekendInviteState();
    if (state === CanReceive && row) WeekendController.getInstance().getMsg().reqWeekReward(row.id);
    else if (state === Process) PlatformManager.getInstance().getSdk().share(ShareType.InviteShare);
  }
}
