/*
 * Lays out the choice of an outing's length: the father's words in a panel above, and three cards
 * below, each with a picture button and a line for the time. The helpers build the parts of a
 * card, so the three differ only in ground, colour and pictures. The middle card alone gets the
 * chosen ground, and nothing in the layout switches it later.
 */
import { anchor, type Blueprint, box, image, label, layout, rich } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { scaleButton } from '#game/uicustom/ScaleButton';
import { htmlDiv } from '#script/HtmlDiv';
import { colours, letters, mask, panel, pictureWindow, surface } from '#ui/kit';

/**
 * Boxes 212 wide at x -346, -106 and 134 leave gaps of 28 and end at 346, flush with the panel
 * above.
 */
const CARD = { w: 212, h: 286 };
/**
 * With a margin of 18 on both sides this fills the card's width of 212. The pictures are placed by
 * shares of it: centres at about 51 and 125, so two of 70 stand side by side with about 4 between
 * them. A fifth name would start a third row outside the window.
 */
const WINDOW = 176;

/** Four things that one may meet on the way. */
const sights = (names: readonly string[]) =>
  Object.fromEntries(
    names.map((name, i): [string, Blueprint] => [
      `sight${i}`,
      image({
        skin: name,
        x: WINDOW * (0.29 + 0.42 * (i % 2)),
        y: WINDOW * (0.29 + 0.42 * Math.floor(i / 2)),
        w: 70,
        h: 70,
        anchor: [0.5, 0.5],
      }),
    ]),
  );

/**
 * The ground and the button share CARD, so the whole card takes the tap.
 */
const face = (kind: 'cell' | 'cellChosen', pastel: 'sky' | 'honey' | 'mint', names: readonly string[]) =>
  scaleButton(CARD, {
    ground: surface(kind, CARD),
    window: pictureWindow({ x: 18, y: 18, w: WINDOW, h: WINDOW, pastel, rays: false }, sights(names)),
  });

/**
 * Starts 12 below the window, which ends at 194. It has no text here and is a sibling of the
 * button, not its child.
 */
const time = () =>
  htmlDiv({
    size: 27,
    bold: true,
    color: colours.ink,
    align: 'center',
    valign: 'middle',
    x: 18,
    y: 206,
    w: WINDOW,
    h: 60,
  });

/** How long the first outing shall be. Only the shortest one can be chosen. */
export const GuideOutUI = layout('GuideOut', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        spContent: panel(
          { x: -346, y: -330, w: 692, h: 216 },
          {
            portrait: surface(
              'card',
              { x: 28, y: -34, w: 173, h: 203 },
              { imgIcon: image({ skin: 'npc/ba_normal.jpg', x: 7, y: 7, w: 159, h: 189, clip: 20 }) },
            ),
            txtName: label({ ...letters.name, text: '爸爸', x: 226, y: 34 }),
            htmlContent: rich({ size: 25, color: colours.ink, bold: true, leading: 10, x: 226, y: 82, w: 440 }),
          },
        ),
        boxLeft: box(
          { x: -346, y: -70, ...CARD },
          {
            btnLeft: face('cell', 'sky', [
              'icon-large/ferris-wheel.png',
              'icon-large/balloon.png',
              'icon-large/soft-ice-cream.png',
              'icon-large/carousel-horse.png',
            ]),
            html1: time(),
          },
        ),
        boxOut: box(
          { x: -106, y: -70, ...CARD },
          {
            btnTime: face('cellChosen', 'honey', [
              'icon-large/house-with-garden.png',
              'icon-large/sun.png',
              'icon-large/tulip.png',
              'icon-large/butterfly.png',
            ]),
            html2: time(),
          },
        ),
        boxRight: box(
          { x: 134, y: -70, ...CARD },
          {
            btnRight: face('cell', 'mint', [
              'icon-large/deciduous-tree.png',
              'icon-large/playground-slide.png',
              'icon-large/duck.png',
              'icon-large/kite.png',
            ]),
            html3: time(),
          },
        ),
      },
    ),
  }),
});
