import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import { formatAtlasUrl } from '#app/resource/formatPath';
import { ResourcePath } from '#app/resource/ResourcePath';
import { AttrType } from '#protocol/enums/AttrType';
import { ItemType } from '#protocol/enums/ItemType';
import { textOf } from './textOf';

const MYSTERY_BOX = 'home/hy_icon_05.png';

const itemNames: Readonly<Partial<Record<ItemType, TextId>>> = {
  [ItemType.MONEY]: TextId.coins,
  [ItemType.FLOWER]: TextId.flowers,
  [ItemType.DE]: TextId.morality,
  [ItemType.ZHI]: TextId.wisdom,
  [ItemType.TI]: TextId.fitness,
  [ItemType.MEI]: TextId.taste,
  [ItemType.LAO]: TextId.labour,
  [ItemType.BUFF]: TextId.studySpeedUp,
  [ItemType.DEBUFF]: TextId.studySlowDown,
  [ItemType.FEATURE_CARD]: TextId.featureCard,
  [ItemType.OUT_ITEM]: TextId.outingItem,
  [ItemType.ClothingChip]: TextId.outfitPieces,
  [ItemType.PetInterAction]: TextId.catToy,
  [ItemType.ENERGY]: TextId.energy,
  [ItemType.STAR]: TextId.stars,
  [ItemType.SPE_NUM]: TextId.inspiration,
  [ItemType.BOX]: TextId.treasureBox,
  [ItemType.CLOTHES]: TextId.outfit,
  [ItemType.OUT_SPEED_CARD]: TextId.outingSpeedCard,
  [ItemType.TALENT_CARD]: TextId.talentSpeedCard,
  [ItemType.FRIEND_COIN]: TextId.friendship,
  [ItemType.LSF]: TextId.luckyEnvelopes,
  [ItemType.MOD]: TextId.actionPoints,
  [ItemType.ADV_JUMP]: TextId.videoSkipCard,
};

const attrNames: Readonly<Partial<Record<AttrType, TextId>>> = {
  [AttrType.Morality]: TextId.morality,
  [AttrType.Wisdom]: TextId.wisdom,
  [AttrType.Physical]: TextId.fitness,
  [AttrType.Taste]: TextId.taste,
  [AttrType.Labour]: TextId.labour,
};

export function itemName(type: ItemType): string {
  const id = itemNames[type];
  return id ? textOf(id) : '';
}

export function attrName(attr: AttrType): string {
  const id = attrNames[attr];
  return id ? textOf(id) : '';
}

const itemIcons: Readonly<Partial<Record<ItemType, string>>> = {
  [ItemType.DE]: 'home/zjm_icon_13.png',
  [ItemType.ZHI]: 'home/zjm_icon_14.png',
  [ItemType.TI]: 'home/zjm_icon_15.png',
  [ItemType.MEI]: 'home/zjm_icon_16.png',
  [ItemType.LAO]: 'home/zjm_icon_17.png',
  [ItemType.MONEY]: 'home/zjm_icon_06.png',
  [ItemType.FLOWER]: 'home/zjm_icon_07.png',
  [ItemType.FEATURE_CARD]: 'card_common/pk_icon_08.png',
  [ItemType.ClothingChip]: 'home/yg_icon_00.png',
  [ItemType.ENERGY]: 'home/jlz_btn_04.png',
  [ItemType.STAR]: 'home/zmhd_icon_02.png',
  [ItemType.SPE_NUM]: 'home/tc_icon_09.png',
  [ItemType.TALENT_CARD]: 'common/sj_icon_04.png',
  [ItemType.OUT_SPEED_CARD]: 'common/sj_icon_05.png',
  [ItemType.LSF]: 'home/wxhb_icon_01.png',
  [ItemType.ADV_JUMP]: 'home/cz_icon_23.png',
};

/** The picture of an item; a box and an outfit have one for each id. Empty when there is none. */
export function itemIcon(type: ItemType, id: number): string {
  if (type === ItemType.BOX) {
    const box = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.BOX, id);
    return box ? (ResourcePath.getImgUrl(box.pic, 'home') ?? '') : formatAtlasUrl(MYSTERY_BOX);
  }
  if (type === ItemType.CLOTHES) {
    const outfit = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, id);
    return outfit ? (ResourcePath.getImgUrl(outfit.icon, 'clothesIcon') ?? '') : '';
  }
  return formatAtlasUrl(itemIcons[type] ?? '');
}

/** An attribute's picture is that of its item. */
export function attrIcon(attr: AttrType): string {
  return attr >= AttrType.Morality && attr <= AttrType.Labour ? itemIcon(ItemType.DE - 1 + attr, 0) : '';
}
