import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { Tables } from '#content/table';
import { baseOf, clock } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { type PastelName, tones } from '#ui/kit';
import { WorkingItemUI } from '#ui/skin/working/WorkingItemUI';
import { WorkingController } from '../WorkingController';
import type { WorkInfo } from '../WorkingModel';
import { WorkSlotState } from '../WorkSlotState';
import { payout } from '../workingRules';

/** Colours of the six slots. */
const COLOURS = ['rose', 'sky', 'violet', 'honey', 'mint', 'leaf'] as const satisfies readonly PastelName[];

const LONG_AMOUNT = 5;
/** A shorter period passes too quickly to be counted down. */
const SHORTEST_COUNTDOWN_MS = 1000;

/** One slot on the work screen. */
export class WorkingItem extends baseOf(() => WorkingItemUI) {
  private row?: Tables['work_image'];
  private isAffordable = false;

  constructor() {
    super();
    this.btnUp.onTap(() => this.row && WorkingController.getInstance().upgrade(this.row, this.btnUp));
    listenWhileThere(this, () => this.updateInfo(), EventName.UpdateWorkInfo);
    listenWhileThere(this, () => this.checkPrice(), EventName.UpdateMoney);
    listenWhileThere(this, (slot: WorkInfo) => this.showPayout(slot), EventName.GetWorkMoney);
  }

  show(row: Tables['work_image'], index: number): void {
    this.row = row;
    const colour = COLOURS[index % COLOURS.length];
    this.plate.skin = `working/plate-${colour}.png`;
    this.txtName.text = Array.from(row.name).join('\n');
    this.txtName.color = tones[colour].text;
    this.window.pastel = colour;
    const folder = `stage${row.stage_id}/work/`;
    const pictures = row.image.split(',').map((file) => (file.includes(folder) ? file : folder + file));
    this.imgIcon.init(pictures, row.image_speed || 24);
    this.updateInfo();
  }

  updateInfo(): void {
    const model = WorkingController.getInstance().getModel();
    const slot = this.row && model.getWorkInfoById(this.row.id);
    if (!slot) {
      if (this.row) console.error('workinfo error');
      return;
    }
    const state = model.getSlotState(slot);
    const isLocked = state === WorkSlotState.Lock;
    for (const node of [this.imgLock, this.boxLock]) node.visible = isLocked;
    for (const node of [this.window, this.imgIcon, this.fontPerCoin, this.imgValue]) node.visible = !isLocked;
    const pay = model.getWorkCfgByIdAndLv(slot.work_id, slot.lv);
    this.fontPerCoin.value = pay ? payText(pay, slot.add) : '';
    this.layPill(isLocked);

    this.fontLv.text = `Lv.${slot.lv}`;
    this.fontLv.tone = isLocked ? 'grey' : state === WorkSlotState.MaxLevel ? 'honey' : 'sky';
    this.bgAdd.visible = !isLocked && slot.add > 100;
    this.bgAdd.text = `${Math.floor(slot.add)}%`;
    this.showOffer(slot);

    clock.cancel(this, this.showProgress);
    this.txtTime.visible = !isLocked && (pay?.need_time ?? 0) > SHORTEST_COUNTDOWN_MS;
    if (!isLocked) {
      clock.everyFrame(this.showProgress, this);
      this.showProgress();
    }
  }

  private showOffer(slot: WorkInfo): void {
    const offer = WorkingController.getInstance().getModel().getOffer(slot);
    this.isAffordable = offer?.isAffordable ?? false;
    this.btnUp.show(offer);
  }

  /** Coins come in all the time, but the button only changes when they begin or cease to be enough. */
  private checkPrice(): void {
    const model = WorkingController.getInstance().getModel();
    const slot = this.row && model.getWorkInfoById(this.row.id);
    if (slot && (model.getOffer(slot)?.isAffordable ?? false) !== this.isAffordable) this.showOffer(slot);
  }

  private layPill(isLocked: boolean): void {
    const { fontPerCoin, boxLock } = this;
    // Long amounts are written smaller, so that the child can be seen beside them.
    const scale = String(fontPerCoin.value).length > LONG_AMOUNT ? 0.8 : 1;
    fontPerCoin.place({ scale });
    const width = isLocked ? boxLock.width : fontPerCoin.width * scale;
    const y = isLocked ? 133 : 101;
    this.pill.place({ y, w: width + 82 });
    this.coin.place({ x: 306 - width - 28, y });
    this.coin.alpha = isLocked ? 0.55 : 1;
    fontPerCoin.y = y;
  }

  private readonly showProgress = (): void => {
    const model = WorkingController.getInstance().getModel();
    const slot = this.row && model.getWorkInfoById(this.row.id);
    const pay = slot && model.getWorkCfgByIdAndLv(slot.work_id, slot.lv);
    if (!pay) return;
    const now = ownPlayer().getServerTimeMs();
    const left = Math.max(1, slot.time + pay.need_time - now);
    this.imgValue.value = (pay.need_time - left) / pay.need_time;
    this.txtTime.value = TimeFormatter.getInstance().getFormatBySecond(Math.floor(left / 1000), 1);
  };

  private showPayout(slot: WorkInfo): void {
    if (slot.work_id !== this.row?.id) return;
    const pay = WorkingController.getInstance().getModel().getWorkCfgByIdAndLv(slot.work_id, slot.lv);
    if (!pay) return;
    this.spFly.txtFlyMoney.value = payText(pay, slot.add);
    this.ani1.play();
  }
}

const payText = (row: Tables['work_type'], add: number) => `+${GameUtil.convertNum(payout(row, add))}`;
