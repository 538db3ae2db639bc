import { AttrType } from '#protocol/enums/AttrType';

interface Theme {
  picture: string;
  tone: 'rose' | 'sky' | 'honey' | 'violet' | 'leaf';
}

const themes: Readonly<Partial<Record<AttrType, Theme>>> = {
  [AttrType.Morality]: { picture: 'battle/de.png', tone: 'rose' },
  [AttrType.Wisdom]: { picture: 'battle/zhi.png', tone: 'sky' },
  [AttrType.Physical]: { picture: 'battle/ti.png', tone: 'honey' },
  [AttrType.Taste]: { picture: 'battle/mei.png', tone: 'violet' },
  [AttrType.Labour]: { picture: 'battle/lao.png', tone: 'leaf' },
};

/** How the medal of a theme looks. */
export const themeLook = (attr: AttrType): Theme | undefined => themes[attr];
