import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { HomeController } from '#game/module/home/HomeController';
import { readPoint } from '#game/module/home/room/roomRules';
import { ownPlayer } from '#session/ownPlayer';
import { PetCallBtnFloatUI } from '#ui/skin/pet/PetCallBtnFloatUI';
import { PetController } from './PetController';

/** Where it stands in a room that names no place for it. */
const SOMEWHERE = { x: 300, y: 500 };

/** Stands in the room while the cat is away, and leads to the notice about it. */
export class PetCallBtnFloat extends PetCallBtnFloatUI.Base {
  constructor() {
    super();
    this.btnCall.onTap(() => UIManager.getInstance().open(ScreenId.PetFind));
    listenWhileThere(this, () => this.init(), EventName.PET_UPDATE_FIND);
  }

  init(): void {
    const pet = PetController.getInstance();
    const stage = ownPlayer().getStage();
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(stage);
    const { x, y } = readPoint(room?.find_cat_coordinate ?? '');
    this.position.set(x || SOMEWHERE.x, y || SOMEWHERE.y);
    this.visible = pet.getPetModelIsOpen() && !pet.getModel().getIsInHome();
  }
}
