import { anchor, component, layout } from '#engine';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { closeCross, mask } from '#ui/kit';
import { DailyInviteUI } from '#ui/skin/daily/DailyInviteUI';

/** The table for invited friends, on a screen of its own. */
export const InviteUI = layout('Invite', {
  bgMask: mask(),
  TOP_LEFT: anchor({ viewCoinAndFlower: component(() => CoinAndFlower, { x: 24, y: 24 }) }),
  MIDDLE_CENTER: anchor({
    table: component(() => DailyInviteUI.Base, { x: -320, y: -420 }),
    btnClose: closeCross({ x: 308, y: -406 }),
  }),
});
