import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { NpcModel } from './NpcModel';

/** Partners on the map. */
export class NpcController extends BaseController {
  override readonly model: NpcModel = new NpcModel(this);

  getModel(): NpcModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.npcHandler.reqNpcData' && isSuccess(body)) this.model.setNpcs(body.npc);
  }

  startData(): void {
    this.sendPackFun('game.npcHandler.reqNpcData', {});
  }
}
