import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, findNode, stage, textures } from '#engine';
import { NetClient } from '#net/NetClient';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';

/** Lets a test find and read what is on the stage, and move the time. Only a page opened with `?driver` has it. */
export function openDriverDoor(): void {
  const screens = UIManager.getInstance();
  Object.assign(globalThis, {
    game: {
      stage,
      clock,
      textures,
      UIManager: screens,
      ScreenId,
      platform: PlatformManager.getInstance().getSdk(),
      findNode,
      player: ownPlayer(),
      looseControls: () => import('./looseControls'),
      state: () => ({
        screens: screens.openScreens().map((id) => ScreenId[id]),
        scene: SceneId[SceneManager.getInstance().currScene ?? 0] ?? '',
        busy: LoadingIndicator.getInstance().isShow,
        online: NetClient.getInstance().isConnected(),
      }),
    },
  });
}
