/*
 * Builds the path of the standing picture from the stage and image name in the worn outfit's table
 * row, or gives an empty string without a row.
 */
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { UserController } from '#session/UserController';

/** The child in what he wears, standing. */
export function childPicture(): string {
  const outfit = ConfigManager.getInstance().getDataByIdFromObject(
    ConfigTable.CLOTHES_TYPE,
    UserController.getInstance().getUserInfo().getClothesId(),
  );
  return outfit ? `stage${outfit.stage_id}/action/${outfit.try_img}` : '';
}
