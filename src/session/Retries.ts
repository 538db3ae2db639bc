import type { BaseController } from '#app/base/BaseController';
import { clock } from '#engine';
import type { Body, Route } from '#protocol/routes';

const RETRY_MS = 2000;

/** Refused requests that are sent again after a while; of each route at most one waits. */
export class Retries {
  private readonly waiting = new Map<Route, () => void>();

  constructor(private readonly controller: BaseController) {}

  askAgain<R extends Route>(route: R, body: Body<R>): void {
    this.waiting.get(route)?.();
    this.waiting.set(
      route,
      clock.after(RETRY_MS, () => {
        this.waiting.delete(route);
        this.controller.sendPackFun(route, body);
      }),
    );
  }

  clear(): void {
    for (const cancel of this.waiting.values()) cancel();
    this.waiting.clear();
  }
}
