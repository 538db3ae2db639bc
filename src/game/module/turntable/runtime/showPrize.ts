import { GameUtil } from '#app/common/GameUtil';
import type { Box, Image, Label } from '#engine';
import type { Card } from '#game/module/card/runtime/Card';
import { CardFace } from '#protocol/enums/CardFace';
import type { TurntableItemInfo } from '../TurntableModel';
import { type PrizeLook, prizeLook } from './prizeLook';

type Cell = Box & { imgIcon: Image; viewCard: Card; fontNum: Label };

/** Place and scale of the icon for each kind of prize. */
export type IconPlaces = Record<
  Exclude<PrizeLook['kind'], 'card' | 'nothing'>,
  readonly [x: number, y: number, scale: number]
>;

export function showPrize(cell: Cell, prize: TurntableItemInfo, places: IconPlaces, sign = ''): void {
  const { imgIcon, viewCard, fontNum } = cell;
  const { kind, skin, amount } = prizeLook(prize);
  viewCard.visible = kind === 'card';
  imgIcon.visible = skin !== '';
  fontNum.visible = amount !== undefined;
  fontNum.text = amount === undefined ? '' : sign + GameUtil.convertNum(amount);
  if (kind === 'card') viewCard.init(prize.item_id, CardFace.Open);
  if (kind === 'card' || kind === 'nothing') return;
  const [x, y, scale] = places[kind];
  imgIcon.skin = skin;
  imgIcon.place({ x, y, scale });
}
