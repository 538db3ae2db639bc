import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { Image } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { RoomBuildItem } from '#game/module/home/room/RoomBuildItem';
import { readPoint } from '#game/module/home/room/roomRules';
import { CommonRed } from '#game/uicustom/CommonRed';
import { CountDownTimeLabel } from '#game/uicustom/CountDownTimeLabel';
import { ownPlayer } from '#session/ownPlayer';
import { TrashController } from './TrashController';

/** Minutes and seconds. */
const TIME_FORM = 3;
/** Size of the plate on the can, which the time fills. */
const PLATE = { w: 70, h: 36 };

/** The trash can. It counts the automatic cleaning down, and has a red dot while lost things wait in it. */
export class RoomTrashItem extends RoomBuildItem {
  private readonly part = new Image();
  private readonly time = new CountDownTimeLabel({
    size: 20,
    color: '#000000',
    bold: true,
    align: 'center',
    valign: 'middle',
  });
  private readonly red = new CommonRed();
  private undo: (() => void)[] = [];

  constructor() {
    super();
    this.addChild(this.part, this.time, this.red);
    this.onTap(() => this.partRow() && UIManager.getInstance().open(ScreenId.TrashCollect));
  }

  override init(row: Tables['decorate_type']): void {
    super.init(row);
    this.red.position.set(this.width - this.red.width / 2, 10);
    this.undo = [
      EventCenter.listen(EventName.RefreshAutoTrashState, () => this.showState()),
      EventCenter.listen(EventName.RefreshTrashItem, () => this.showRed()),
    ];
    this.showState();
    this.showRed();
  }

  override clear(): void {
    for (const undo of this.undo.splice(0)) undo();
    this.time.stopEffect();
    this.part.skin = '';
    super.clear();
    ObjectPool.give(PoolSign.RoomTrashItem, this);
  }

  private partRow(): Tables['decorate_part'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.DECORATE_PART, this.row?.build_id ?? 0);
  }

  private showState(): void {
    const part = this.partRow();
    const isCleaning = part !== null && HomeController.getInstance().getModel().getIsInAutoClean();
    this.time.stopEffect();
    this.time.visible = isCleaning;
    if (!part) return;
    const { x, y } = readPoint(isCleaning ? part.work_coordinate : part.common_coordinate);
    this.part.skin = `stage${this.row?.stage_id}/bigIcon/${isCleaning ? part.img_work : part.img_common}`;
    this.part.position.set(x, y);
    if (!isCleaning) return;
    this.time.place({ x, y, ...PLATE });
    const end = ownPlayer().getAutoCleanTime();
    this.time.showEffect('', end, TIME_FORM, () => EventCenter.event(EventName.RefreshAutoTrashState));
  }

  private showRed(): void {
    this.red.visible = TrashController.getInstance().getModel().getTrashItemData().length > 0;
  }
}
