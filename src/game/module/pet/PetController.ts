import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { PetModel } from './PetModel';

/** The cat. */
export class PetController extends BaseController {
  override readonly model: PetModel = new PetModel(this);

  getModel(): PetModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.actHandler.reqActData' && isSuccess(body)) this.model.setItems(body.data);
  }

  startData(): void {
    this.sendPackFun('game.actHandler.reqActData', {});
  }

  /** The cat lives in the home of some stages of life only. */
  getPetModelIsOpen(): boolean {
    return false;
  }
}
