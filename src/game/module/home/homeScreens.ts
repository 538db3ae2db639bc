import { screensOf } from '#app/base/screensOf';
import { HomeController } from './HomeController';
import { registerHomeScreens } from './registerHomeScreens';

screensOf(HomeController, () => {
  registerHomeScreens();
});
