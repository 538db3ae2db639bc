import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { type Box, clock, type Label } from '#engine';
import { FlyIconEffect } from '#game/uicustom/effect/FlyIconEffect';
import { ownPlayer } from '#session/ownPlayer';
import { colours, currencySkins } from '#ui/kit';
import { NpcRankUI } from '#ui/skin/npc/NpcRankUI';
import { NpcController } from './NpcController';

const SLIDE_MS = 300;

/** Flowers for whoever one likes. */
export class NpcRankView extends BaseView<typeof NpcRankUI> {
  override readonly fillsScreen = true;
  /** Flowers that one tap gives. */
  private amount = 1;

  constructor(layer: UILayer) {
    super(layer, NpcRankUI);
    this.setResources(['rank.json', 'NpcTool/large.json']);
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, dic1, boxNum, listRank } = this.ui.MIDDLE_CENTER;
    this.closeBy(btnClose);
    dic1.text = GameUtil.getDictionaryByKey(TextId.flowersPerPresent);
    this.ui.BOTTOM_CENTER.tips.text = GameUtil.getDictionaryByKey(TextId.flowersPleasePartners);
    const { lab1, lab10, lab100 } = boxNum;
    for (const [label, amount] of [
      [lab1, 1],
      [lab10, 10],
      [lab100, 100],
    ] as const)
      this.whileOpen(label.onTap(() => this.choose(label, amount)));
    listRank.visible = false;
    listRank.render = (cell, entry, index) => cell.init(entry, index, () => this.send(entry.id, cell.imgFlower));
    this.listen(EventName.NPC_REFRESH_RANK, () => this.showRank());
    this.listen(EventName.UpdateFlower, () => this.showFlowers());
    this.listen(EventName.Relogin, () => NpcController.getInstance().getMsg().reqNpcMatchList());
  }

  override open(): void {
    this.choose(this.ui.MIDDLE_CENTER.boxNum.lab1, 1);
    this.showFlowers();
    NpcController.getInstance().getMsg().reqNpcMatchList();
  }

  private choose(chosen: Label, amount: number): void {
    this.amount = amount;
    const { numBg, lab1, lab10, lab100 } = this.ui.MIDDLE_CENTER.boxNum;
    for (const label of [lab1, lab10, lab100]) label.color = label === chosen ? colours.ink : colours.ink2;
    void clock.tween<Box>(numBg, { x: chosen.x - numBg.width / 2 }, { ms: SLIDE_MS });
  }

  private showFlowers(): void {
    this.ui.TOP_LEFT.fontFlower.value = ownPlayer().getFlower();
  }

  private showRank(): void {
    const { listRank } = this.ui.MIDDLE_CENTER;
    listRank.visible = true;
    listRank.items = NpcController.getInstance().getModel().getRankData();
  }

  private send(partner: number, target: Box): void {
    if (ownPlayer().getFlower() < this.amount) {
      GameUtil.showMall();
      return;
    }
    FlyIconEffect.getInstance().createIcons(target, currencySkins.flower, this.amount);
    NpcController.getInstance().getMsg().addNpcMatch(partner, this.amount);
  }
}
