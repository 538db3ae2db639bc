import { BuildType } from '#protocol/enums/BuildType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { FURNITURE_LEVELS, furniturePrice, giftPrice, studyPrice } from '../economy/decoration';
import { furniture, type RoomFurniture } from '../items/furniture';
import { allGifts, type Gift } from '../items/gifts';
import { type StudyItem, studyItems } from '../items/studyItems';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    decorate_type: DecorateTypeRow;
  }
}

/** One level of one thing that can be bought for the child's room. */
export interface DecorateTypeRow {
  /** The build and its level: 100013 is level 3 of build 10001. */
  id: number;
  stage_id: number;
  build_id: number;
  type: BuildType;
  /** Furniture names end in their level, which screens cut off. */
  name: string;
  lv: number;
  purchase_type: PurchaseType;
  cost: number;
  /** Row whose build must have reached its level first, 0 for none. */
  decorate_id: number;
  /** Small picture, in the folder "smallIcon/smallIcon_" + stage. */
  icon: string;
  /** Picture in the room, in the folder "stage" + stage + "/bigIcon"; empty for things that don't stand there. */
  img: string;
  /** Its size, width and height joined by ":". */
  img_size: string;
  /** Its top left corner in the room, "x,y". */
  coordinate: string;
  /** Its place in the drawing order of the room. */
  hierarchy: number;
  /** Level of the build from which this picture gives way to later ones, 0 if it stays. */
  img_displayed: number;
}

/** The one piece that the newborn's room has from the start. */
const FREE_PIECE = 10002;

export default table('decorate_type', furniture.flatMap(roomOf), {
  icon: (row) => `smallIcon/smallIcon_${row.stage_id}/`,
  img: (row) => `stage${row.stage_id}/bigIcon/`,
});

function roomOf(room: RoomFurniture): DecorateTypeRow[] {
  const { stage, pieces, table: fixed, dustbin } = room;
  const study = studyItems.filter((item) => item.stage === stage);
  return [
    ...pieces.flatMap(({ build, name }, index) => {
      // Only older ones count: nobody pays more because the room has got another piece.
      const cheaper = pieces.slice(0, index).filter((piece) => piece.build < build).length;
      return Array.from({ length: FURNITURE_LEVELS }, (_, below) => {
        const lv = below + 1;
        const isFree = build === FREE_PIECE && lv === 1;
        return row(stage, build, BuildType.Bedroom, `${name}${lv}级`, {
          lv,
          icon: `${build}_${lv}.png`,
          purchase_type: isFree ? PurchaseType.ByDefault : PurchaseType.Coin,
          cost: isFree ? 0 : furniturePrice(stage, cheaper, lv),
        });
      });
    }),
    row(stage, fixed.build, BuildType.ByDefault, fixed.name),
    ...(dustbin ? [row(stage, dustbin, BuildType.Trash, '垃圾桶')] : []),
    ...study.map((item) => studyRow(item, room)),
    ...allGifts.filter((gift) => gift.stage === stage).map(giftRow),
  ];
}

/** The two large sizes need a piece of furniture, in level 2 and 3. */
function studyRow({ stage, build, attribute, size, name }: StudyItem, { pieces }: RoomFurniture): DecorateTypeRow {
  const attributes = [...new Set(studyItems.filter((item) => item.stage === stage).map((item) => item.attribute))];
  // By number, so that nobody needs another piece than before when one is added.
  const needed = pieces.map((piece) => piece.build).sort((a, b) => a - b)[2 + attributes.indexOf(attribute)]!;
  return row(stage, build, BuildType.Study, name, {
    purchase_type: PurchaseType.Coin,
    cost: studyPrice(stage, build, attribute, size),
    decorate_id: size < 2 ? 0 : rowId(needed, size),
  });
}

function giftRow({ stage, build, size, name }: Gift): DecorateTypeRow {
  const price = giftPrice(stage, size);
  return row(
    stage,
    build,
    BuildType.Gift,
    name,
    'coins' in price
      ? { purchase_type: PurchaseType.Coin, cost: price.coins }
      : { purchase_type: PurchaseType.Flower, cost: price.flowers },
  );
}

function rowId(build: number, level: number): number {
  return build * 10 + level;
}

function row(
  stage: number,
  build: number,
  type: BuildType,
  name: string,
  more: Partial<DecorateTypeRow> = {},
): DecorateTypeRow {
  return {
    id: rowId(build, more.lv ?? 1),
    stage_id: stage,
    build_id: build,
    type,
    name,
    lv: 1,
    purchase_type: PurchaseType.ByDefault,
    cost: 0,
    decorate_id: 0,
    icon: `${build}.png`,
    img: '',
    img_size: '',
    coordinate: '',
    hierarchy: 0,
    img_displayed: 0,
    ...more,
  };
}
