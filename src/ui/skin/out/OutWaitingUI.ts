/*
 * Lays out the panel for the time of waiting: scenery and remaining time above, and below either
 * the ways to shorten it or a grid of games. imgRecommend covers y 416 to 706 and spButtons begins
 * at 508, so they overlap and only one should be seen; the games start hidden. In the same way
 * spBl starts hidden because it shares its place with labDesc. The loop ani3 has to be started by
 * code; it swells btnNovel to 1.1 and back once a second, about its middle.
 */
import { box, digits, image, label, list, rich, timeline, widget } from '#engine';
import { SingleRecommed } from '#game/module/home/runtime/SingleRecommed';
import type { RecommendedGame } from '#platform/PlatformSdk';
import { closeCross, colours, panel, surface, toneButton, valueIn } from '#ui/kit';
import { outdoors } from './outdoors';

/**
 * A line of rich text above a button. Its width of 246 and the x values 62 and 332 match btnReduce
 * and btnFlower, so each text stays centred over its button; move them together.
 */
const shorter = (x: number) =>
  rich({ size: 26, color: colours.ink, bold: true, align: 'center', valign: 'middle', x, w: 246, h: 34 });

/** When the child will be back, and how to have it back sooner. */
export const OutWaitingUI = widget(
  'OutWaiting',
  { w: 640, h: 760 },
  {
    panel: panel(
      { w: 640, h: 760, title: '宝宝在外面' },
      {
        spTop: box(
          { x: 320, y: 84 },
          {
            scenery: outdoors({ x: -258, w: 516, h: 260 }),
            labOutTime: digits({ ...valueIn('honey', 58), y: 302, anchor: [0.5, 0.5] }),
            labDesc: label({
              size: 26,
              color: colours.ink2,
              lineHeight: 38,
              align: 'center',
              y: 376,
              anchor: [0.5, 0.5],
            }),
            spBl: image({ skin: 'icon-large/kite.png', y: 378, w: 88, h: 88, anchor: [0.5, 0.5], visible: false }),
          },
        ),
        imgRecommend: surface(
          'well',
          { x: 62, y: 416, w: 516, h: 290, visible: false },
          {
            listGame: list<RecommendedGame, SingleRecommed>({
              x: 14,
              y: 14,
              w: 488,
              h: 262,
              columns: 4,
              // Without gaps, four columns get 488 / 4 = 122 each, and 262 holds two rows of 131,
              // the measures of OutGameItemUI.
              cell: () => SingleRecommed,
            }),
          },
        ),
        btnNovel: toneButton(
          { x: 518, y: 132, w: 112, h: 112, tone: 'milk', anchor: [0.5, 0.5], visible: false },
          { imgNovel: image({ x: 10, y: 8, w: 92, h: 88, clip: 16 }) },
        ),
        spButtons: box(
          { y: 508 },
          {
            htmlTime: shorter(62),
            htmlFlower: shorter(332),
            btnReduce: toneButton({ x: 62, y: 40, w: 246, h: 92, pays: 'advert', textName: 'dic3' }),
            btnFlower: toneButton({
              x: 332,
              y: 40,
              w: 246,
              h: 92,
              tone: 'rose',
              pays: 'flower',
              textName: 'labFlowerNum',
            }),
            btnRecall: toneButton({ x: 197, y: 146, w: 246, h: 70, tone: 'milk', textSize: 28, textName: 'dic4' }),
          },
        ),
        btnClose: closeCross({ x: 628, y: 14 }),
      },
    ),
  },
  {
    ani3: timeline({
      fps: 10,
      loop: true,
      auto: false,
      tracks: {
        'panel > btnNovel': {
          scaleX: [
            [0, 1],
            [5, 1.1],
            [10, 1],
          ],
          scaleY: [
            [0, 1],
            [5, 1.1],
            [10, 1],
          ],
        },
      },
    }),
  },
);
