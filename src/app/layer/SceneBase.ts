import type { ResourceList } from '#app/resource/resourceLists';
import { UIManager } from '#app/screen/UIManager';
import { stage } from '#engine';
import type { UILayer } from './UILayers';

/** A scene puts layers on the stage and opens its first screen. */
export class SceneBase {
  /** Loaded before the scene is entered, released after it is left. */
  readonly resources: ResourceList = [];
  /** On the stage, from the bottom to the top. */
  readonly layers: UILayer[] = [];

  onEnter(..._args: unknown[]): void {}

  onExit(): void {
    UIManager.getInstance().closeAll();
    for (const layer of this.layers.splice(0)) {
      layer.removeChildren();
      layer.removeFromParent();
    }
  }

  addLayer(layer: UILayer): void {
    stage.root.addChild(layer);
    this.layers.push(layer);
  }
}
