import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Image } from '#engine';
import { showOutfit } from '#game/module/clothes/showOutfit';
import { ownPlayer } from '#session/ownPlayer';

/** Shows the child in what he wears. Where `room` is given he isn't taller than that. */
export function showChild(picture: Image, room?: number): void {
  const outfit = ConfigManager.getInstance().getDataByIdFromObject(
    ConfigTable.CLOTHES_TYPE,
    ownPlayer().getClothesId(),
  );
  if (outfit && room) showOutfit(picture, outfit, { room, scale: 1 });
  else picture.skin = outfit ? `stage${outfit.stage_id}/action/${outfit.try_img}` : '';
}
