import { MsgHandlerBase } from '#app/base/MsgHandlerBase';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { settings } from '#platform/settings';
import { CashTask } from '#protocol/enums/CashTask';
import { ownPlayer } from '#session/ownPlayer';
import type { RedBagController } from './RedBagController';
import type { RedBagModel } from './RedBagModel';
import { type PrizePool, poolLeft } from './redBagRules';

const PATIENCE_MS = 10_000;

/** Asks the server for the red bag's tasks and cash, and its service for the prize pool. */
export class RedBagMsg extends MsgHandlerBase<RedBagController, RedBagModel> {
  reqCashData(): void {
    this.m_control.sendPackFun('game.cashHandler.reqCashData', {});
  }

  reqCashSign(): void {
    this.m_control.ask('game.cashHandler.reqCashSign', {});
  }

  reqCashReward(id: number): void {
    this.m_control.ask('game.cashHandler.reqCashReward', { id });
  }

  reqGetCash(): void {
    const cash = ownPlayer().cash.getData();
    const left = ownPlayer().cash_over.getData();
    if (left <= cash) GameUtil.flyTipsByKey(TextId.cashIsAllTaken);
    else if (cash <= 0) GameUtil.flyTipsByKey(TextId.nothingToWithdraw);
    else this.m_control.ask('game.cashHandler.reqGetCash', {});
  }

  setShowRed(show: number): void {
    if (show !== ownPlayer().getShowRed()) this.m_control.sendPackFun('game.cashHandler.setShowRed', { show });
  }

  /** What is left to be shared out; the tasks open with the answer. */
  async reqMatchCash(): Promise<void> {
    const letGo = LoadingIndicator.getInstance().hold();
    const pool = await askForPool().catch(() => undefined);
    letGo();
    if (!pool) {
      console.warn('The prize pool is not known.');
      return;
    }
    ownPlayer().cash_over.setData(poolLeft(pool));
    EventCenter.event(EventName.UPDATE_CASH_EVENT);
    if (!UIManager.getInstance().getView(ScreenId.redTask)?.isShow) UIManager.getInstance().open(ScreenId.redTask);
  }

  override readonly replies: ReplyTable = {
    'game.cashHandler.setShowRed': ({ show_red }) => ownPlayer().setShowRed(show_red),
    'game.cashHandler.reqCashData': ({ data }) => this.m_model.updateTaskProgress(Object.values(data)),
    'game.cashHandler.reqCashSign': ({ cash_sign }) => {
      ownPlayer().cash_sign.setData(cash_sign);
      EventCenter.event(EventName.UPDATE_CASH_INVITE, CashTask.Sign);
    },
    'game.cashHandler.reqCashReward': ({ cash, data }) => {
      const gain = ownPlayer().cash.update(cash);
      this.m_model.updateTaks(data);
      UIManager.getInstance().open(ScreenId.redTips, null, gain);
      this.updateCash();
    },
    'game.cashHandler.reqGetCash': ({ cash }) => {
      ownPlayer().cash.setData(cash);
      this.updateCash();
      GameUtil.flyTipsByKey(TextId.withdrawnToHostWallet);
    },
    onCashData: (entry) => {
      this.m_model.updateTaks(entry);
      EventCenter.event(EventName.UPDATE_CASH_INVITE, entry.event);
    },
  };

  override readonly refusals: RefusalTable = {
    'game.cashHandler.reqGetCash': () => GameUtil.flyTipsByKey(TextId.cashNotWithdrawn),
  };

  private updateCash(): void {
    EventCenter.event(EventName.UPDATE_CASH_EVENT);
    void this.reqMatchCash();
  }
}

async function askForPool(): Promise<PrizePool | undefined> {
  const response = await fetch(`${settings.cashService}fission/config`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: `game_identify=${settings.cashGame}&time=${Math.round(Date.now() / 1000)}`,
    signal: AbortSignal.timeout(PATIENCE_MS),
  });
  const { code, data } = (await response.json()) as { code: number; data?: PrizePool };
  return code === 1 ? data : undefined;
}
