/*
 * Shows the gifts enclosed with one letter and lets the player take them. Opening stores the
 * letter, turns its reward text into gifts and lays them out in a centred list. Button and cells
 * are then drawn by whether the model knows the letter's gift as taken. A tap only sends the
 * request; the answer goes into the model, whose event draws this view again, so nothing turns
 * grey before the server has agreed.
 */
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import type { View } from '#engine';
import { itemPicture } from '#game/module/out/runtime/itemPicture';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import { type Reward, readRewards } from '#protocol/rewards';
import { type NoticeGiftUI, NoticeRewardUI } from '#ui/skin/notice/NoticeRewardUI';
import { NoticeController } from './NoticeController';

/**
 * Width of one gift; together with GAP it gives the width of the whole list.
 */
const CELL = 164;
const GAP = 12;

/** What was enclosed with a letter; it is taken once. */
export class NoticeRewardView extends BaseView<typeof NoticeRewardUI> {
  private cfg?: Tables['notice'];

  constructor(layer: UILayer) {
    super(layer, NoticeRewardUI);
  }

  private get isTaken(): boolean {
    return NoticeController.getInstance()
      .getModel()
      .checkRewardIsGet(this.cfg?.id ?? 0);
  }

  override initUI(): void {
    super.initUI();
    const { paper, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    // Asks isTaken at each drawing, so refreshing the list is enough to turn its cells grey.
    paper.list.render = (cell, reward) => showGift(cell, reward, this.isTaken);
    this.closeBy(this.ui.bgMask, btnClose);
    this.whileOpen(paper.btnGet.onTap(() => this.take()));
    this.listen(EventName.UPDATE_REWARD_GET_INFO, () => this.refreshData());
  }

  override open(row?: Tables['notice']): void {
    if (!row) return;
    this.cfg = row;
    const { htmlTitle1, list } = this.ui.MIDDLE_CENTER.boxPanel.paper;
    htmlTitle1.setContent(row.pic2_content);
    const rewards = readRewards(row.reward);
    // There is one gap fewer than there are gifts: 3 gifts take 3 * 176 - 12 = 516.
    const width = rewards.length * (CELL + GAP) - GAP;
    // Centred on 320: a width of 516 starts at 320 - 258 = 62.
    list.place({ x: 320 - width / 2, w: width });
    list.items = rewards;
    this.refreshData();
  }

  refreshData(): void {
    const { btnGet, list } = this.ui.MIDDLE_CENTER.boxPanel.paper;
    list.refresh();
    btnGet.tone = this.isTaken ? 'grey' : 'honey';
    btnGet.redTips.visible = btnGet.imgGet.visible = !this.isTaken;
    btnGet.imgGetted.visible = this.isTaken;
  }

  private take(): void {
    // The button still takes taps when it is grey, and answers with a tip instead of a second
    // request.
    if (this.isTaken) GameUtil.flyTipsByKey(TextId.updateRewardAlreadyTaken);
    else NoticeController.getInstance().getNoticeReward(this.cfg?.id ?? 0);
  }
}

function showGift(cell: View<typeof NoticeGiftUI>, { type, id = 0, num }: Reward, isTaken: boolean): void {
  const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
  cell.bg.skin = `noticeRes/gg_frame_0${isTaken ? 3 : 2}.png`;
  cell.bg1.skin = `noticeRes/gg_frame_0${isTaken ? 1 : 0}.png`;
  cell.icon.skin = pictureOf(type, id);
  // Pictures of items and toys are shown at their own size, the general ones at double size.
  cell.icon.scale.set(type === ItemType.OUT_ITEM || type === ItemType.PetInterAction ? 1 : 2);
  cell.icon.gray = cell.fontNum.gray = cell.imgGet.visible = isTaken;
  // Money is given as seconds of work: a num of 60 at 5 per second shows 300.
  cell.fontNum.value = type === ItemType.MONEY ? num * perSecond : num;
}

function pictureOf(type: ItemType, id: number): string {
  const tables = ConfigManager.getInstance();
  // For another type this is false and no table is read. An id without a row falls through to the
  // general picture of its type.
  const thing = type === ItemType.OUT_ITEM && tables.getDataByIdFromObject(ConfigTable.OUT_ITEM, id);
  if (thing) return itemPicture(thing);
  const toy = type === ItemType.PetInterAction && tables.getDataByIdFromObject(ConfigTable.CAT_INTER, id);
  return toy ? `petIcon/${toy.img_inter}.png` : GameUtil.getRewardSkinByType(type);
}
