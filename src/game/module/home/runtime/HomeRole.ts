import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { HomeRoleUI } from '#ui/skin/home/spareWidgets';
import { HomeController } from '../HomeController';
import { gradeOf } from '../homeRules';

const gradeIcons = ['home/zjm_icon_55.png', 'home/zjm_icon_54.png', 'home/zjm_icon_53.png', 'home/zjm_icon_52.png'];
/** From this grade on he is pleased. */
const GOOD = 2;

/** The child's face and mark, by how much of the best title of his stage he has reached. */
export class HomeRole extends HomeRoleUI.Base {
  constructor() {
    super();
    this.btnRole.onTap(() => UIManager.getInstance().open(ScreenId.Transcript));
    this.updateEva();
    listenWhileThere(this, () => this.updateEva(), EventName.EvaluationUpdate);
  }

  updateEva(): void {
    const stage = ownPlayer().getStage();
    const titles = ConfigManager.getInstance().getDataByType(ConfigTable.STAGE_EVALUATION, 'stage_id', stage, false);
    const best = titles?.at(-1);
    const maximum = best ? best.morality_lv + best.wisdom_lv + best.physical_lv + best.taste_lv + best.labour_lv : 0;
    const bounds = [configValue(15, 'data1', 20), configValue(16, 'data1', 40), configValue(17, 'data1', 80)];
    const grade = gradeOf(HomeController.getInstance().getModel().getTotalAttr(), maximum, bounds);
    this.btnRole.imgCj.skin = gradeIcons[grade];
    this.btnRole.imgExpression.skin = `expression/${grade >= GOOD ? 'good' : 'bad'}_${stage}.png`;
  }
}
