import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { CzController } from '#game/module/cz/CzController';
import { PASS_SKU } from '#game/module/cz/czRules';

/** Tells whoever wants a reward of the pass. Nobody is sent to buy what isn't sold here. */
export function askForPass(): void {
  if (CzController.getInstance().getModel().isSold(PASS_SKU)) GameUtil.flyTipsByKey(TextId.buyPassFirst);
  else GameUtil.flyTips(tr('这份奖励要有成才通行证，这里暂时没有卖的。'));
}
