import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import type { Body, ReplyFields, Route } from '#protocol/routes';
import type { BaseModel } from './BaseModel';
import { type Packet, PacketManager, type PacketReceiver } from './PacketManager';
import { handlePacket, type RefusalTable, type ReplyTable, refusalOf } from './PacketTable';
import { Singleton } from './Singleton';
import { registerScreensOf } from './screensOf';

/** Base of the module controllers: sends the module's requests, receives replies and pushes, owns the model. */
export class BaseController extends Singleton implements PacketReceiver {
  /** Set by the model's constructor. */
  model!: BaseModel;
  /** What each request that the player waits for, by its route and body, will lead to. */
  private readonly awaited = new Map<string, ((reply: never) => void) | undefined>();

  constructor() {
    super();
    registerScreensOf(new.target);
  }

  init(): void {
    PacketManager.getInstance().controllerArr.push(this);
    this.model.reset();
  }

  /** What the module does with each reply that grants its request, and with each push. */
  protected readonly replies: ReplyTable = {};

  /** What it does when a request is refused, in place of telling the player why. */
  protected readonly refusals: RefusalTable = {};

  /** Tells a player who waits for an answer why his request was refused. */
  protected showErrorTips(refusal: { code: number }): void {
    PacketManager.getInstance().tellRefusal?.(refusal.code);
  }

  PacketHandler(...packet: Packet): void {
    const refusal = refusalOf(...packet);
    if (refusal) this.refusals[refusal.route]?.(refusal);
    else handlePacket(this.replies, ...packet);
  }

  /**
   * Sends a request whose answer the player waits for: the busy indicator stays until it is there. On a slow line it sets
   * him free earlier. Whoever taps again then waits on and doesn't pay twice. `whenGranted` hears the reply to this very
   * request, after `replies`.
   */
  ask<R extends Route>(route: R, body: Body<R>, whenGranted?: (reply: ReplyFields<R>) => void): void {
    const request = route + JSON.stringify(body);
    const letGo = LoadingIndicator.getInstance().hold(request);
    const isAwaited = this.awaited.has(request);
    this.awaited.set(request, whenGranted);
    if (isAwaited) return;
    const end = () => {
      this.awaited.delete(request);
      letGo();
    };
    this.sendPackFun(route, body, {
      PacketHandler: (...packet) => {
        const then = this.awaited.get(request);
        end();
        this.PacketHandler(...packet);
        const refusal = refusalOf(...packet);
        if (!refusal) then?.(packet[1] as never);
        else if (!this.refusals[refusal.route]) this.showErrorTips(refusal);
      },
      askedInVain: end,
    });
  }

  /** The player waits for the answer to such a request. */
  protected isAsked(route: Route): boolean {
    return [...this.awaited.keys()].some((request) => request.startsWith(`${route}{`));
  }

  /** For `sendPackFun`: calls `then` when this very request is granted, after `replies`. */
  protected whenGranted(then: () => void): PacketReceiver {
    return {
      PacketHandler: (...packet) => {
        this.PacketHandler(...packet);
        if (!refusalOf(...packet)) then();
      },
    };
  }

  /** Sends a request that the player doesn't know of. A refusal is only heard by its entry in `refusals`. */
  sendPackFun<R extends Route>(route: R, body: Body<R>, handler: PacketReceiver = this): void {
    PacketManager.getInstance().sendPacket(route, body, handler);
  }
}
