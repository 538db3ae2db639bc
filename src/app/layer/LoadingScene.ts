import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { SceneBase } from './SceneBase';
import { UILayers } from './UILayers';

/** Shown while the player logs in and his data arrives. */
export class LoadingScene extends SceneBase {
  override onEnter(): void {
    const { UI_Main, UI_Tips } = UILayers.getInstance();
    for (const layer of [UI_Main, UI_Tips]) this.addLayer(layer);
    UIManager.getInstance().open(ScreenId.Loading);
  }
}
