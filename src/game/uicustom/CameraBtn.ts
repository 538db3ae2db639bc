import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { PlatformManager } from '#platform/PlatformManager';
import { CameraBtnUI } from '#ui/skin/photo/CameraBtnUI';

/** Takes a picture of the screen that it stands on. A red dot reminds of it until the first one of the day. */
export class CameraBtn extends CameraBtnUI.Base {
  private startHandler: (() => void) | undefined;
  private endHandler: (() => void) | undefined;

  constructor() {
    super();
    // HostButtonFilter hides the other buttons that save one.
    this.visible = PlatformManager.getInstance().getSdk().canSavePictures;
    this.red.visible = !LocalStorageManager.getInstance().getDateTodayIsSave(StorageKey.PHOTO_CLICK_TIME);
    this.btnSave.onTap(() => this.shoot());
  }

  /** What the screen hides before the picture, and shows again after it. */
  registHandler(start: () => void, end: () => void): void {
    this.startHandler = start;
    this.endHandler = end;
  }

  private shoot(): void {
    this.startHandler?.();
    if (UIManager.getInstance().isShow(ScreenId.Circle)) EventCenter.event(EventName.TRACK, ['friend_event', true]);
    const { screenWidth, screenHeight } = ScreenAdapter.ins;
    EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
    if (this.red.visible) LocalStorageManager.getInstance().setDataByTime(StorageKey.PHOTO_CLICK_TIME);
    this.red.visible = false;
    this.endHandler?.();
  }
}
