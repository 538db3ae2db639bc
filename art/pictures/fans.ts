import { atlas, drawing, picture } from '#art/atlas';
import { icon } from '#art/kit/icon';
import { circle, define, group, path, rect, type Svg } from '#art/kit/svg';
import { type ChildsDrawing, drawingNumber, drawings, type Ground } from '#content/items/drawings';

const WIDTH = 272;
const HEIGHT = 204;

/** The heart on a drawing: full while the player has likes to give. */
const like = (isLeft: boolean) => () => drawing(84, 84, icon(isLeft ? 'red-heart' : 'white-heart', 42, 40, 74));

/** Nothing that a child draws has a straight edge, and the paper shows through. */
const crayon = (seed: number): string =>
  define(
    `<filter x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">` +
      `<feTurbulence type="fractalNoise" baseFrequency="0.045" numOctaves="2" seed="${seed}" result="wobble"/>` +
      `<feDisplacementMap in="SourceGraphic" in2="wobble" scale="13" xChannelSelector="R" yChannelSelector="G" result="drawn"/>` +
      `<feTurbulence type="fractalNoise" baseFrequency="0.5" numOctaves="2" seed="${seed + 7}"/>` +
      `<feColorMatrix type="matrix" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 -5 3.6" result="grain"/>` +
      `<feComposite in="drawn" in2="grain" operator="in"/></filter>`,
  );

/** Filled with one long line, back and forth. */
function scribble(top: number, bottom: number, colour: string): Svg {
  const turns = Array.from({ length: 16 }, (_, i) => `L${i * 18 + 4} ${i % 2 ? top : bottom}`);
  return path(`M-8 ${top} ${turns.join(' ')}`, { stroke: colour, strokeWidth: 13, opacity: 0.72 });
}

const dots = (colour: string, size: number): Svg =>
  Array.from({ length: 14 }, (_, i) => circle((i * 83 + 20) % WIDTH, (i * 47 + 14) % 130, size, colour)).join('');

const drops = Array.from({ length: 12 }, (_, i) =>
  path(`M${(i * 71 + 16) % WIDTH} ${(i * 37 + 12) % 120} l-5 15`, { stroke: '#4FA6FA', strokeWidth: 5 }),
).join('');

const grounds: Record<Ground, Svg> = {
  meadow: scribble(8, 34, '#8CCBF4') + scribble(160, 200, '#74C64F'),
  sea: scribble(128, 200, '#4FA6FA'),
  night: scribble(6, 198, '#5B6BB5') + dots('#FFE27A', 3.5),
  snow: scribble(8, 120, '#93C6EE') + dots('#FFFDF8', 5),
  rain: scribble(8, 30, '#A9B4C9') + drops + scribble(172, 200, '#9C8FB8'),
  room: scribble(152, 200, '#EDB273') + path('M8 150 H264', { stroke: '#C97F48', strokeWidth: 6 }),
  paper: '',
};

function scene({ ground, shows }: ChildsDrawing, seed: number): Svg {
  const [first, second] = shows;
  const things = second
    ? icon(first!, 96, 118, 122, { flat: true, rotate: -5 }) + icon(second, 208, 76, 76, { flat: true, rotate: 8 })
    : icon(first!, 136, 108, 148, { flat: true, rotate: seed % 2 ? 4 : -4 });
  return rect(0, 0, WIDTH, HEIGHT, 0, '#FFFBF3') + group(grounds[ground] + things, { filter: crayon(seed) });
}

export default [
  atlas('fans', { 'tr_icon_00.png': like(false), 'tr_icon_01.png': like(true) }, { scale: 1.5 }),
  ...drawings.flatMap((ofYear, year) =>
    ofYear.map((it, place) => {
      const id = drawingNumber(year, place);
      return picture(`fansPhoto/${id}.png`, () => drawing(WIDTH, HEIGHT, scene(it, id)), {
        scale: 1.25,
        quality: 65,
        opaque: true,
      });
    }),
  ),
];
