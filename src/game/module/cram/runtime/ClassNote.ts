import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { readPoint } from '#game/module/home/room/roomRules';
import { ownPlayer } from '#session/ownPlayer';
import { ClassNoteUI } from '#ui/skin/cram/ClassNoteUI';
import { CramController } from '../CramController';

/** So high over the place where he stands. */
const HEIGHT = 130;

/** Takes the child's place in his room while he is in class, and leads to him. */
export class ClassNote extends ClassNoteUI.Base {
  constructor() {
    super();
    this.onTap(() => CramController.getInstance().getDirector().returnCramSchool());
    listenWhileThere(this, () => this.init(), EventName.CRAM_STATE_START, EventName.CRAM_STATE_END);
  }

  init(): void {
    const [motion] =
      ConfigManager.getInstance().getDataByType(ConfigTable.MOTION_TYPE, 'stage_id', ownPlayer().getStage(), false) ??
      [];
    const { x, y } = readPoint(motion?.coordinate ?? '');
    this.position.set(x, y - HEIGHT);
    this.visible = CramController.getInstance().getModel().getIsInCram();
  }
}
