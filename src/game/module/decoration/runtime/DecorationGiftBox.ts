import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { Tables } from '#content/table';
import { baseOf, clock } from '#engine';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { ownPlayer } from '#session/ownPlayer';
import { DecorationGiftBoxUI } from '#ui/skin/decoration/DecorationGiftBoxUI';
import { DecorationController } from '../DecorationController';
import { attributeGroups } from './attributeGroups';

/** The gifts of the stage, by attribute. */
export class DecorationGiftBox extends baseOf(() => DecorationGiftBoxUI) {
  private groups: readonly (readonly Tables['gift_type'][])[] = [];

  constructor() {
    super();
    listenWhileThere(this, () => this.showGroups(), EventName.UpdateGiftBuild, EventName.Relogin);
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  init(): void {
    const rows = this.model.getDecorateGiftByState(ownPlayer().getStage());
    if (rows.length === 0) console.error('data error: DecorationGiftBox');
    this.groups = attributeGroups(rows, (row) => row.type);
    this.showGroups();
    clock.nextFrame(() => {
      this.listData.scroll = this.model.getPageValue(DecorationPage.Gift);
    }, this);
  }

  private showGroups(): void {
    this.model.resetNeedOneRed();
    this.listData.items = this.groups;
  }

  override destroy(): void {
    if (this.destroyed) return;
    if (this.listData.items.length) this.model.setPageValue(DecorationPage.Gift, this.listData.scroll);
    super.destroy();
  }
}
