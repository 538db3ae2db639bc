import { CramController } from '#game/module/cram/CramController';
import { HomeController } from '#game/module/home/HomeController';
import { OutController } from '#game/module/out/OutController';

/** Text id of what the child has to finish before he can begin another life. */
export function obstacleToRestart(): number | undefined {
  if (HomeController.getInstance().getModel().getIsInStudy()) return 914;
  if (OutController.getInstance().getModel().getIsInOut()) return 915;
  if (CramController.getInstance().getModel().getIsInCram()) return 916;
  return undefined;
}
