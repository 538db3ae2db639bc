import { drawing, picture } from '#art/atlas';
import { sleepingCat } from '#art/figure/sleepingCat';
import { standingBoy } from '#art/figure/standing';
import { icon } from '#art/kit/icon';
import { place } from '#art/kit/svg';

/** Company for the player who types his account. The page shows itself without waiting for them. */
export default [
  picture(
    'account/boys.png',
    () =>
      drawing(660, 240, [
        icon('tulip', 48, 184, 58),
        icon('sunflower', 106, 206, 64),
        icon('tulip', 620, 188, 54),
        place(256, 226, standingBoy(10001, { mood: 'laugh' }), { scale: 0.66 }),
        place(426, 228, standingBoy(30001, { mood: 'joy', arms: [9, 112] }), { scale: 0.72 }),
      ]),
    { scale: 1.5 },
  ),
  /** Also sleeps on dialogs, which may have to open before any common picture is there. */
  picture('preLoading/cat.png', () => drawing(190, 112, place(92, 94, sleepingCat())), { scale: 1.5 }),
];
