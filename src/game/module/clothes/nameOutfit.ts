import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';

/** Tells the player which outfit he has been given. */
export function nameOutfit(id: number): void {
  const outfit = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, id);
  if (outfit) GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.itemGained, outfit.name));
}
