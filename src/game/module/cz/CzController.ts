import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { UserController } from '#session/UserController';
import { CzModel } from './CzModel';

/** Recharge packs, month cards and gift packs. Nothing is sold yet, so there are no orders to book. */
export class CzController extends BaseController {
  override readonly model: CzModel = new CzModel(this);
  private onJumped: (() => void) | null = null;

  getModel(): CzModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.userAdvJump': ({ adv_jump }) => {
      UserController.getInstance().getUserInfo().setAdvJump(adv_jump);
      this.onJumped?.();
    },
  };

  /** Spends a card that skips an advertisement, then gives what the advertisement was for. */
  userAdvJump(onJumped: (() => void) | null): void {
    this.onJumped = onJumped;
    this.ask('game.userHandler.userAdvJump', {});
  }

  /** Collects today's goods of a month card. */
  getMonthCard(): void {}

  /** The host has taken the money for an order. */
  buySuccess(_skuId: string, _orderId: string): void {}

  /** The host has closed an order; its receipt proves the payment. */
  consumeSuccess(_data: string, _sign: string): void {}
}
