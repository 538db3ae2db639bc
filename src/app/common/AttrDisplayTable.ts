import { AttrType } from '#protocol/enums/AttrType';

export interface AttrDisplay {
  readonly type: AttrType;
  readonly icon: string;
  readonly bgColor: string;
}

/** How each attribute looks in lists, in the order of `AttrType`: the row of an attribute is its number less one. */
export const AttrDisplayTable: readonly AttrDisplay[] = [
  { type: AttrType.Morality, icon: 'home/zjm_icon_13.png', bgColor: 'home/zjm_frame_14.png' },
  { type: AttrType.Wisdom, icon: 'home/zjm_icon_14.png', bgColor: 'home/zjm_frame_13.png' },
  { type: AttrType.Physical, icon: 'home/zjm_icon_15.png', bgColor: 'home/zjm_frame_12.png' },
  { type: AttrType.Taste, icon: 'home/zjm_icon_16.png', bgColor: 'home/zjm_frame_11.png' },
  { type: AttrType.Labour, icon: 'home/zjm_icon_17.png', bgColor: 'home/zjm_frame_10.png' },
];
