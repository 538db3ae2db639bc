import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';

type Photo = Tables['illustration_type'];

/** The photo of the album that has come with a post of the friends' circle. */
export const photoOfPost = (event: number): Photo | null =>
  ConfigManager.getInstance().getDataByType(ConfigTable.ILLUSTRATION_TYPE, 'event_friends_id', event);

/** Shows a photo and tells its story. False when there is none. */
export const tellPhoto = (photo: Photo | null): boolean =>
  photo !== null && UIManager.getInstance().open(ScreenId.OutStory, null, photo) !== undefined;

export const tellPhotoOfPost = (event = 0): boolean => tellPhoto(photoOfPost(event));

/** Not every outfit has one. */
export function tellPhotoOfOutfit(id: number): boolean {
  const tables = ConfigManager.getInstance();
  const outfit = tables.getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, id);
  return tellPhoto(outfit && tables.getDataByIdFromObject(ConfigTable.ILLUSTRATION_TYPE, outfit.illustration_id));
}
