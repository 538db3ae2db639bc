import type { Stage } from '#art/figure/proportions';
import type { PatternName } from './patterns';
import type { ViewName } from './views';
import { type Wood, woods } from './woods';

/** What makes the same plan eight different childhoods. Colours are given from top to bottom. */
export interface Theme {
  wall: readonly [string, string];
  pattern: PatternName;
  floor: readonly [string, string];
  view: ViewName;
  curtain: string;
  tie: string;
  wood: Wood;
  rug: readonly [rim: string, ground: string, middle: string];
  /** Boards in place of round panels, for the older boy. */
  boards?: boolean;
  panel?: readonly [string, string];
  /** Colour of the light that falls through the window. */
  light?: string;
}

export const themes: Record<Stage, Theme> = {
  1: {
    wall: ['#FFE3D2', '#FFCDB8'],
    pattern: 'hearts',
    floor: ['#FBDDB4', '#EFC08C'],
    view: 'blossom',
    curtain: '#FFF1E4',
    tie: '#FF9FB4',
    wood: woods.birch,
    rug: ['#FFC2CC', '#FFFBF3', '#FFE3D2'],
  },
  2: {
    wall: ['#FFF3C9', '#FFE3A3'],
    pattern: 'stars',
    floor: ['#F9D3A0', '#E9B377'],
    view: 'garden',
    curtain: '#8FD8C4',
    tie: '#FFFDF8',
    wood: woods.oak,
    rug: ['#FFB9A8', '#FFF6E6', '#A8E6D2'],
  },
  3: {
    wall: ['#D8F1E6', '#B9E2D8'],
    pattern: 'clovers',
    floor: ['#F6C893', '#E3A469'],
    view: 'day',
    curtain: '#FF9C93',
    tie: '#FFD25E',
    wood: woods.oak,
    rug: ['#FFB9A8', '#FFF6E6', '#FFD98A'],
  },
  4: {
    wall: ['#CDE9FF', '#A9D5FA'],
    pattern: 'planets',
    floor: ['#F4C68E', '#DFA066'],
    view: 'school',
    curtain: '#FFC24D',
    tie: '#F7666F',
    wood: woods.oak,
    rug: ['#BFDDF6', '#F3FAFF', '#DCEDFB'],
  },
  5: {
    wall: ['#E6DCFB', '#CFC0F4'],
    pattern: 'planes',
    floor: ['#EFC596', '#D69E6C'],
    view: 'kite',
    curtain: '#5CCBAE',
    tie: '#FFFDF8',
    wood: woods.birch,
    rug: ['#8FDCC6', '#F4FFFB', '#D9C9FF'],
  },
  6: {
    wall: ['#DCE8F6', '#BACFE9'],
    pattern: 'triangles',
    floor: ['#E6BE93', '#C9936A'],
    view: 'autumn',
    curtain: '#4F6FA8',
    tie: '#F7803F',
    wood: woods.walnut,
    boards: true,
    rug: ['#4F6FA8', '#EEF4FC', '#F9B27A'],
  },
  7: {
    wall: ['#E3EBD3', '#C6D6B2'],
    pattern: 'leaves',
    floor: ['#DDB58C', '#BE8A62'],
    view: 'sunset',
    curtain: '#F7ECD6',
    tie: '#8FA873',
    wood: woods.walnut,
    boards: true,
    rug: ['#93AE7E', '#FBF6E8', '#E9D3A0'],
    light: '#FFD9A0',
  },
  8: {
    wall: ['#EFE4DA', '#DACABD'],
    pattern: 'dashes',
    floor: ['#CFA07A', '#AD7A58'],
    view: 'city',
    curtain: '#D9825F',
    tie: '#FFF0DA',
    wood: woods.walnut,
    boards: true,
    panel: ['#FBF4EA', '#EADDCD'],
    rug: ['#D9825F', '#FFF4E6', '#EBC9A4'],
  },
};
