import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, layout, stage, textures } from '#engine';
import { resetEngine } from '#engine/testing';
import { GameScene } from './GameScene';
import { SceneId } from './SceneId';
import { SceneManager } from './SceneManager';
import { UILayers } from './UILayers';

class SceneWith extends GameScene {
  constructor(override readonly resources: ResourceList = []) {
    super();
  }
}

const scenes = () => SceneManager.getInstance();

beforeEach(() => {
  vi.restoreAllMocks();
  resetEngine();
  Singleton.resetAll();
});

test('a new scene closes the old screens and brings its own layers', () => {
  const layers = UILayers.getInstance();
  UIManager.getInstance().register(ScreenId.Working, new BaseView(layers.UI_Popup, layout('Working', {})));
  scenes().register(SceneId.Home, new SceneWith());
  scenes().register(SceneId.FriendHome, new SceneWith());
  scenes().runScene(SceneId.Home);
  UIManager.getInstance().open(ScreenId.Working);
  LoadingIndicator.getInstance().showLoading();

  scenes().runScene(SceneId.FriendHome);
  expect(scenes().currScene).toBe(SceneId.FriendHome);
  expect(UIManager.getInstance().currOpenNum()).toBe(0);
  const { UI_Main, UI_Popup, UI_Message, UI_Guide, UI_Tips } = layers;
  // Nothing else is left: the busy indicator has gone, too.
  expect(stage.root.children).toEqual([UI_Main, UI_Popup, UI_Message, UI_Guide, UI_Tips]);
  expect(UI_Popup.children).toHaveLength(0);
});

test('a scene with pictures is entered when they are there; a long load shows', async () => {
  let finish = () => {};
  vi.spyOn(textures, 'acquire').mockReturnValue(
    new Promise((resolve) => {
      finish = () => resolve(true);
    }),
  );
  const release = vi.spyOn(textures, 'release').mockImplementation(() => {});
  scenes().register(SceneId.Home, new SceneWith(['home.json']));
  scenes().register(SceneId.FriendHome, new SceneWith());

  scenes().runScene(SceneId.Home);
  clock.tick(499);
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
  clock.tick(1);
  expect(LoadingIndicator.getInstance().isShow).toBe(true);
  expect(scenes().currScene).toBeUndefined();

  const entered = vi.fn();
  finish();
  await vi.waitFor(() => expect(scenes().currScene).toBe(SceneId.Home));
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
  expect(release).not.toHaveBeenCalledWith(expect.arrayContaining([expect.stringContaining('home.json')]));

  scenes().runScene(SceneId.FriendHome, entered);
  expect(entered).toHaveBeenCalledOnce();
  expect(release).toHaveBeenCalledWith([expect.stringContaining('home.json')]);
});

test('an unknown scene changes nothing', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  scenes().runScene(SceneId.Home);
  expect(error).toHaveBeenCalledWith('场景2不存在');
  expect(scenes().currScene).toBeUndefined();
});
