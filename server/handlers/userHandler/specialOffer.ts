import { isOfferDue } from '#game/module/clothes/clothesRules';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { type Context, type Handler, refuse } from '../../handler';
import { lastsAtMost } from '../../state/moments';
import { wardrobeState } from '../../state/wardrobe';

const longestOffer = ({ tables }: Context): number => tables.config.get(120)?.data1 ?? 0;
lastsAtMost('clothes_over', longestOffer);
lastsAtMost('clothes_last', longestOffer);

/**
 * Offers the special outfit that the client has drawn for an hour. Not every time: when chance is against it, the
 * player hears of the next one after the usual rest, and the day's offer is still to come.
 */
export const randClothes: Handler<'game.userHandler.randClothes'> = ({ id }, context) => {
  const { player, seconds, tables, chance } = context;
  const { record } = player;
  const config = (row: number) => tables.config.get(row) ?? { data1: 0, data2: 0 };
  const { data1: day, data2: percent } = config(119);
  const { data1: offerSeconds, data2: restSeconds } = config(120);
  const { data1: perDay } = config(121);

  const row = tables.clothes_type.get(id);
  const isSpecial = row?.purchase_type === ClothesPurchaseType.Special && row.stage_id === record.stage;
  const isOwned = wardrobeState.of(player).some((outfit) => outfit.clothes_id === id && outfit.own);
  if (!isSpecial || isOwned || !isOfferDue(record, { day, restSeconds, perDay }, seconds)) return refuse();

  if (chance() * 100 < percent) {
    record.clothes_info = id;
    record.clothes_over = seconds + offerSeconds;
    record.clothes_last = record.clothes_over;
    record.clothes_rand_num++;
  } else {
    record.clothes_info = 0;
    record.clothes_last = seconds;
  }
  const { clothes_over, clothes_last, clothes_rand_num, clothes_info } = record;
  return { clothes_over, clothes_last, clothes_rand_num, clothes_info };
};
