import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ItemType } from '#protocol/enums/ItemType';
import type { TrashFind } from '#protocol/routes/cleanHandler';
import { TrashCollectItemUI } from '#ui/skin/room/TrashCollectItemUI';
import { TrashController } from './TrashController';

/** One lost thing, which can be thrown away. */
export class TrashCollectItem extends TrashCollectItemUI.Base {
  private find: TrashFind | undefined;

  constructor() {
    super();
    this.btnThrow.onTap(() => this.find && TrashController.getInstance().reqCleanReward(this.find.id));
  }

  show(find: TrashFind): void {
    this.find = find;
    const item = find.c_type === ItemType.OUT_ITEM ? outItem(find.c_id) : null;
    this.imgIcon.skin = item ? `outItem/stage_${item.stage_id}/${item.icon}` : '';
    this.txtName.text = item?.name ?? '';
  }
}

function outItem(id: number) {
  return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.OUT_ITEM, id);
}
