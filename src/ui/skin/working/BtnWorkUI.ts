import type { HomeTileOptions } from '#ui/kit';

export const BtnWorkUI: HomeTileOptions = { tone: 'honey', icon: 'icon-tile/toolbox.png', text: '去赚钱' };
