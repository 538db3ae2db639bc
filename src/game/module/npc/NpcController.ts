import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { NpcModel } from './NpcModel';

/** Partners on the map. */
export class NpcController extends BaseController {
  override readonly model: NpcModel = new NpcModel(this);

  getModel(): NpcModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.npcHandler.reqNpcData': ({ npc }) => this.model.setNpcs(npc),
  };

  startData(): void {
    this.sendPackFun('game.npcHandler.reqNpcData', {});
  }
}
