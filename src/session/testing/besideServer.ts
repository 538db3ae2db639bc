import { onTestFinished } from 'vitest';
import { type Packet, PacketManager } from '#app/base/PacketManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayers } from '#app/layer/UILayers';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { ScreenId } from '#app/screen/ScreenId';
import type { OpenArguments } from '#app/screen/ScreenViews';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock, nodeAt, stage } from '#engine';
import { resetEngine, tapAt } from '#engine/testing';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ResultCode } from '#protocol/ResultCode';
import type { Route } from '#protocol/routes';
import { type TestPlayer, testPlayer } from '#server/testing/testPlayer';
import { ownPlayer } from '../ownPlayer';
import { UserController } from '../UserController';
import { startSession } from './startSession';

const FRAME_MS = 16;

/** The game beside a real server without a line between them; both clocks move together. */
export interface GameBesideServer extends TestPlayer {
  /** Takes the player's record anew, and shows it anew where something is open, as after every login. */
  logIn(): void;
  /** The whole login, from the gate to all data: for a page that has been loaded, or one whose line has broken. */
  connect(): void;
  play(seconds: number): void;
  /** The line breaks at the next request of a kind: before it arrives, or before its answer does. */
  breakLineAt(route: Route, isHeard: boolean): void;
  /** On a slow line, what is asked here is answered only when all of it has been asked. */
  answerLate(ask: () => void): void;
  /** Opens a screen and lets it appear. */
  open<Id extends ScreenId>(screen: Id, ...args: OpenArguments<Id>): void;
  isOpen(screen: ScreenId): boolean;
  /** Taps where the middle of a control is, whoever gets the tap there, and looks what comes of it. */
  press(path: string): void;
  /** A control of the screens that are open. */
  node<Node extends Box = Box>(name: string): Node;
}

/**
 * `record` is what differs from a new player; the day has begun already, so counts stay as they are given. With `known`
 * the page is loaded anew, beside the same server.
 */
export async function startBesideServer(
  record: Partial<PlayerRecord> = {},
  known?: TestPlayer,
): Promise<GameBesideServer> {
  resetEngine();
  startSession();
  // What still ticks would go on asking a server that has gone with the test.
  onTestFinished(() => clock.reset());
  ScreenAdapter.ins.init();
  const layers = UILayers.getInstance();
  stage.root.addChild(layers.UI_Popup, layers.UI_Tips);

  const server = known ?? (await testPlayer(record));
  const { world, player, ask } = server;
  if (known) {
    clock.reset(world.clock.now());
  } else {
    world.clock.set(clock.now);
    // This is long before the day on which the player began.
    delete player.sections.day;
    ask('game.workHandler.reqWorkData', {});
    Object.assign(player.record, record);
  }
  const welcome = () => {
    player.record.login_time = Math.floor(clock.now / 1000);
    return { ...player.record, server_time: clock.now };
  };
  const doors: { readonly [R in Route]?: () => object } = {
    'gate.gateHandler.queryEntryConnector': () => ({ host: '127.0.0.1', port: 1 }),
    'connector.entryHandler.login': () => ({ ...welcome(), bNewUser: 0 }),
  };
  /** What is on its way to the game, which reads one message after the other. */
  const messages: Packet[] = [];
  PacketManager.getInstance().connection = {
    Request(route: Route, body: object) {
      const isReading = messages.length > 0;
      const opened = doors[route]?.();
      const { early, reply, pushes } = opened
        ? { early: [], reply: { code: ResultCode.Success, ...opened }, pushes: [] }
        : world.answer(player, route, body);
      const heard = (list: typeof pushes) =>
        list.filter(({ to }) => to === player).map((push) => [push.route, push.body] as unknown as Packet);
      messages.push(...heard(early), [route, reply] as unknown as Packet, ...heard(pushes));
      for (; !isReading && messages.length > 0; messages.shift())
        PacketManager.getInstance().dispatchPacket(...messages[0]!);
    },
  };

  const logIn = () => {
    PacketManager.getInstance().forgetAsked();
    UserController.getInstance().getModel().setUserinfo(welcome());
    EventCenter.event(EventName.Relogin);
    ownPlayer().tellAll();
  };
  const play = (seconds: number) => {
    for (let ms = 0; ms < seconds * 1000; ms += FRAME_MS) {
      world.clock.pass(FRAME_MS);
      clock.tick(FRAME_MS);
    }
  };
  logIn();
  return {
    ...server,
    logIn,
    connect() {
      PacketManager.getInstance().forgetAsked();
      UserController.getInstance().relogin();
      UserController.getInstance().connectToGate();
    },
    play,
    open(screen, ...args) {
      UIManager.getInstance().open(screen, null, ...args);
      play(1);
    },
    isOpen: (screen) => UIManager.getInstance().isShow(screen),
    press(path) {
      const control = nodeAt(path);
      const { x, y } = control.localToStage(control.width / 2, control.height / 2);
      tapAt(stage.root, x, y);
      play(1);
    },
    breakLineAt(route, isHeard) {
      const line = PacketManager.getInstance().connection!;
      const { Request } = line;
      line.Request = (asked, body) => {
        if (asked !== route) return Request.call(line, asked, body);
        if (isHeard) server.ask(asked, body);
        line.Request = Request;
      };
    },
    answerLate(ask) {
      const line = PacketManager.getInstance().connection!;
      const { Request } = line;
      const asked: [Route, object][] = [];
      line.Request = (route, body) => void asked.push([route, body]);
      ask();
      line.Request = Request;
      for (const [route, body] of asked) line.Request(route, body as never);
    },
    node<Node extends Box>(name: string) {
      const found = layers.UI_Popup.findByName(name) ?? layers.UI_Tips.findByName(name);
      if (!found) throw new Error(`There is no ${name}.`);
      return found as Node;
    },
  };
}
