import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { NpcActType } from '#protocol/enums/NpcActType';
import { ItemMovieUI } from '#ui/skin/npc/ItemMovieUI';
import { invite } from './invite';

/** The names of the kinds, the first one for type 1. */
const KINDS: readonly TextId[] = [
  TextId.comedy,
  TextId.mystery,
  TextId.romance,
  TextId.scienceFiction,
  TextId.animation,
  TextId.musical,
  TextId.drama,
  TextId.adventure,
  TextId.documentary,
];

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
    const kind = KINDS[film.type - 1];
    this.lbldesc.text = kind ? GameUtil.getDictionaryByKey(kind) : '';
    this.btnSelect.imgType.skin = skin;
    this.btnSelect.fontCost.value = value;
    this.choose = () => invite(partner, NpcActType.MOVIE, film);
  }
}
