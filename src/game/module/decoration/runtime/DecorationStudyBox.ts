import { baseOf, clock } from '#engine';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { ownPlayer } from '#session/ownPlayer';
import { DecorationStudyBoxUI } from '#ui/skin/decoration/DecorationStudyBoxUI';
import { DecorationController } from '../DecorationController';
import { attributeGroups } from './attributeGroups';

/** The study items of the stage, by attribute. */
export class DecorationStudyBox extends baseOf(() => DecorationStudyBoxUI) {
  init(): void {
    const model = DecorationController.getInstance().getModel();
    const rows = model.getDecorateTrainByState(ownPlayer().getStage());
    if (rows.length === 0) console.error('data error: DecorationStudyBox');
    this.listData.items = attributeGroups(rows, (row) => row.train_type);
    clock.nextFrame(() => {
      this.listData.scroll = model.getPageValue(DecorationPage.Study);
    }, this);
  }

  override destroy(): void {
    if (this.destroyed) return;
    if (this.listData.items.length)
      DecorationController.getInstance().getModel().setPageValue(DecorationPage.Study, this.listData.scroll);
    super.destroy();
  }
}
