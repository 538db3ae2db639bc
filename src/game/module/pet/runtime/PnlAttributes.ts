import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { baseOf } from '#engine';
import { PnlAttributesUI } from '#ui/skin/pet/PnlAttributesUI';
import { PetController } from '../PetController';
import { PetPrograssType } from './PetPrograss';

/** Closeness and mood, which follow the cat between `show` and `hide`. */
export class PnlAttributes extends baseOf(() => PnlAttributesUI) {
  private undo: (() => void)[] = [];

  constructor() {
    super();
    this.once('destroyed', () => this.hide());
  }

  show(): void {
    this.hide();
    const model = PetController.getInstance().getModel();
    this.pro1.setPrograssInfo(PetPrograssType.CLOSE);
    this.pro2.setPrograssInfo(PetPrograssType.MOOD);
    this.pro1.updateValue(model.getPetClose());
    this.pro2.updateValue(model.getPetMood());
    this.undo = [
      EventCenter.listen(EventName.PET_UPDATE_CLOSE, (value: number) => this.pro1.updateValue(value)),
      EventCenter.listen(EventName.PET_UPDATE_MOOD, (value: number) => this.pro2.updateValue(value)),
    ];
  }

  hide(): void {
    for (const undo of this.undo.splice(0)) undo();
  }
}
