import '#app/start/firstScreens';
import '#app/start/screens';
import { expect, test } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { registerNewScreens } from '#app/base/screensOf';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { controllers } from '#app/start/controllers';
import { screenNames } from './screenNames';

test('the page knows the names of exactly the screens that there are', () => {
  Singleton.resetAll();
  for (const controller of controllers) controller.getInstance();
  registerNewScreens();
  const names = Object.keys(ScreenId).filter((name) => Number.isNaN(Number(name))) as (keyof typeof ScreenId)[];
  expect(screenNames().sort()).toEqual(names.filter((name) => UIManager.getInstance().getView(ScreenId[name])).sort());
});
