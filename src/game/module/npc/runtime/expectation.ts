import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { expectationOf } from '../npcRules';

/** Some partners care for what their friends are good at. What she says to one who isn't there yet. */
export function unmetExpectation(partner: Tables['partner_npc_type']): string | undefined {
  const expected = expectationOf(partner);
  if (!expected) return undefined;
  const { attribute, level } = expected;
  const reached = HomeController.getInstance().getModel().getCurAttrInfo(attribute)?.lv ?? 0;
  if (reached >= level) return undefined;
  const name = GameUtil.getAttrCHN(attribute);
  return StringUtil.getInstance().getStringFormatByKey(TextId.partnerExpectsMore, partner.name, name, name, level);
}
