import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { showBanner } from '#platform/showBanner';
import { MovieViewUI } from '#ui/skin/npc/MovieViewUI';
import { getMovieLst } from './runtime/draws';

/** Two tickets, please. Five films are on today. */
export class NpcMovieView extends BaseView<typeof MovieViewUI> {
  constructor(layer: UILayer) {
    super(layer, MovieViewUI);
    this.setResources(['NpcTool/large.json']);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(showBanner());
  }

  override open(partner?: Tables['partner_npc_type']): void {
    if (!partner) return;
    const { lstCinerma } = this.ui.MIDDLE_CENTER;
    lstCinerma.render = (cell, film) => cell.setItemInfo(film, partner);
    lstCinerma.items = getMovieLst();
  }
}
