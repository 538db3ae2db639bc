import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { isSuccess } from '#protocol/isSuccess';
import { UserController } from '#session/UserController';
import { CzModel } from './CzModel';

/** Recharge packs, month cards and gift packs. Nothing is sold yet, so there are no orders to book. */
export class CzController extends BaseController {
  override readonly model: CzModel = new CzModel(this);
  private onJumped: (() => void) | null = null;

  getModel(): CzModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route !== 'game.userHandler.userAdvJump') return;
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(body)) return;
    UserController.getInstance().getUserInfo().setAdvJump(body.adv_jump);
    this.onJumped?.();
  }

  /** Spends a card that skips an advertisement, then gives what the advertisement was for. */
  userAdvJump(onJumped: (() => void) | null): void {
    this.onJumped = onJumped;
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.userHandler.userAdvJump', {});
  }

  /** Collects today's goods of a month card. */
  getMonthCard(): void {}

  /** The host has taken the money for an order. */
  buySuccess(_skuId: string, _orderId: string): void {}

  /** The host has closed an order; its receipt proves the payment. */
  consumeSuccess(_data: string, _sign: string): void {}
}
