import { GmConfig } from '#app/common/GmConfig';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { HomeController } from '#game/module/home/HomeController';
import { ownPlayer } from '#session/ownPlayer';
import { DebugBoxFastUI } from '#ui/skin/testPanel/DebugBoxFastUI';

/** Ends the running study at once. Only testers see it. */
export class DebugBoxFast extends DebugBoxFastUI.Base {
  constructor() {
    super();
    this.visible = GmConfig.gmopen;
    this.btnSuccess.onTap(endStudy);
  }
}

function endStudy(): void {
  const buildId = ownPlayer().getLearnId();
  const item = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', buildId);
  if (item) HomeController.getInstance().reqEndLearn(item.train_type);
}
