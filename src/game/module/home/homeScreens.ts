import { screensOf } from '#app/base/screensOf';
import '#game/figure/motions/later';
import { HomeController } from './HomeController';
import { registerHomeScreens } from './registerHomeScreens';

screensOf(HomeController, () => {
  registerHomeScreens();
});
