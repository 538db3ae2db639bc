/*
 * Holds one photograph for each job, found by its number from 1 to 21; another number finds
 * undefined. In each of them the same boy, 80001, stands with somebody else, and his job shows in
 * what he wears, in the place and in the things around him. The clothes come from the small
 * builders and constants above the list, which a scene uses as they are or spreads and changes.
 * Positions are written out by hand: things on a table have a y slightly above the table's, such
 * as -72 on the table at -64 in photograph 6, so they have to move with it.
 */
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { circle, path, place, rect } from '#art/kit/svg';
import { lightStick, sheet, steam, thumbInFront } from '../belongings';
import { cat } from '../cats';
import { screwJar } from '../feastProps';
import { solid, thing } from '../layers';
import type { Photo } from '../Photo';
import { arms, boy, person } from '../people';
import { held, hoop, table } from '../props';
import { paintedHorse, youngRadish } from '../yardProps';

/**
 * One arm as arms takes it, a pair of numbers. Ten of the photographs share it, from the cousin in
 * 2 to Dayong in 21, so a change here moves an arm in all of them. It is handed over as the first
 * arm and the second one does the acting; only in 15, where the boy just looks up, do both arms
 * rest. The const assertion makes it a readonly pair and not a list of numbers of any length,
 * which also keeps one scene from altering it for the others in typed code.
 */
const rest = [9, 1] as const;
/**
 * The second arm of the boy in 6, 10 and 17 and of Ale in 18, and both arms of the boy at the
 * laptop in 14. Scenes that need a slightly different bend write their own pair: the violin in 7
 * has -30 with 0.6 and 0.66, and the shopkeeper in 12 has -34 with 0.62. Those do not follow when
 * this one is changed. Where something is held as well, as the pen in 6, the pencil in 10 and the
 * garlic in 18, it goes with this arm, so look at those three after a change.
 */
const asked = [-30, 0.62] as const;

/** What he wears to work. */
const shirt = (colour: string, dark: string) =>
  ({
    top: 'plain',
    colours: [colour, dark, '#FFFDF8'],
    sleeveColour: colour,
    print: undefined,
    skirt: 0,
    trousers: '#4E4766',
  }) as const;
/**
 * Sports clothes for 3, 4 and 9, which differ only in the colour handed in. That colour is used
 * twice, as the first of the three colours and for the sleeves, so body and sleeves cannot drift
 * apart: '#3FC6A4' gives the colours '#3FC6A4', '#FFFDF8' and '#FFD25E' with sleeves in '#3FC6A4'.
 * The other two colours, the trousers and both lengths are fixed here for all three photographs.
 * Unlike shirt it sets a sleeve and a trouser length, and it takes no darker shade.
 */
const jersey = (colour: string) =>
  ({
    top: 'jersey',
    colours: [colour, '#FFFDF8', '#FFD25E'],
    sleeve: 0.42,
    sleeveColour: colour,
    skirt: 0,
    trousers: '#4E5F94',
    trouserLength: 0.4,
  }) as const;
/**
 * A constant and not a function, because 7, 8 and 12 wear it in the same colours; all three hold
 * this one object, so a scene that wants a change should spread it into a new one. The blue stands
 * here twice, as the first colour and as the sleeve colour, and nothing links the two: change
 * both, or the sleeves will no longer match the jacket. It names no trousers, whereas shirt and
 * jersey both do, so their colour is not decided here.
 */
const suit = { top: 'blazer', colours: ['#5A6A9E', '#46568A', '#F7666F'], skirt: 0, sleeveColour: '#5A6A9E' } as const;
/**
 * The trousers have to come after the spread. shirt brings '#4E4766', and the later key replaces
 * it with '#5F83C0', the colour of the top, which turns two garments into one; with the spread
 * last the dark trousers would return. The mechanic in 21 wears it as it is, and the gardener's
 * helper in 16 spreads it once more to add a straw hat. The red racing clothes in 20 follow the
 * same pattern but are written out there, so they do not change with this one.
 */
const overall = { ...shirt('#5F83C0', '#4A6AA4'), trousers: '#5F83C0' } as const;

/**
 * Only a hat and its colours, without any clothes, so that it can go on top of something else. In
 * 11 father gets it alone, while the boy gets it spread together with a shirt. The two share no
 * key, so their order there makes no difference; that would change if a hat were ever added to
 * shirt, and then the helmet would have to stay last to win. The const assertion keeps 'cap' as
 * that exact word in the type, where it would otherwise widen to any string.
 */
const helmet = { hat: 'cap', hatColours: ['#FFC24D', '#E9A03A'] } as const;

/** An ordinary day in each of the jobs, by its number: beside him stands whoever knew it first. */
export const jobs: Readonly<Record<number, Photo>> = {
  /** It still has five legs. It must have been fast. */
  1: {
    place: 'emptyRoom',
    distance: 'half',
    zoom: 0.74,
    at: [0, -262],
    scene: [
      solid(-170, -500, 340, 330, [
        rect(-150, -480, 300, 300, 14, { fill: '#E9A93A', filter: soft(6) }),
        rect(-132, -462, 264, 264, 6, '#FFFDF2'),
        place(-4, -214, paintedHorse(0, 0, 0.62)),
      ]),
      person('artTeacher', -214, 16, arms([7, 0.62], [112, 0.8], { head: 4 }), 'joy', { looks: [0.7, -0.2] }),
      boy(80001, 214, 20, 'shy', 'smiling', { wears: shirt('#F7B267', '#D98A42'), marks: ['paint'] }),
    ],
  },
  /** He has left her the corner. */
  2: {
    place: 'photoStudio',
    distance: 'half',
    zoom: 0.84,
    at: [0, -242],
    scene: [
      // A kitchen, late in the evening, seen from the yard.
      solid(-100, -560, 240, 240, [
        rect(-78, -540, 196, 196, 10, { fill: '#FFFDF8', filter: soft(5) }),
        rect(-62, -524, 164, 164, 4, '#3F4277'),
        rect(-18, -490, 76, 84, 4, '#FFD98A'),
        path('M20 -490 v84 M-18 -448 h76', { stroke: '#3F4277', strokeWidth: 6 }),
      ]),
      person('cousin', 186, 10, arms(rest, [150, 0.5]), 'laugh', { stage: 8, looks: [-0.6, 0.2] }),
      boy(80001, -154, 20, arms([-24, 0.66], [-24, 0.66], { head: 4 }), 'joy', {
        wears: shirt('#8FAF7A', '#6C8C58'),
        before: held('camera-with-flash', 110, 0, -14),
      }),
    ],
    front: thumbInFront(470, 372),
  },
  /** Nobody had called the last lap. */
  3: {
    place: 'sportsField',
    light: 'evening',
    distance: 'half',
    zoom: 0.8,
    at: [0, -236],
    scene: [
      person('sportsTeacher', 152, -10, arms(rest, [-158, 0.5]), 'touched', { marks: ['tears'], looks: [-0.7, 0] }),
      boy(80001, -86, 20, 'cheer', 'laugh', {
        wears: jersey('#F7666F'),
        marks: ['sweat'],
        both: icon('1st-place-medal', 0, 150, 92),
      }),
    ],
    air: 'confetti',
  },
  /** Laugh first, then stand. */
  4: {
    place: 'playground',
    light: 'morning',
    distance: 'whole',
    zoom: 0.86,
    at: [0, -214],
    scene: [
      person('gatekeeper', -246, -50, 'proud', 'content', { scale: 0.9 }),
      boy(80001, -100, -20, arms([74, 0.62], [74, 0.62]), 'laugh', { wears: jersey('#3FC6A4') }),
      person('xiaoyu', 58, 30, arms([74, 0.62], [74, 0.62], { lean: 7 }), 'laugh', { stage: 4 }),
      person('dousha', 176, 34, arms([74, 0.62], [96, 0.8], { lean: -8 }), 'laugh', { stage: 4 }),
      person('miaomiao', 288, 30, arms([74, 0.62], [74, 0.62], { lean: 4 }), 'joy', { stage: 4 }),
    ],
  },
  /** The result of the research: hold him first. */
  5: {
    place: 'classroom',
    distance: 'half',
    zoom: 0.8,
    at: [0, -228],
    scene: [
      person('nurseryTeacher', 156, 10, 'hold', 'touched', { looks: [-0.7, 0.3] }),
      boy(80001, -90, 20, arms([-20, 0.6], [-20, 0.6], { head: 8 }), 'content', {
        wears: shirt('#9DC3F0', '#6F9AD0'),
        embraces: { who: 'ale', stage: 2, mood: 'sad', x: 0, y: 40 },
      }),
    ],
  },
  /** Forty years of telling, and at last he hears the end. */
  6: {
    place: 'library',
    light: 'lamp',
    distance: 'half',
    zoom: 0.9,
    at: [0, -226],
    scene: [
      person('professor', -130, 14, arms([-24, 0.66], [-24, 0.66], { head: 6 }), 'moved', {
        looks: [0.2, 0.9],
        before: held('open-book', 130, 0, -12),
      }),
      boy(80001, 126, 22, arms(rest, asked), 'smiling', {
        wears: shirt('#C9A27E', '#A47E5C'),
        looks: [-0.8, 0],
        right: held('fountain-pen', 66, 0, -20),
      }),
      table(0, -64, 620, '#C98A58'),
      thing('books', 214, -72, 110),
      thing('wolf', -232, -72, 84),
    ],
  },
  /** The beat in which nobody breathes. Grandfather sneezed. */
  7: {
    place: 'stage',
    light: 'stage',
    distance: 'half',
    zoom: 0.84,
    at: [0, -242],
    scene: [
      person('musicTeacher', -140, 0, arms([120, 0.8], [120, 0.8]), 'content', { looks: [0.6, 0] }),
      boy(80001, 118, 20, arms([-30, 0.6], [-30, 0.66], { head: -8 }), 'dream', {
        wears: suit,
        before: held('violin', 170, 6, 4, 20),
      }),
    ],
  },
  /** Both sides have won. The tea was hers. */
  8: {
    place: 'hall',
    distance: 'half',
    zoom: 0.82,
    at: [0, -230],
    scene: [
      person('grandfather', -226, -20, arms([7, 0.62], [64, 0.8]), 'joy', { scale: 0.92, looks: [0.8, 0] }),
      person('nana', 232, -20, arms([64, 0.8], [7, 0.62]), 'joy', { scale: 0.92, looks: [-0.8, 0] }),
      boy(80001, 0, 20, 'open', 'laugh', { wears: suit }),
      table(0, -56, 640, '#B9764E'),
      thing('teapot', 0, -62, 100),
      thing('teacup-without-handle', -132, -62, 60),
      thing('teacup-without-handle', 132, -62, 60),
    ],
  },
  /** Fifteen years above her head, and now she shouts the loudest. */
  9: {
    place: 'gym',
    distance: 'whole',
    zoom: 0.84,
    at: [0, -250],
    scene: [
      hoop(196, -10),
      thing('basketball', 92, -500, 74),
      boy(80001, -24, 10, 'shoot', 'joy', { wears: jersey('#FF9A3D'), looks: [0.6, -0.8] }),
      person('friendLi', -216, 40, 'cheer', 'laugh', { looks: [0.8, -0.4] }),
    ],
    air: 'confetti',
  },
  /** Page after page, somebody sits on the words. */
  10: {
    place: 'study',
    light: 'lamp',
    distance: 'half',
    zoom: 0.9,
    at: [0, -222],
    scene: [
      person('chengzi', -142, 14, arms([7, 0.62], [60, 0.62]), 'laugh', { stage: 8, looks: [0.6, 0.6] }),
      boy(80001, 128, 20, arms(rest, asked, { head: -5 }), 'resigned', {
        wears: shirt('#B79BF0', '#8F70D0'),
        looks: [-0.6, 0.8],
        right: held('pencil', 66, 0, -22),
      }),
      table(0, -66, 640, '#E0A56E'),
      solid(
        -110,
        -130,
        240,
        80,
        place(4, -72, sheet(210, 40, [rect(-100, -16, 200, 32, 0, '#FFF6E6')], '#FFFDF8', -2)),
      ),
      cat(4, -84, { does: 'loaf', eyes: 'shut', scale: 1 }),
    ],
  },
  /** Not a screw too many. So he has brought his own. */
  11: {
    place: 'rooftop',
    light: 'evening',
    distance: 'half',
    zoom: 0.84,
    at: [0, -244],
    scene: [
      person('father', -124, 10, 'carry', 'touched', {
        stage: 8,
        marks: ['tear'],
        both: place(0, -20, screwJar()),
        wears: helmet,
      }),
      boy(80001, 126, 20, arms([50, 0.74], [-20, 0.7], { head: -4 }), 'smiling', {
        wears: { ...shirt('#FFFDF8', '#D9E4F2'), ...helmet },
        looks: [-0.8, 0],
      }),
    ],
  },
  /** Thirtieth floor. First of all, the sweet. */
  12: {
    place: 'office',
    distance: 'half',
    zoom: 0.9,
    at: [0, -226],
    scene: [
      person('shopkeeper', -130, 10, arms(rest, [-34, 0.62]), 'joy', {
        looks: [0.6, 0.3],
        right: held('candy', 70, 0, -22),
      }),
      boy(80001, 128, 20, 'hold', 'laugh', { wears: suit, looks: [-0.8, 0.1] }),
      table(0, -62, 640, '#C98A58'),
      thing('ledger', -50, -70, 96),
      thing('abacus', 206, -70, 96),
    ],
  },
  /** Something boils over. The noise is right. */
  13: {
    place: 'classroom',
    pan: 60,
    light: 'morning',
    distance: 'half',
    zoom: 0.9,
    at: [0, -226],
    scene: [
      person('scienceTeacher', -150, 10, 'amazed', 'joy', { marks: ['soot'], looks: [0.6, 0.3] }),
      boy(80001, 138, 20, arms(rest, [112, 0.8]), 'laugh', { wears: { ...shirt('#FFFDF8', '#DCE6F4'), skirt: 50 } }),
      table(0, -62, 640, '#9FB8C8'),
      thing('microscope', 190, -70, 130),
      thing('alembic', -10, -70, 130),
      steam(-10, -200, 120),
      thing('test-tube', -196, -70, 84),
    ],
    air: 'bubbles',
  },
  /** The program asks why. A good question. */
  14: {
    place: 'study',
    light: 'evening',
    distance: 'half',
    zoom: 0.92,
    at: [0, -222],
    scene: [
      person('tutor', -126, 14, arms([7, 0.62], [-150, 0.44], { head: 8 }), 'wonder', { looks: [0.5, 0.8] }),
      boy(80001, 120, 20, arms(asked, asked), 'smiling', { wears: shirt('#7FA6D8', '#5C82B4'), looks: [-0.5, 0.5] }),
      table(0, -66, 640, '#C98A58'),
      thing('laptop', 40, -74, 170),
      thing('hot-beverage', -196, -74, 62),
      thing('red-question-mark', 40, -128, 42),
    ],
  },
  /** It really was on its way. */
  15: {
    place: 'mountain',
    light: 'night',
    distance: 'half',
    zoom: 0.8,
    at: [0, -258],
    scene: [
      solid(-60, -620, 240, 220, [
        circle(60, -470, 66, '#FFF3C0'),
        circle(38, -484, 11, '#F3DC94'),
        circle(82, -450, 15, '#F3DC94'),
      ]),
      person('xiaohe', -156, 10, arms(rest, [150, 0.8]), 'wonder', { stage: 8, looks: [0.6, -0.9] }),
      boy(80001, 40, 16, arms(rest, rest, { head: 5 }), 'content', {
        wears: { ...shirt('#5A6A9E', '#46568A'), top: 'puffer' },
        looks: [0.3, -0.9],
      }),
      thing('telescope', 204, 10, 230),
    ],
    air: 'fireflies',
  },
  /** Radishes don't hurry. Sit down. */
  16: {
    place: 'vegetableBed',
    light: 'morning',
    distance: 'whole',
    zoom: 1.02,
    at: [0, -176],
    scene: [
      person('gardener', -156, -20, 'proud', 'joy', { looks: [0.7, 0.3] }),
      boy(80001, 92, 10, 'squat', 'smiling', {
        wears: { ...overall, hat: 'straw', hatColours: ['#F6D08A', '#8FAF7A'] },
        looks: [-0.2, 0.9],
      }),
      youngRadish(-34, 60, 1.3),
      youngRadish(212, 66, 1.1),
      youngRadish(-250, 70, 1),
    ],
  },
  /** Live, every evening at eight, and dinner is getting cold. */
  17: {
    place: 'bedroom',
    light: 'lamp',
    distance: 'half',
    zoom: 0.88,
    at: [0, -232],
    scene: [
      person('aunt', 168, -40, arms([-20, 0.7], [140, 0.5]), 'roaring', {
        scale: 0.94,
        looks: [-0.7, 0.2],
        left: held('steaming-bowl', 92, 0, -18),
      }),
      boy(80001, -70, 20, arms(rest, asked), 'laugh', { wears: shirt('#FF9AB0', '#E0708C'), looks: [0.9, 0] }),
      table(-40, -62, 460, '#E0A56E'),
      thing('studio-microphone', -196, -68, 130),
      thing('mobile-phone', 66, -68, 84),
    ],
  },
  /** Two knocks on the wall. The guests think of builders. */
  18: {
    place: 'noodleShop',
    light: 'lamp',
    distance: 'half',
    zoom: 0.9,
    at: [0, -226],
    scene: [
      person('ale', -132, 14, arms([7, 0.62], asked), 'laugh', {
        stage: 8,
        looks: [0.7, 0.2],
        right: held('garlic', 58, 0, -18),
      }),
      boy(80001, 124, 20, 'carry', 'joy', {
        wears: shirt('#FFFDF8', '#E6DCCB'),
        both: held('steaming-bowl', 130, 0, -22),
        looks: [-0.3, 0.5],
      }),
      table(0, -56, 640, '#C98A58'),
      thing('pot-of-food', -206, -64, 120),
      thing('leafy-green', 214, -64, 80),
    ],
  },
  /** Among ten thousand voices, one that asks whether he has eaten. */
  19: {
    place: 'stage',
    light: 'stage',
    distance: 'half',
    zoom: 0.82,
    at: [0, -240],
    scene: [
      boy(80001, -84, -20, arms([120, 0.86], [44, 0.62]), 'laugh', {
        wears: {
          top: 'festive',
          colours: ['#F3EAFF', '#9170F2', '#FFD25E'],
          sleeveColour: '#F3EAFF',
          skirt: 0,
          trousers: '#F3EAFF',
        },
        right: held('microphone', 70, 4, -16, 10),
        looks: [0.7, 0.4],
      }),
      person('grandmother', 150, 60, arms(rest, [150, 0.8]), 'roaring', {
        right: place(0, 0, lightStick('#FF7FA3', 12)),
        looks: [-0.7, -0.2],
      }),
    ],
    air: 'confetti',
  },
  /** A minute and twenty. By the long way round. */
  20: {
    place: 'sportsField',
    light: 'noon',
    distance: 'half',
    zoom: 0.8,
    at: [0, -226],
    scene: [
      person('uncle', -160, -10, arms([7, 0.62], [110, 0.9]), 'doubtful', { looks: [0.6, 0.2] }),
      boy(80001, 110, -10, 'proud', 'laugh', { wears: { ...shirt('#F7666F', '#D2434F'), trousers: '#F7666F' } }),
      thing('racing-car', 0, 40, 340),
    ],
  },
  /** The car is mended. The umbrella goes with it. */
  21: {
    place: 'lane',
    distance: 'half',
    zoom: 0.8,
    at: [0, -232],
    scene: [
      person('dayong', 150, -10, arms(rest, [60, 0.7]), 'joy', {
        stage: 8,
        right: held('closed-umbrella', 150, 4, 20),
        looks: [-0.6, 0.2],
      }),
      boy(80001, -112, -10, arms([7, 0.62], [60, 0.7]), 'laugh', {
        wears: overall,
        marks: ['soot'],
        right: held('wrench', 90, 6, -20),
      }),
      thing('automobile', 0, 50, 330),
      path('M-330 66 H330', { stroke: '#00000010', strokeWidth: 8 }),
    ],
  },
};
