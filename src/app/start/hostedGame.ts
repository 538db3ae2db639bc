import { CzController } from '#game/module/cz/CzController';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { RedBagController } from '#game/module/redBag/RedBagController';
import type { HostedGame } from '#platform/HostedGame';

/** The features, as the hosts see them. */
export const hostedGame: HostedGame = {
  wantsAdvert: () => TouchShopTrigger.getInstance().addAdvJumpNum(),
  skipAdvert: (then) => CzController.getInstance().userAdvJump(then),
  sold: (skuId, orderId) => CzController.getInstance().buySuccess(skuId, orderId),
  orderClosed: (data, sign) => CzController.getInstance().consumeSuccess(data, sign),
  cameForRedBag: () => RedBagController.getInstance().getMsg().setShowRed(1),
};
