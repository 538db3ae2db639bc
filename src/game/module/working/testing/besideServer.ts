import { clock } from '#engine';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { workState } from '#server/state/work';
import * as besideServer from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { WorkIncomeTimerManager } from '../WorkIncomeTimerManager';
import { WorkingController } from '../WorkingController';

export interface GameBesideServer extends besideServer.GameBesideServer {
  /** Takes the player's data anew, as after every login. */
  enterHome(): void;
  /** The coins that the server counts now. */
  coins(): number | undefined;
}

/** Starts at home with slots of these levels, which were paid at different moments. */
export async function startBesideServer(
  levels: readonly number[],
  record: Partial<PlayerRecord> = {},
): Promise<GameBesideServer> {
  const game = await besideServer.startBesideServer({ money: 1000, ...record });
  const { ask, player } = game;
  const { slots } = workState.of(player);
  for (const [i, lv] of levels.entries()) Object.assign(slots[i]!, { lv, time: clock.now - 130 * (i + 1) });

  const session = UserController.getInstance();
  const enterHome = () => {
    session.relogin();
    game.logIn();
    const { data } = ask('game.workHandler.reqWorkData', {}).reply;
    WorkingController.getInstance().getModel().setWorkInfo(data!);
    session.getModel().setOfflineMoney(data!.outlineMoney ?? 0);
    session.loopSyncMoney();
    WorkIncomeTimerManager.getInstance().start();
  };
  enterHome();
  return { ...game, enterHome, coins: () => ask('game.workHandler.reqGetMoney', {}).reply.money };
}
