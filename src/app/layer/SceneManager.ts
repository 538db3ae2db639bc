import { Singleton } from '#app/base/Singleton';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { clock } from '#engine';
import type { SceneBase } from './SceneBase';
import type { SceneId } from './SceneId';

/** A load that takes longer than this shows the busy indicator. */
const QUIET_LOAD_MS = 500;

/** Switches between the scenes: loads what the new one needs, leaves the old one, enters the new one. */
export class SceneManager extends Singleton {
  private readonly scenes = new Map<SceneId, SceneBase>();
  private running?: SceneId;

  /** The running scene's id; still the old one while the new scene is being entered. */
  get currScene(): SceneId | undefined {
    return this.running;
  }

  register(id: SceneId, scene: SceneBase): void {
    this.scenes.set(id, scene);
  }

  runScene(id: SceneId, onEntered?: (() => void) | null, ...args: unknown[]): void {
    const scene = this.scenes.get(id);
    if (!scene) {
      console.error(`场景${id}不存在`);
      return;
    }
    if (scene.resources.length === 0) {
      this.switchTo(id, scene, onEntered, args);
      return;
    }
    const cancelIndicator = clock.after(QUIET_LOAD_MS, () => LoadingIndicator.getInstance().showLoading());
    ResourceLoader.getInstance().load(scene.resources, () => {
      cancelIndicator();
      this.switchTo(id, scene, onEntered, args);
    });
  }

  private switchTo(id: SceneId, scene: SceneBase, onEntered: (() => void) | null | undefined, args: unknown[]): void {
    // Whoever asked for the switch may have shown it, too.
    LoadingIndicator.getInstance().hideLoading();
    const old = this.running === undefined ? undefined : this.scenes.get(this.running);
    if (old) {
      // What both scenes use has been counted twice by now and stays.
      ResourceLoader.getInstance().clearRes(old.resources);
      old.onExit();
    }
    scene.onEnter(...args);
    this.running = id;
    onEntered?.();
  }
}
