import type { Body, PushBody, PushRoute, Reply, Route } from '#protocol/routes';
import type { BaseController } from './BaseController';
import { Singleton } from './Singleton';

/**
 * A reply or a push with its route. Declare a receiver as `PacketHandler(...[route, body]: Packet)`:
 * a switch on the route then gives the body its type in each case.
 */
export type Packet = ReplyPacket | PushPacket;
type ReplyPacket = { [R in Route]: [route: R, body: Reply<R>] }[Route];
type PushPacket = { [P in PushRoute]: [route: P, body: PushBody<P>] }[PushRoute];

export interface PacketReceiver {
  PacketHandler(...packet: Packet): void;
  /** The line broke before the reply came: there will be none. */
  askedInVain?(): void;
}

/** The open connection, which stands upon this file and therefore is handed in at the start. */
export interface Connection {
  Request<R extends Route>(route: R, body: Body<R>): void;
}

/** Brings each reply to whoever asked for it, and everything else to all controllers. */
export class PacketManager extends Singleton {
  connection?: Connection;
  /** Says why a request was refused; handed in likewise. */
  tellRefusal?: (code: number) => void;
  /** In the order of their `init`, which is also the order in which a push takes effect. */
  readonly controllerArr: BaseController[] = [];
  /** Who waits for a reply, by route. Replies to the same question come in the order in which it was asked. */
  private readonly packArr = new Map<string, PacketReceiver[]>();

  sendPacket<R extends Route>(route: R, body: Body<R>, handler: PacketReceiver): void {
    this.packArr.set(route, [...(this.packArr.get(route) ?? []), handler]);
    this.connection?.Request(route, body);
  }

  /** For a new login, after which nothing is answered that was asked before. */
  forgetAsked(): void {
    const waiting = [...this.packArr.values()].flat();
    this.packArr.clear();
    for (const asker of waiting) asker.askedInVain?.();
  }

  /** Called by the connection for every reply and every push. */
  dispatchPacket(...packet: Packet): void {
    const [route] = packet;
    const asker = this.packArr.get(route)?.shift();
    for (const receiver of asker ? [asker] : this.controllerArr) receiver.PacketHandler(...packet);
  }
}
