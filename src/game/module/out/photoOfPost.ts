import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';

/** The photo of the album that has come with a post of the friends' circle. */
export const photoOfPost = (event: number) =>
  ConfigManager.getInstance().getDataByType(ConfigTable.ILLUSTRATION_TYPE, 'event_friends_id', event);

/** Shows it and tells its story. */
export function tellPhotoOfPost(event = 0): void {
  const photo = photoOfPost(event);
  if (photo) UIManager.getInstance().open(ScreenId.OutStory, null, photo);
}
