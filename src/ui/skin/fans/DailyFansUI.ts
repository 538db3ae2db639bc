/*
 * Lays out the contest screen as two pages in one panel: box1, visible at first, holds the like
 * counter and a grid of drawings with page arrows; box2, hidden at first, holds three winners. The
 * helpers for box2 each take a place and build sheet, photo, painter and likes around it, so
 * moving one entry of places moves all four together. The contact line is built once for each page
 * at its own height.
 */
import type { Tables } from '#content/table';
import { box, button, component, digits, image, label, list, timeline, widget } from '#engine';
import { FansItem } from '#game/module/fans/FansItem';
import { bigNumber } from '#game/uicustom/BigNumber';
import { settings } from '#platform/settings';
import { closeCross, colours, counter, letters, panel, surface, toneButton } from '#ui/kit';

const small = { w: 112, h: 54, textSize: 24 } as const;
const middle = { anchor: [0.5, 0.5] } as const;
/**
 * One picture serves both arrows: the left one is mirrored by a scale of -1.2 and, being anchored
 * in its middle, turns over in place. At x 270 and 480 they stand 105 to either side of the page
 * number.
 */
const arrow = { skin: 'preLoading/arrow-right.png', y: 1068, ...middle } as const;

/** Where the three drawings with the most likes hang, the first one above the others. */
const places = { first: { x: 375, y: 340 }, second: { x: 202, y: 740 }, third: { x: 548, y: 740 } } as const;
type Place = (typeof places)[keyof typeof places];

/**
 * The offsets put the middle of the well on the place: 160 = 18 + 284 / 2 and 135 = 18 + 234 / 2.
 * The first sheet spans y 205 to 575, which leaves 30 above the lower two.
 */
const frame = ({ x, y }: Place) =>
  surface(
    'cell',
    { x: x - 160, y: y - 135, w: 320, h: 370 },
    { well: surface('well', { x: 18, y: 18, w: 284, h: 234 }) },
  );
/**
 * Centred on the same point as the well, so 264 by 214 leaves a rim of 10 all round.
 */
const photo = ({ x, y }: Place) => image({ x, y, w: 264, h: 214, ...middle });
const painter = ({ x, y }: Place) => label({ ...letters.name, size: 24, text: '暂无', x, y: y + 144, ...middle });
/**
 * Taking half the width off x centres the number: 375 gives a box from 295 to 455.
 */
const likes = ({ x, y }: Place) =>
  bigNumber({ size: 26, color: colours.ink, align: 'center', value: 0, x: x - 80, y: y + 172, w: 160 });

/** Where drawings are sent to. */
const contact = (y: number) => {
  const line = { ...letters.detail, size: 24, anchor: [0, 0.5] } as const;
  return box(
    { x: 70, y },
    { title: label({ ...line, text: '投稿邮箱：' }), address: label({ ...line, text: settings.contestMail, x: 120 }) },
  );
};

/** A heart that rises from the drawings when one is liked. */
const LikeUI = widget(
  'Like',
  { w: 1, h: 1 },
  { heart: image({ skin: 'fans/tr_icon_01.png', alpha: 0, ...middle }) },
  {
    ani1: timeline({
      fps: 24,
      tracks: {
        heart: {
          alpha: [
            [0, 0],
            [4, 1],
            [14, 1],
            [22, 0],
          ],
          y: [
            [0, 40],
            [22, -80],
          ],
        },
      },
    }),
  },
);

/** The drawing contest: what hangs there now, and the best of an earlier one. */
export const DailyFansUI = widget(
  'DailyFans',
  { w: 750, h: 1150 },
  {
    ground: panel({ x: 10, y: 44, w: 730, h: 1106, title: '小画展' }),
    box1: box(
      {},
      {
        fontNum: counter({ x: 62, y: 104, w: 170, skin: 'fans/tr_icon_01.png', value: 0 }),
        btnAdd: button({ skin: 'preLoading/plus.png', x: 232, y: 128, anchor: [0.5, 0.48], touch: 24 }),
        btnRule: toneButton({ ...small, x: 586, y: 100, tone: 'sky', text: '规则' }),
        well: surface('well', { x: 50, y: 170, w: 650, h: 112 }),
        labTime: label({ ...letters.name, size: 26, text: '2020.6.25-2020.7.25', x: 70, y: 202, anchor: [0, 0.5] }),
        contact: contact(248),
        btnCopy: toneButton({ ...small, x: 572, y: 198, tone: 'mint', text: '复制' }),
        listFans: list<Tables['fan_works'], FansItem>({
          x: 35,
          y: 306,
          w: 680,
          h: 697,
          columns: 2,
          gapX: 20,
          gapY: 8,
          scrolls: false,
          // Two cells of 330 and a gap of 20 fill the width of 680; two rows of 340 and a gap of 8
          // take 688 of 697. Four drawings make a page, and the list does not scroll to a fifth.
          cell: () => FansItem,
        }),
        btnLeft: image({ ...arrow, x: 270, scale: [-1.2, 1.2] }),
        labPage: label({ ...letters.name, size: 28, text: '2/5', x: 375, y: 1068, ...middle }),
        btnRight: image({ ...arrow, x: 480, scale: 1.2 }),
        aniLike: component(() => LikeUI.Base, { x: 375, y: 620 }),
      },
    ),
    box2: box(
      { visible: false },
      {
        fontSession: digits({ size: 44, color: colours.ink, value: 1, align: 'center', x: 275, y: 138, w: 200 }),
        before: label({ ...letters.name, size: 30, text: '第', x: 320, y: 164, ...middle }),
        after: label({ ...letters.name, size: 30, text: '届', x: 430, y: 164, ...middle }),
        frame1: frame(places.first),
        frame2: frame(places.second),
        frame3: frame(places.third),
        imgPhoto1: photo(places.first),
        imgPhoto2: photo(places.second),
        imgPhoto3: photo(places.third),
        labName1: painter(places.first),
        labName2: painter(places.second),
        labName3: painter(places.third),
        fontNum1: likes(places.first),
        fontNum2: likes(places.second),
        fontNum3: likes(places.third),
        contact: contact(1040),
        btnCopy1: toneButton({ ...small, x: 572, y: 1012, tone: 'mint', text: '复制' }),
      },
    ),
    btnClose: closeCross({ x: 706, y: 58, visible: false }),
  },
);
