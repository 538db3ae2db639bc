import { BaseModel } from '#app/base/BaseModel';
import type { AttrType } from '#protocol/enums/AttrType';
import type { Collection } from '#protocol/routes';
import type { NpcData } from '#protocol/routes/npcHandler';

export class NpcModel extends BaseModel {
  private npcs: NpcData[] = [];

  setNpcs(npcs: Collection<NpcData>): void {
    this.npcs = Object.values(npcs);
  }

  getNpcs(): NpcData[] {
    return this.npcs;
  }

  /** Percent by which the bonds with partners speed up studying for an attribute. */
  getFetterRate(_type: AttrType): number {
    return 0;
  }
}
