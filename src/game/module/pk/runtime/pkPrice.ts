import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { ToneName } from '#art/kit/tones';
import { PkType } from '#protocol/enums/PkType';
import type { ToneButton } from '#ui/kit';
import { PkController } from '../PkController';

/** Makes a button say what the next challenge costs, or that there is none left today. */
export function showPkPrice(button: ToneButton, text: string, freeTone: ToneName): void {
  const pk = PkController.getInstance().getModel();
  const type = pk.getPkType();
  const isPaid = type === PkType.CostPk;
  button.tone = isPaid ? 'rose' : type === PkType.TimeLimit ? 'grey' : freeTone;
  button.pays = isPaid ? 'flower' : undefined;
  button.text = isPaid ? `${pk.getPkCostFlower()} ${text}` : text;
}

/** Goes on if there is a challenge left today. Where it costs flowers, the player is asked that question first. */
export function payForPk(question: TextId, begin: () => void): void {
  const pk = PkController.getInstance().getModel();
  const type = pk.getPkType();
  if (type === PkType.TimeLimit) GameUtil.flyTipsByKey(TextId.noChallengesLeftToday);
  else if (type === PkType.CostPk) GameUtil.showFlowerAlertByKey(pk.getPkCostFlower(), question, begin);
  else begin();
}
