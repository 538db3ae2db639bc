import { baseOf } from '#engine';
import { PetPrograssUI } from '#ui/skin/pet/PetPrograssUI';
import { PetController } from '../PetController';

/** What a bar tells of the cat. */
export enum PetPrograssType {
  CLOSE = 0,
  MOOD = 1,
}

/** A bar with the cat's closeness, or with its mood on the way to a gift. */
export class PetPrograss extends baseOf(() => PetPrograssUI) {
  private maximum = 0;

  setPrograssInfo(type: PetPrograssType): void {
    const cat = PetController.getInstance().getModel().getPetInfo();
    const isClose = type === PetPrograssType.CLOSE;
    this.maximum = (isClose ? cat?.max_close : cat?.repay_mood) ?? 0;
    this.imgPrint.skin = isClose ? 'home/cw_icon_09.png' : 'pet/cw_icon_06.png';
    this.bar.tone = isClose ? 'honey' : 'rose';
  }

  updateValue(value: number): void {
    // A very happy cat has more than one gift to bring.
    this.bar.value = this.maximum ? Math.min(1, value / this.maximum) : 0;
    this.bar.text = `${Math.floor(value)}/${this.maximum}`;
  }
}
