import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { RankType } from '#protocol/enums/RankType';
import { RankBoxUI } from '#ui/skin/rank/RankBoxUI';
import { RankController } from '../RankController';

/** One ranking; one's own row always stands below it. */
export class RankBox extends RankBoxUI.Base {
  private type = RankType.Friend;

  constructor() {
    super();
    this.dic1.text = GameUtil.getDictionaryByKey(TextId.rankingRenewsAtLogin);
    this.listRank.render = (cell, entry) => cell.init(this.type, entry);
    listenWhileThere(this, () => this.show(), EventName.UpdateRank);
    listenWhileThere(this, () => this.visible && !this.listRank.visible && this.init(this.type), EventName.Relogin);
  }

  init(type: RankType): void {
    this.type = type;
    this.listRank.visible = this.viewSelf.visible = false;
    if (!this.show()) RankController.getInstance().reqMatchList(type);
  }

  /** Long screens show more of the list. */
  fit(height: number): void {
    const growth = height - this.height;
    this.resize(this.width, height);
    this.listRank.resize(this.listRank.width, this.listRank.height + growth);
    this.viewSelf.y += growth;
    this.dic1.y += growth;
  }

  /** False while the server hasn't told yet. */
  private show(): boolean {
    const ranking = RankController.getInstance().getModel();
    const self = ranking.getSelfRankByType(this.type);
    if (!self) return false;
    this.listRank.items = ranking.getRankDataByType(this.type) ?? [];
    this.listRank.scroll = 0;
    this.viewSelf.init(this.type, self, true);
    this.listRank.visible = this.viewSelf.visible = true;
    return true;
  }
}
