import { GameUtil } from '#app/common/GameUtil';
import type { Tables } from '#content/table';
import { NpcActType } from '#protocol/enums/NpcActType';
import { ItemMovieUI } from '#ui/skin/npc/ItemMovieUI';
import { invite } from './invite';

/** The dictionary has the names of the kinds one after another. */
const FIRST_KIND = 745;

/** A film that is on today. */
export class ItemMovie extends ItemMovieUI.Base {
  private choose = () => {};

  constructor() {
    super();
    this.btnSelect.onTap(() => this.choose());
  }

  setItemInfo(film: Tables['partner_movie'], partner: Tables['partner_npc_type']): void {
    const { skin, value } = GameUtil.getSplitRewardType(film.cost);
    this.lblName.text = film.name;
    this.lbldesc.text = GameUtil.getDictionaryByKey(FIRST_KIND + film.type - 1);
    this.btnSelect.imgType.skin = skin;
    this.btnSelect.fontCost.value = value;
    this.choose = () => invite(partner, NpcActType.MOVIE, film);
  }
}
