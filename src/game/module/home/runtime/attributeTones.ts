import type { ToneName } from '#art/kit/tones';
import { AttrType } from '#protocol/enums/AttrType';

/** The colour that each attribute has on the home screen. */
export const attributeTones: Readonly<Record<AttrType, ToneName>> = {
  [AttrType.None]: 'grey',
  [AttrType.Morality]: 'rose',
  [AttrType.Wisdom]: 'sky',
  [AttrType.Physical]: 'honey',
  [AttrType.Taste]: 'violet',
  [AttrType.Labour]: 'leaf',
};
