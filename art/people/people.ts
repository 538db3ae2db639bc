import type { HeadLook } from '#art/figure/head';
import type { Outfit } from '#art/figure/Outfit';
import { boy, type Proportions, proportions } from '#art/figure/proportions';
import type { PastelName, ToneName } from '#art/kit/tones';

export interface Person {
  body: Proportions;
  head: Omit<HeadLook, 'width' | 'height'>;
  outfit: Omit<Outfit, 'stage'>;
  /** Ground of the portrait. */
  tone: ToneName & PastelName;
  glasses?: string;
  moustache?: string;
  earrings?: string;
  /** An icon in the hair. */
  clip?: string;
}

const woman = proportions(416, 58, 61, 157, 40, 36, 6, 23);
const man = proportions(432, 59, 64, 160, 50, 41, 6, 29);
const stout = proportions(418, 62, 63, 150, 52, 50, 3, 30);
const pupil = boy[5];
const teenager = boy[7];

const LONG = 0.88;
const her = { lashes: true, eyeScale: 0.9, skin: 'fair' } as const;
const his = { eyeScale: 0.86, skin: 'fair', brow: { width: 0.07 } } as const;
const clothes = (
  top: Outfit['top'],
  colours: Outfit['colours'],
  trousers: string,
  more: Partial<Outfit> = {},
): Omit<Outfit, 'stage'> => ({ top, colours, trousers, sleeve: LONG, shoes: '#5A3340', ...more });

/** Everybody the boy meets: records over the same drawing as his own figure. */
export const people = {
  mother: {
    body: woman,
    head: { ...her, haircut: 'swept', hair: 'chestnut' },
    outfit: clothes('cardigan', ['#FF9FB4', '#F47F9B', '#FFFDF8'], '#6E7FB8', { shoes: '#FFFDF8' }),
    tone: 'rose',
    earrings: '#FFD25E',
  },
  father: {
    body: man,
    head: { ...his, haircut: 'neat', hair: 'ink' },
    outfit: clothes('vest', ['#6FB3E8', '#4C8CCB', '#FFFDF8'], '#5A5A7E', { sleeveColour: '#FFFDF8', cuff: '#E8EEF6' }),
    tone: 'sky',
  },
  grandmother: {
    body: proportions(396, 60, 61, 140, 42, 42, 2, 25),
    head: { ...her, haircut: 'bun', hair: 'silver', band: '#F7666F' },
    outfit: clothes('festive', ['#B98AC9', '#FFD25E', '#FFE9A8'], '#6D5A7E'),
    tone: 'violet',
    glasses: '#8A5A6E',
  },
  grandfather: {
    body: stout,
    head: { ...his, haircut: 'old', hair: 'snow', brow: { width: 0.075, colour: '#B9AEB4' } },
    outfit: clothes('knitted', ['#8FAF7A', '#6A8A56', '#FFF3DF'], '#7A5A48'),
    tone: 'leaf',
    glasses: '#7D6A58',
  },
  /** Class teacher; examiner of the primary school. */
  teacher: {
    body: proportions(420, 58, 61, 158, 41, 36, 6, 23),
    head: { ...her, eyeScale: 0.86, haircut: 'bun', hair: 'ink', band: '#3FC6A4' },
    outfit: clothes('blazer', ['#4FBFA5', '#379F88', '#FFC24D'], '#4E4766'),
    tone: 'mint',
    glasses: '#A4556B',
  },
  nurseryTeacher: {
    body: woman,
    head: { ...her, haircut: 'pigtails', hair: 'honey', band: '#F7666F' },
    outfit: clothes('dungarees', ['#FFF3DF', '#FFB84D', '#FFFDF8'], '#6FA8F0', {
      print: 'sun',
      sleeveColour: '#FFF3DF',
    }),
    tone: 'honey',
  },
  sportsTeacher: {
    body: man,
    head: { ...his, haircut: 'spike', hair: 'ink', skin: 'tan' },
    outfit: clothes('tracksuit', ['#FDFBF7', '#F7803F', '#FFD25E'], '#4E5F94', { sleeveColour: '#F7803F' }),
    tone: 'honey',
  },
  artTeacher: {
    body: woman,
    head: { ...her, haircut: 'fringeLong', hair: 'cocoa' },
    outfit: clothes('dungarees', ['#FFF4E2', '#9170F2', '#FFD25E'], '#5D7FB8', {
      print: 'artist-palette',
      sleeveColour: '#FFF4E2',
      hat: 'beret',
      hatColours: ['#9170F2', '#9170F2'],
    }),
    tone: 'violet',
  },
  musicTeacher: {
    body: woman,
    head: { ...her, haircut: 'partedLong', hair: 'ink' },
    outfit: clothes('plain', ['#FF7FA3', '#FFE1E9', '#FFFFFF'], '#7A4A6E', { print: 'musical-notes' }),
    tone: 'rose',
    earrings: '#FFFDF8',
  },
  scienceTeacher: {
    body: man,
    head: { ...his, haircut: 'parted', hair: 'cocoa' },
    outfit: clothes('labCoat', ['#FDFBF7', '#5CCBAE', '#4FA6FA'], '#4E5F94'),
    tone: 'mint',
    glasses: '#5A4560',
  },
  headmaster: {
    body: stout,
    head: { ...his, haircut: 'old', hair: 'silver', brow: { width: 0.075, colour: '#9C8F97' } },
    outfit: clothes('blazer', ['#5A5A7E', '#46466A', '#E2434F'], '#46466A'),
    tone: 'sky',
    glasses: '#5A4560',
    moustache: '#C9BDC2',
  },
  professor: {
    body: woman,
    head: { ...her, haircut: 'bob', hair: 'silver' },
    outfit: clothes('blazer', ['#8C7BC4', '#6F5FA8', '#FFE9A8'], '#4E4766'),
    tone: 'violet',
    glasses: '#5A4560',
  },
  tutor: {
    body: proportions(410, 60, 62, 152, 41, 36, 5, 24),
    head: { ...his, eyeScale: 0.94, haircut: 'boy', hair: 'ink' },
    outfit: clothes('knitted', ['#F3C77A', '#D9A13A', '#FFFDF8'], '#4E5F94'),
    tone: 'honey',
    glasses: '#4E5F94',
  },
  shopkeeper: {
    body: stout,
    head: { ...his, eyeScale: 0.82, haircut: 'old', hair: 'silver', brow: { width: 0.075, colour: '#9C8F97' } },
    outfit: clothes('dungarees', ['#FFF1D6', '#5FB35A', '#FFD25E'], '#7A5A48', {
      sleeve: 0.6,
      sleeveColour: '#FFF1D6',
      cuff: '#F3D9A8',
      print: 'shopping-bags',
    }),
    tone: 'leaf',
    moustache: '#C9BDC2',
  },
  aunt: {
    body: proportions(412, 61, 62, 150, 46, 46, 4, 26),
    head: { ...her, haircut: 'buns', hair: 'cocoa', band: '#FFD25E' },
    outfit: clothes('plain', ['#F7866F', '#FFE9A8', '#FFFDF8'], '#7D5A69', { print: 'hibiscus' }),
    tone: 'coral',
    earrings: '#FFD25E',
  },
  lady: {
    body: woman,
    head: { ...her, haircut: 'fringe', hair: 'ink' },
    outfit: clothes('coat', ['#C9A5F0', '#A97FDC', '#FFF3DF'], '#5A3340'),
    tone: 'violet',
    earrings: '#FFFDF8',
  },
  uncle: {
    body: stout,
    head: { ...his, haircut: 'neat', hair: 'cocoa', skin: 'tan' },
    outfit: clothes('checked', ['#F7A35C', '#B8602A', '#FFFDF8'], '#4E5F94'),
    tone: 'honey',
    moustache: '#76463A',
  },
  friendMei: {
    body: woman,
    head: { ...her, haircut: 'ponytail', hair: 'honey', band: '#3FC6A4' },
    outfit: clothes('hooded', ['#86E6C4', '#3FC6A4', '#FFFDF8'], '#5D7FB8'),
    tone: 'mint',
  },
  friendLi: {
    body: woman,
    head: { ...her, haircut: 'sweptLong', hair: 'ink' },
    outfit: clothes('knitted', ['#FFD3DC', '#FF9FB4', '#FFFDF8'], '#6E7FB8'),
    tone: 'rose',
    clip: 'cherry-blossom',
  },
  cousin: {
    body: teenager,
    head: { lashes: true, skin: 'fair', haircut: 'pigtails', hair: 'cocoa', band: '#F7666F' },
    outfit: clothes('striped', ['#FFFFFF', '#5FB3FA', '#FFFFFF'], '#4E5F94', { sleeve: 0.42 }),
    tone: 'sky',
  },
  ale: {
    body: pupil,
    head: { skin: 'tan', haircut: 'spike', hair: 'ink' },
    outfit: clothes('striped', ['#FFFFFF', '#F7666F', '#FFFFFF'], '#4F6FA8', { sleeve: 0.42 }),
    tone: 'honey',
  },
  xiaohe: {
    body: pupil,
    head: { lashes: true, skin: 'fair', haircut: 'bob', hair: 'honey' },
    outfit: clothes('hooded', ['#B79CF7', '#9170F2', '#FFFFFF'], '#5D7FB8', { cuff: '#9170F2' }),
    tone: 'violet',
    clip: 'cherry-blossom',
  },
  chubby: {
    body: { ...pupil, headWidth: 74, headHeight: 67, shoulder: 43, hip: 46, limb: 29 },
    head: { skin: 'fair', haircut: 'boy', hair: 'ink' },
    outfit: clothes('plain', ['#8FD36B', '#FFFDF8', '#FFFDF8'], '#5D6A94', { print: 'hamburger', sleeve: 0.42 }),
    tone: 'leaf',
  },
  bookish: {
    body: pupil,
    head: { lashes: true, skin: 'fair', haircut: 'fringeLong', hair: 'ink' },
    outfit: clothes('polo', ['#FFFDF8', '#4FA6FA', '#2F79D2'], '#4C82D8', { sleeve: 0.42, cuff: '#4FA6FA' }),
    tone: 'sky',
    glasses: '#5A4560',
  },
  sporty: {
    body: pupil,
    head: { lashes: true, skin: 'tan', haircut: 'ponytail', hair: 'ink', band: '#FFC24D' },
    outfit: clothes('jersey', ['#FFC24D', '#FFFDF8', '#F7666F'], '#F7666F', { sleeve: 0.42 }),
    tone: 'coral',
  },
} satisfies Record<string, Person>;

export type PersonName = keyof typeof people;
