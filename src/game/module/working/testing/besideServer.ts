import { type Packet, PacketManager } from '#app/base/PacketManager';
import { UILayers } from '#app/layer/UILayers';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { type Box, clock, stage } from '#engine';
import { resetEngine } from '#engine/testing';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Route } from '#protocol/routes';
import { workState } from '#server/state/work';
import { type TestPlayer, testPlayer } from '#server/testing/testPlayer';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { WorkIncomeTimerManager } from '../WorkIncomeTimerManager';
import { WorkingController } from '../WorkingController';

const FRAME_MS = 16;

/** The game beside a real server without a line between them; both clocks move together. */
export interface GameBesideServer extends TestPlayer {
  /** Takes the player's data anew, as after every login. */
  enterHome(): void;
  play(seconds: number): void;
  /** The coins that the server counts now. */
  coins(): number | undefined;
  /** A control of the screens that are open. */
  node<Node extends Box = Box>(name: string): Node;
}

/** Starts at home with slots of these levels, which were paid at different moments. */
export async function startBesideServer(
  levels: readonly number[],
  record: Partial<PlayerRecord> = {},
): Promise<GameBesideServer> {
  resetEngine();
  startSession();
  ScreenAdapter.ins.init();
  const layers = UILayers.getInstance();
  stage.root.addChild(layers.UI_Popup, layers.UI_Tips);

  const server = await testPlayer({ money: 1000, ...record });
  const { world, player, ask } = server;
  world.clock.set(clock.now);
  // The first request begins the day, which sets its counts to nothing.
  ask('game.workHandler.reqWorkData', {});
  Object.assign(player.record, record);
  const { slots } = workState.of(player);
  for (const [i, lv] of levels.entries()) Object.assign(slots[i]!, { lv, time: clock.now - 130 * (i + 1) });
  PacketManager.getInstance().connection = {
    Request(route: Route, body: object) {
      const packet = [route, ask(route, body as never).reply] as Packet;
      PacketManager.getInstance().dispatchPacket(...packet);
    },
  };

  const session = UserController.getInstance();
  const enterHome = () => {
    session.relogin();
    session.getModel().setUserinfo({ ...player.record, server_time: clock.now });
    const { data } = ask('game.workHandler.reqWorkData', {}).reply;
    WorkingController.getInstance().getModel().setWorkInfo(data!);
    session.getModel().setOfflineMoney(data!.outlineMoney ?? 0);
    session.loopSyncMoney();
    WorkIncomeTimerManager.getInstance().start();
  };
  enterHome();
  return {
    ...server,
    enterHome,
    play(seconds) {
      for (let ms = 0; ms < seconds * 1000; ms += FRAME_MS) {
        world.clock.pass(FRAME_MS);
        clock.tick(FRAME_MS);
      }
    },
    coins: () => ask('game.workHandler.reqGetMoney', {}).reply.money,
    node<Node extends Box>(name: string) {
      const found = layers.UI_Popup.findByName(name) ?? layers.UI_Tips.findByName(name);
      if (!found) throw new Error(`There is no ${name}.`);
      return found as Node;
    },
  };
}
