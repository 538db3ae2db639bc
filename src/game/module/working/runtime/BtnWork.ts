import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { clock } from '#engine';
import { openAfterGuide, showNews, unlock } from '#game/module/home/runtime/homeButton';
import { FlyMoneyEffect } from '#game/uicustom/FlyMoneyEffect';
import { GuideStep } from '#protocol/enums/GuideStep';
import { colours, HomeTile } from '#ui/kit';
import { BtnWorkUI } from '#ui/skin/working/BtnWorkUI';
import { WorkingController } from '../WorkingController';
import type { WorkInfo } from '../WorkingModel';
import { payout } from '../workingRules';

const WIDTH = 109;
const GAIN_COLOUR = '#186c04';

const RISE_MS = 900;

/** To the ways to earn. What they pay flies up from it: one sum at a time, so that no two lie on each other. */
export class BtnWork extends HomeTile {
  /** Paid while the last sum is still in the air. */
  private waiting = 0;
  private isRising = false;

  constructor() {
    super(BtnWorkUI);
    this.dot.label = 'spRed';
    unlock(this, { step: GuideStep.GuideWork, action: GuideActionId.ShowWorking });
    showNews(this.dot, () => WorkingController.getInstance().getModel().getWorkRed(), EventName.WorkRed);
    this.onTap(() => openAfterGuide(this, ScreenId.Working));
    listenWhileThere(this, (slot: WorkInfo) => this.showPayout(slot), EventName.GetWorkMoney);
    this.once('destroyed', () => ObjectPool.clear<FlyMoneyEffect>(PoolSign.FlyMoney, (gain) => gain.dispose()));
  }

  private showPayout({ work_id, lv, add }: WorkInfo): void {
    const row = WorkingController.getInstance().getModel().getWorkCfgByIdAndLv(work_id, lv);
    if (!row) return;
    this.waiting += payout(row, add);
    if (!this.isRising) this.showWaiting();
  }

  private readonly showWaiting = (): void => {
    this.isRising = this.waiting > 0;
    if (!this.isRising) return;
    const gain = ObjectPool.take(PoolSign.FlyMoney, () => new FlyMoneyEffect());
    gain.sp.txtFlyMoney.text = `+${GameUtil.convertNum(this.waiting)}`;
    gain.sp.txtFlyMoney.color = GAIN_COLOUR;
    gain.sp.txtFlyMoney.outline = [colours.white, 5];
    gain.place({ x: GameUtil.getRandomNum(0, WIDTH + 1), y: -22 });
    this.addChild(gain);
    gain.ani1.play();
    this.waiting = 0;
    clock.after(RISE_MS, this.showWaiting, this);
  };
}
