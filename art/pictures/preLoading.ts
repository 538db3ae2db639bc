import { atlas, type Drawing, drawing } from '#art/atlas';
import { cell, cross, discFace, face, paper, pressable, rays, ribbon, tickMark, well } from '#art/kit/controls';
import { blur, shadow } from '#art/kit/light';
import {
  badgeSurface,
  badgeTones,
  barSurface,
  barTones,
  buttonRadii,
  buttonTones,
  discSurface,
  faceSurface,
  ribbonSurface,
  ribbonTones,
  type SurfaceArt,
  shadowSurface,
  solidSurface,
  surfaces,
  windowSurface,
} from '#art/kit/surfaces';
import { circle, down, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, type PastelName, pastels, type TintName, tints, tones } from '#art/kit/tones';

/** Draws a art as small as it can be; the game stretches it. */
function drawSurface(art: SurfaceArt, draw: (w: number, h: number) => Svg): [string, Drawing] {
  const [left, top, right, bottom] = art.room;
  const [keepLeft, keepTop, keepRight, keepBottom] = art.keep;
  const w = keepLeft + keepRight + 4;
  const h = art.height ?? keepTop + keepBottom + 4;
  const content = group(draw(w, h), { transform: `translate(${left} ${top})` });
  const borders = {
    left: left + keepLeft,
    top: top + keepTop,
    right: right + keepRight,
    bottom: bottom + keepBottom,
  };
  return [art.skin.slice('preLoading/'.length), drawing(left + w + right, top + h + bottom, content, { borders })];
}

const buttons = (['large', 'small'] as const).flatMap((size) => {
  const radius = buttonRadii[size];
  return [
    drawSurface(solidSurface(size), (w, h) => rect(0, 0, w, h, radius, '#FFFFFF')),
    drawSurface(shadowSurface(size), (w, h) =>
      rect(0, 5, w, h, radius, { fill: colours.plum, opacity: 0.3, filter: blur(5) }),
    ),
    ...buttonTones.map((tone) => drawSurface(faceSurface(tone, size), (w, h) => face(0, 0, w, h, radius, tone, 15))),
  ];
});

const toast = (w: number, h: number) =>
  rect(0, 0, w, h, 36, { fill: colours.toast, fillOpacity: 0.94, filter: shadow(6, 8, 0.35) }) +
  rect(3, 3, w - 6, h - 6, 33, { stroke: '#FFE9C8', strokeWidth: 3, opacity: 0.5 });

const card = (w: number, h: number, radius: number, edge: number) =>
  rect(0, 0, w, h, radius, { fill: colours.white, filter: shadow(5, 6, 0.3) }) +
  rect(edge, edge, w - edge * 2, h - edge * 2, radius - edge, down(colours.paper, colours.cream));

const pillTab = (w: number, h: number, top: string, bottom: string) =>
  rect(0, 0, w, h, 22, down(top, bottom)) +
  rect(2, 2, w - 4, h - 4, 20, { stroke: '#FFFFFF', strokeWidth: 3, opacity: 0.55 });

/** A coloured pill with a white rim that stands out of its box. */
const rimmedPill = (w: number, h: number, top: string, bottom: string) =>
  rect(-3, -3, w + 6, h + 6, h / 2 + 3, { fill: '#FFFFFF', filter: shadow(2, 2, 0.26) }) +
  rect(0, 0, w, h, h / 2, down(top, bottom));

const grounds = [
  drawSurface(surfaces.paper, (w, h) => paper(0, 0, w, h)),
  drawSurface(surfaces.sheet, (w, h) => {
    const below = h + 60;
    return (
      rect(0, 0, w, below, 44, { fill: colours.white, filter: shadow(-5, 9, 0.3) }) +
      rect(8, 8, w - 16, below, 36, down(colours.paper, colours.sand))
    );
  }),
  drawSurface(surfaces.well, (w, h) => well(0, 0, w, h)),
  drawSurface(surfaces.cell, (w, h) => cell(0, 0, w, h, { colour: '#F3DDC0', width: 3 })),
  drawSurface(surfaces.cellChosen, (w, h) => cell(0, 0, w, h, { colour: tones.honey.main, width: 5 })),
  drawSurface(surfaces.cellWorn, (w, h) => cell(0, 0, w, h, { colour: tones.mint.main, width: 5 })),
  drawSurface(surfaces.cellSpecial, (w, h) => cell(0, 0, w, h, { colour: tones.violet.main, width: 5 })),
  drawSurface(surfaces.card, (w, h) => card(w, h, 36, 6)),
  drawSurface(surfaces.cardSmall, (w, h) => card(w, h, 26, 5)),
  drawSurface(surfaces.bubble, (w, h) => rect(0, 0, w, h, 28, { fill: colours.white, filter: shadow(4, 5, 0.26) })),
  drawSurface(
    surfaces.tab,
    (w, h) =>
      rect(0, 0, w, h + 40, 26, {
        fill: down('#FFF0D2', ['#F4CB96', 0.6], ['#E9B67C', 0.72]),
        filter: shadow(2, 3, 0.2),
      }) + rect(2, 2, w - 4, h + 36, 24, { stroke: '#FFFFFF', strokeWidth: 3, opacity: 0.5 }),
  ),
  drawSurface(
    surfaces.tabChosen,
    (w, h) =>
      rect(0, 0, w, h + 40, 28, { fill: colours.white, filter: shadow(-2, 4, 0.16) }) +
      rect(8, 8, w - 16, h + 40, 22, colours.paper),
  ),
  drawSurface(surfaces.pillTab, (w, h) => pillTab(w, h, '#FFF0D2', '#F5CF9C')),
  drawSurface(surfaces.pillTabLocked, (w, h) => pillTab(w, h, '#F0E6DF', '#E0D3CB')),
  drawSurface(
    surfaces.pillTabChosen,
    (w, h) =>
      rect(0, 0, w, h, 22, { fill: colours.white, filter: shadow(3, 4, 0.22) }) +
      rect(2, 2, w - 4, h - 4, 20, { stroke: tones.coral.light, strokeWidth: 4 }),
  ),
  drawSurface(surfaces.cover, (w, h) => rect(0, 0, w, h, 22, { fill: colours.plum, opacity: 0.36 })),
  drawSurface(surfaces.focus, (w, h) => rect(2, 2, w - 4, h - 4, 22, { stroke: tones.honey.main, strokeWidth: 4 })),
  drawSurface(
    surfaces.counter,
    (w, h) =>
      rect(0, 0, w, h, 24, { fill: colours.white, filter: shadow(4, 4, 0.28) }) +
      rect(4, 4, w - 8, h - 8, 20, down(colours.sand, '#FFF0D9')),
  ),
  drawSurface(surfaces.toast, toast),
  drawSurface(
    surfaces.track,
    (w, h) => rect(0, 0, w, h, h / 2, '#E9CFB6') + rect(1, 1, w - 2, h / 2, h / 4, { fill: '#8A5A4A', opacity: 0.16 }),
  ),
  drawSurface(surfaces.discRim, (w, h) =>
    circle(w / 2, h / 2, h / 2, { fill: colours.white, filter: shadow(5, 5, 0.3) }),
  ),
  drawSurface(
    surfaces.done,
    (w, h) =>
      rect(0, 0, w, h, h / 2, '#E3F6EE') +
      rect(1.5, 1.5, w - 3, h - 3, h / 2 - 1.5, { stroke: '#A6DFCB', strokeWidth: 3 }),
  ),
  drawSurface(surfaces.number, (w, h) => rimmedPill(w, h, '#FF7A6E', '#EE3B4F')),
];

const bars = barTones.map((tone) =>
  drawSurface(
    barSurface(tone),
    (w, h) =>
      rect(0, 0, w, h, h / 2, down(tones[tone].light, tones[tone].main)) +
      rect(h * 0.3, h * 0.16, w - h * 0.6, h * 0.26, 9, { fill: '#FFFFFF', opacity: 0.5 }),
  ),
);

const badges = badgeTones.map((tone) =>
  drawSurface(badgeSurface(tone), (w, h) => rimmedPill(w, h, tones[tone].light, tones[tone].main)),
);

const ribbons = ribbonTones.map((tone) => drawSurface(ribbonSurface(tone), (w) => ribbon(w / 2, 0, w, tone)));

const windows = (Object.keys(pastels) as PastelName[]).map((pastel) =>
  drawSurface(
    windowSurface(pastel),
    (w, h) =>
      rect(0, 0, w, h, 24, down(...pastels[pastel])) +
      rect(2, 2, w - 4, h - 4, 22, { stroke: '#FFFFFF', strokeWidth: 4, opacity: 0.85 }),
  ),
);

const discs = (Object.keys(tints) as TintName[]).map((tint) =>
  drawSurface(discSurface(tint), (w, h) => discFace(w / 2, h / 2, h, tint)),
);

const raysIn = (w: number, h: number, radius: number) =>
  drawing(w, h, group(rays(w / 2, h / 2, Math.max(w, h) * 0.8), { clip: inside(rect(4, 4, w - 8, h - 8, radius)) }));

const closeCross = drawing(98, 104, [
  pressable(18, 16, 62, 62, 31, 'coral', { rim: 6, lip: 6 }),
  cross(49, 44.5, 62, tones.coral.outline),
]);

const chevron = (w: number, h: number, d: string, colour: string, width: number) =>
  drawing(w, h, path(d, { stroke: colour, strokeWidth: width }));

/** The busy indicator: a pinwheel on a disc of its own, so that it belongs to nothing behind it. */
const turningPinwheel = (step: number): Drawing =>
  drawing(78, 95, [
    circle(39, 47, 32, { fill: colours.white, filter: shadow(3, 4, 0.35) }),
    circle(39, 47, 29, down(colours.paper, colours.cream)),
    ...(['coral', 'honey', 'leaf', 'coral', 'honey', 'leaf'] as const).map((tone, i) =>
      place(39, 47, path('M0 0 C-3 -12 5 -24 17 -20 C11 -15 10 -7 0 0Z', down(tones[tone].light, tones[tone].main)), {
        rotate: (i + step) * 60,
      }),
    ),
    circle(39, 47, 3.5, colours.white),
  ]);

/** Only the very middle of a plain ground is stretched: the packing leaves traces that would show on a whole screen. */
const PLAIN = { left: 4, top: 4, right: 4, bottom: 4 };

const marks: [string, Drawing][] = [
  ['loading_icon_01.png', turningPinwheel(0)],
  ['loading_icon_02.png', turningPinwheel(1)],
  ['loading_icon_03.png', turningPinwheel(2)],
  ['tips.png', drawSurface(surfaces.toast, toast)[1]],
  ['close.png', closeCross],
  [
    'back.png',
    drawing(110, 114, [
      pressable(15, 12, 80, 80, 40, 'milk', { rim: 5, lip: 7, fill: down('#FFFFFF', '#FFF0DA') }),
      path('M62 32 L45 48.5 L62 65', { stroke: '#8A5A3C', strokeWidth: 10 }),
    ]),
  ],
  [
    'plus.png',
    drawing(46, 50, [
      pressable(6, 5, 34, 34, 17, 'mint', { lip: 4 }),
      path('M23 13 v14 M16 20 h14', { stroke: '#FFFFFF', strokeWidth: 5 }),
    ]),
  ],
  [
    'dot.png',
    drawing(40, 42, [
      circle(20, 19, 15, { fill: '#FFFFFF', filter: shadow(2, 2, 0.3) }),
      circle(20, 19, 12, down('#FF7A6E', '#EE3B4F')),
      group(rect(13, 12, 8, 6, 3, '#FFFFFF'), { opacity: 0.6 }),
    ]),
  ],
  ['disc-cream.png', drawing(48, 48, circle(24, 24, 23.5, '#FFF8E8'))],
  ...(['violet', 'grey'] as const).map((tone): [string, Drawing] => {
    const colour = tones[tone].outline;
    const play = path('M17 11 L29 19 L17 27Z', { fill: colour, stroke: colour, strokeWidth: 3.4 });
    return [`advert-${tone}.png`, drawing(44, 38, rect(2, 2.4, 40, 33.2, 10, '#FFFFFF') + play)];
  }),
  ['tick.png', drawing(30, 30, tickMark(15, 14.5, 34, tones.mint.lip, 6.4))],
  [
    'owned.png',
    drawing(44, 46, [
      circle(22, 21, 20, { fill: colours.white, filter: shadow(2, 2, 0.25) }),
      circle(22, 21, 17, down(tones.mint.light, tones.mint.main)),
      tickMark(22, 21, 34, '#FFFFFF'),
    ]),
  ],
  [
    'check-on.png',
    drawing(54, 58, [
      pressable(4, 3, 46, 46, 15, 'mint', { lip: 5 }),
      path('M16 24 l8 8 l14 -16', { stroke: '#FFFFFF', strokeWidth: 7 }),
    ]),
  ],
  [
    'check-off.png',
    drawing(54, 58, [well(4, 3, 46, 46, 15), rect(6, 5, 42, 42, 13, { stroke: '#D9B48C', strokeWidth: 3 })]),
  ],
  ...([true, false] as const).map((isOn): [string, Drawing] => [
    isOn ? 'switch-on.png' : 'switch-off.png',
    drawing(92, 44, [
      rect(0, 0, 92, 44, 22, isOn ? tones.mint.main : '#E9CFB6'),
      rect(2, 2, 88, 18, 9, { fill: isOn ? '#0E5A4C' : '#8A5A4A', opacity: 0.18 }),
    ]),
  ]),
  ['knob.png', drawing(46, 48, circle(23, 22, 19, { fill: colours.white, filter: shadow(2, 2, 0.3) }))],
  ['seam.png', drawing(16, 5, path('M4 2.5 H12', { stroke: '#FFFFFF', strokeWidth: 3 }))],
  ['rays.png', raysIn(120, 120, 14)],
  ['rays-wide.png', raysIn(258, 111, 10)],
  [
    'bubble-tail.png',
    drawing(
      60,
      48,
      group(path('M12 0 q4 22 -6 32 q26 -4 36 -32Z', { fill: colours.white, filter: shadow(4, 5, 0.26) }), {
        clip: inside(rect(0, 3, 60, 45, 0)),
      }),
    ),
  ],
  ['arrow-right.png', chevron(22, 34, 'M6 6 l10 11 l-10 11', colours.ink3, 7)],
  ['arrow-down.png', chevron(34, 24, 'M6 6 l11 12 l11 -12', tones.honey.lip, 7)],
  ['bar-mark.png', drawing(40, 7, rect(0, 0, 40, 7, 3.5, tones.coral.main))],
  [
    'fade.png',
    drawing(8, 48, rect(-2, 0, 12, 48, 0, down([colours.sand, 0, 0], [colours.sand, 1, 0.95])), {
      borders: { left: 1, top: 0, right: 1, bottom: 0 },
    }),
  ],
  [
    'mask.png',
    drawing(8, 8, rect(-2, -2, 12, 12, 0, { fill: colours.mask, opacity: 0.64 }), {
      borders: PLAIN,
    }),
  ],
  ['black.png', drawing(8, 8, rect(-2, -2, 12, 12, 0, '#2A1230'), { borders: PLAIN })],
  ['white.jpg', drawing(8, 8, rect(-2, -2, 12, 12, 0, colours.white), { borders: PLAIN })],
];

export default atlas(
  'preLoading',
  Object.fromEntries([...buttons, ...grounds, ...bars, ...badges, ...ribbons, ...windows, ...discs, ...marks]),
  { scale: 1.5 },
);
