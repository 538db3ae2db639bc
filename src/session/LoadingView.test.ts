import { beforeEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#app/audio/AudioManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { passTime, resetEngine } from '#engine/testing';
import { LoadingStep } from './LoadingStep';
import type { LoadingView } from './LoadingView';
import { startSession } from './testing/startSession';
import { UserController } from './UserController';

/** The screen, and the loading of what all later screens share. */
let view: LoadingView;
let progress: (share: number) => void;
let finish: () => void;

beforeEach(() => {
  resetEngine();
  startSession();
  vi.mocked(ResourceLoader.getInstance().load).mockImplementation((_list, onLoaded, onProgress) => {
    if (onProgress) [progress, finish] = [onProgress, () => onLoaded?.()];
    else onLoaded?.();
  });
  UIManager.getInstance().open(ScreenId.Loading);
  view = UIManager.getInstance().getView(ScreenId.Loading)!;
});

const width = () => Math.round(view.ui.BOTTOM_CENTER.boxLoading.middle.width);

function reach(step: LoadingStep): void {
  UserController.getInstance().getModel().updateLoadingSetp(step);
  passTime(600);
}

test('the first half of the bar shows the resources, the second half the login', () => {
  const loaded = vi.fn();
  EventCenter.listen(EventName.LoadCommonRes, loaded);
  const play = vi.spyOn(AudioManager.getInstance(), 'playSound');
  expect(width()).toBe(0);
  progress(0.5);
  reach(LoadingStep.CONNECT_LOGIN);
  expect(width()).toBe(154);
  progress(1);
  finish();
  expect(loaded).toHaveBeenCalledOnce();
  expect(width()).toBe(307);
  reach(LoadingStep.GET_ROOM_DATA);
  expect(width()).toBe(399);
  expect(play).not.toHaveBeenCalled();
  reach(LoadingStep.END);
  expect(width()).toBe(614);
  expect(play).toHaveBeenCalledExactlyOnceWith('flyMoney.mp3');
});

test('the toddler runs along the bar', () => {
  const { imgCircle } = view.ui.BOTTOM_CENTER.boxLoading;
  const steps = [0, 1, 2].map(() => {
    passTime(1000 / 6);
    return imgCircle.skin;
  });
  expect(new Set(steps).size).toBe(3);
});
