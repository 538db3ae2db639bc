import { BaseModel } from '#app/base/BaseModel';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { CzController } from '#game/module/cz/CzController';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { TurnBtnState } from '#protocol/enums/TurnBtnState';
import type { Collection, WheelPrize } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { turnState } from './turntableRules';

export type TurntableItemInfo = WheelPrize;

export class TurntableModel extends BaseModel {
  private turnData: TurntableItemInfo[] = [];

  setTurnData(prizes: Collection<WheelPrize> | undefined): void {
    if (prizes) this.turnData = Object.values(prizes).filter((prize) => prize?.id);
    this.turnData.sort((a, b) => a.id - b.id);
    EventCenter.event(EventName.RefreshTurnData);
  }

  getTurnData(): readonly TurntableItemInfo[] {
    return this.turnData;
  }

  /** Forgets the prizes on the wheel: they belong to a stage of life. */
  resetTurnData(): void {
    this.turnData = [];
  }

  /** Turns a day. */
  getMaxTurnNum(): number {
    const shop = CzController.getInstance().getModel();
    return configValue(101, 'data1', 10) + (shop.getMonthCardExist() ? shop.getTurntableAdd() : 0);
  }

  getTurnIsEnd(): boolean {
    return this.left <= 0;
  }

  /** With so many turns left, the next one costs an advertisement. */
  getAdTurnNum(): number[] {
    return [configValue(102, 'data1'), configValue(102, 'data2')];
  }

  get left(): number {
    return this.getMaxTurnNum() - ownPlayer().getTurnNum();
  }

  get nextTurn(): TurnBtnState {
    return turnState(this.left, this.getAdTurnNum());
  }

  checkTurnIsNeedShow(): boolean {
    const guide = GuideController.getInstance().getModel();
    return !this.getTurnIsEnd() && guide.getGuideIsCompleteById(GuideStep.FuncGuideTurntable);
  }
}
