import { anchor, component, layout } from '#engine';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { closeCross, mask } from '#ui/kit';
import { DailyInviteUI } from '#ui/skin/daily/DailyInviteUI';

/** The table for invited friends, on a screen of its own. */
export const InviteUI = layout('Invite', {
  bgMask: mask(),
  // Over those of the home, which shows through the mask.
  TOP_CENTER: anchor({ viewCoinAndFlower: component(() => CoinAndFlower, { x: -360, y: 152 }) }),
  MIDDLE_CENTER: anchor({
    table: component(() => DailyInviteUI.Base, { x: -320, y: -420 }),
    btnClose: closeCross({ x: 308, y: -406 }),
  }),
});
