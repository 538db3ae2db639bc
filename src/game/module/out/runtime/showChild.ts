import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Image } from '#engine';
import { UserController } from '#session/UserController';

/** Shows the child in what he wears. Where `room` is given he isn't taller than that. */
export function showChild(picture: Image, room?: number): void {
  const outfit = ConfigManager.getInstance().getDataByIdFromObject(
    ConfigTable.CLOTHES_TYPE,
    UserController.getInstance().getUserInfo().getClothesId(),
  );
  picture.skin = outfit ? `stage${outfit.stage_id}/action/${outfit.try_img}` : '';
  if (outfit && room) picture.place({ scale: Math.min(1, room / tallestPicture(outfit.stage_id)) });
}

/** With the highest hat of the stage. */
const tallestPicture = (stage: number): number => 250 + 32 * stage;
