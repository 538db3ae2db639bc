import { SceneBase } from './SceneBase';
import { UILayers } from './UILayers';

/** A scene to play in: all layers are there. */
export class GameScene extends SceneBase {
  override onEnter(..._args: unknown[]): void {
    const { UI_Main, UI_Popup, UI_Message, UI_Guide, UI_Tips } = UILayers.getInstance();
    for (const layer of [UI_Main, UI_Popup, UI_Message, UI_Guide, UI_Tips]) this.addLayer(layer);
  }
}
