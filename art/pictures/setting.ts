import { atlas, drawing, picture } from '#art/atlas';
import { sittingCat, standingBoy } from '#art/figure/standing';
import { rays } from '#art/kit/controls';
import { icon } from '#art/kit/icon';
import { blur, shadow } from '#art/kit/light';
import { circle, down, group, inside, place, rect } from '#art/kit/svg';
import { colours, pastels, tones } from '#art/kit/tones';
import { standingPerson } from '#art/people/person';

const SWITCH = { width: 187, height: 64 };

/** The groove in which the knob of a switch runs. */
function groove(light: string, dark: string) {
  const { width, height } = SWITCH;
  return drawing(width, height, [
    rect(0, 0, width, height, 32, down(dark, light)),
    group(
      rect(-6, -6, width + 12, height + 12, 38, { stroke: '#5A2F5E', strokeWidth: 12, opacity: 0.22, filter: blur(4) }),
      { clip: inside(rect(0, 0, width, height, 32)) },
    ),
  ]);
}

/** Father and son, hand in hand, for his day. */
function fathersDay() {
  const width = 516;
  const height = 470;
  return drawing(width, height, [
    group(
      [
        rect(0, 0, width, height, 0, down(...pastels.sky)),
        rays(width / 2, 250, 520, 0.5),
        place(204, 440, standingPerson('father', { mood: 'joy' }), { scale: 0.98 }),
        place(352, 440, standingBoy(30001, { mood: 'joy' }), { scale: 0.92 }),
        icon('red-heart', 88, 90, 74, { rotate: -14 }),
        icon('necktie', 434, 92, 74, { rotate: 12 }),
      ],
      { clip: inside(rect(0, 0, width, height, 28)) },
    ),
    rect(2, 2, width - 4, height - 4, 26, { stroke: '#FFFFFF', strokeWidth: 4 }),
  ]);
}

export default [
  atlas('setting', {
    'on.png': groove(tones.mint.light, tones.mint.lip),
    'off.png': groove('#F7E3C8', '#E4C29B'),
    'knob.png': drawing(64, 66, circle(32, 31, 28, { fill: colours.white, filter: shadow(3, 3, 0.3) })),
    'ring.png': drawing(140, 142, [
      circle(70, 69, 63, { fill: colours.white, filter: shadow(4, 4, 0.25) }),
      circle(70, 69, 58.5, colours.sand),
    ]),
    'chosen.png': drawing(142, 142, rect(4, 4, 134, 134, 32, { stroke: tones.coral.main, strokeWidth: 7 })),
  }),
  atlas('saveShot', {
    'out.png': () => drawing(190, 200, place(80, 184, sittingCat(), { scale: 1.08 })),
    'escape2.png': () => drawing(130, 130, icon('camera-with-flash', 65, 65, 104, { rotate: 12 })),
  }),
  picture('father/s1.png', fathersDay, { scale: 1.5 }),
];
