import { TextId } from '#app/language/TextId';
import { CramController } from '#game/module/cram/CramController';
import { HomeController } from '#game/module/home/HomeController';
import { OutController } from '#game/module/out/OutController';

/** What the child has to finish before he can begin another life. */
export function obstacleToRestart(): TextId | undefined {
  if (HomeController.getInstance().getModel().getIsInStudy()) return TextId.noRestartWhileStudying;
  if (OutController.getInstance().getModel().getIsInOut()) return TextId.noRestartWhileOut;
  if (CramController.getInstance().getModel().getIsInCram()) return TextId.noRestartDuringClass;
  return undefined;
}
