import { GuideMask } from '#app/guide/GuideMask';
import { anchor, blueprint, box, image, label, layout, rich, timeline } from '#engine';
import { pointingFinger } from '#game/uicustom/PointingFinger';
import { colours, Seam, surface } from '#ui/kit';

/** Where the mother stands when she is here, and when she is not. */
const MOM = { here: 10, away: -289 };

/** The dark screen with a window on one control, the finger and its caption, and the mother with what she says. */
export const GuideGestureAndWordUI = layout(
  'GuideGestureAndWord',
  {
    bgMask: blueprint(() => new GuideMask()),
    TOP_CENTER: anchor({
      labText: label({
        size: 50,
        color: '#FFFFFF',
        bold: true,
        outline: [colours.plum, 10],
        align: 'center',
        valign: 'middle',
        wrap: true,
        y: 604,
        w: 702,
        anchor: [0.5, 0.5],
        visible: false,
      }),
    }),
    BOTTOM_LEFT: anchor({
      imgMom: image({ skin: 'common_s/mmz.png', x: MOM.away, y: -499, visible: false }),
      imgContent: box(
        { x: 306, y: -359, w: 424, h: 206, anchor: [0, 0.5], visible: false },
        {
          tail: image({ skin: 'preLoading/bubble-tail.png', x: 4, y: 86, rotation: 90 }),
          ground: surface(
            'card',
            { w: 424, h: 206 },
            { seam: blueprint(() => new Seam({ x: 14, y: 14, w: 396, h: 178, radius: 26 })) },
          ),
          htmlContent: rich({
            size: 26,
            color: colours.ink,
            leading: 10,
            valign: 'middle',
            x: 46,
            y: 20,
            w: 342,
            h: 166,
          }),
        },
      ),
    }),
    TOP_LEFT: anchor({
      imgRect: box({}),
      imgGesture: box(
        { visible: false },
        { down: pointingFinger({ hand: 'down' }), up: pointingFinger({ hand: 'up' }) },
      ),
    }),
  },
  {
    aniText: timeline({
      fps: 10,
      loop: true,
      tracks: {
        labText: {
          alpha: [
            [0, 0],
            [10, 1],
            [20, 0],
          ],
        },
      },
    }),
    aniMonShow: timeline({
      fps: 24,
      tracks: {
        imgMom: {
          visible: [[0, true]],
          x: [
            [0, MOM.away],
            [7, 10],
            [9, 15],
            [11, 10],
            [13, 5],
            [15, MOM.here],
          ],
        },
      },
    }),
    aniMonHide: timeline({
      fps: 24,
      tracks: {
        imgMom: {
          x: [
            [0, MOM.here],
            [2, 15],
            [10, MOM.away],
          ],
          visible: [[10, false]],
        },
      },
    }),
    aniHtmlShow: timeline({
      fps: 24,
      tracks: {
        imgContent: {
          visible: [[0, true]],
          scaleX: [
            [0, 0.1],
            [3, 1.07],
            [5, 0.98],
            [7, 1],
          ],
          scaleY: [
            [0, 0.1],
            [3, 0.93],
            [5, 1.02],
            [7, 1],
          ],
          alpha: [
            [0, 0],
            [3, 1],
          ],
        },
      },
    }),
    aniHtmlHide: timeline({
      fps: 24,
      tracks: {
        imgContent: {
          scaleX: [
            [0, 1],
            [10, 0.2],
          ],
          scaleY: [
            [0, 1],
            [10, 0.2],
          ],
          alpha: [
            [0, 1],
            [10, 0],
          ],
          visible: [[10, false]],
        },
      },
    }),
  },
);
