/*
 * Shows all partners of the table as albums and opens the photos of the one that is tapped. The
 * cells are drawn by a renderer that initUI sets once. It asks the model for the numbers while it
 * draws, and open hands over the partners on each visit.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import { NpcFavorUI } from '#ui/skin/npc/NpcFavorUI';
import { NpcController } from './NpcController';
import { groundOf, showInWindow } from './runtime/partnerPictures';

/** An album for each partner, with how many of its photos have been taken. */
export class NpcFavorView extends BaseView<typeof NpcFavorUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, NpcFavorUI);
  }

  override initUI(): void {
    super.initUI();
    const { tips, lstNpcFavor } = this.ui.MIDDLE_CENTER;
    this.closeBy(this.ui.TOP_LEFT.btnLeave);
    tips.text = GameUtil.getDictionaryByKey(TextId.favourTriggersEvents);
    const model = NpcController.getInstance().getModel();
    lstNpcFavor.render = (cell, { id, vertical_drawing }) => {
      const photos = model.getEventsByTypeAndParterId(id, NpcEventType.Illu);
      // Events that were completed with the wrong answer drop out here but still count in the
      // total. With five photo events, three completed and two of those with LINE_1, the album
      // reads 2/5.
      const taken = photos.filter((event) => model.getCompleteIllEventByParterIdAndId(id, event.id));
      cell.window.pastel = groundOf(id);
      showInWindow(cell.stage.imgNpc, vertical_drawing);
      cell.lblPro.text = `${taken.length}/${photos.length}`;
    };
    this.whileOpen(
      lstNpcFavor.onItemTap((partner) => UIManager.getInstance().open(ScreenId.NpcFavorDesc, null, partner)),
    );
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.lstNpcFavor.items = NpcController.getInstance().getModel().getAllNpc();
  }
}
