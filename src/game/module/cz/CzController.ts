import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import type { BuyType } from '#protocol/enums/BuyType';
import { ownPlayer } from '#session/ownPlayer';
import { CzModel } from './CzModel';

/** Recharge packs, month cards and gift packs. Nothing is sold yet, so there are no orders to book. */
export class CzController extends BaseController {
  override readonly model: CzModel = new CzModel(this);
  /** A card that is being spent: what it is for, and how many there were. */
  private jump: { onJumped: (() => void) | null; cards: number } | undefined;

  getModel(): CzModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.userAdvJump': ({ adv_jump }) => {
      ownPlayer().setAdvJump(adv_jump);
      this.finishJump();
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.userAdvJump': (refusal) => {
      this.jump = undefined;
      this.showErrorTips(refusal);
    },
  };

  /** Spends a card that skips an advertisement, then gives what the advertisement was for. */
  userAdvJump(onJumped: (() => void) | null): void {
    this.jump = { onJumped, cards: ownPlayer().getAdvJump() };
    this.ask('game.userHandler.userAdvJump', {});
  }

  /** After a new login. The line may have broken before the answer: the cards that are left tell whether one was spent. */
  resumeAdvJump(): void {
    if (!this.jump) return;
    if (ownPlayer().getAdvJump() < this.jump.cards) this.finishJump();
    else this.userAdvJump(this.jump.onJumped);
  }

  private finishJump(): void {
    const { jump } = this;
    this.jump = undefined;
    jump?.onJumped?.();
  }

  /** Collects today's goods of a month card. */
  getMonthCard(): void {}

  /** Has the host sell something: a kind of goods, its row there, and the host's name for it. */
  redayBuy(_type: BuyType, _id: number, _skuId: string): void {}

  /** The host has taken the money for an order. */
  buySuccess(_skuId: string, _orderId: string): void {}

  /** The host has closed an order; its receipt proves the payment. */
  consumeSuccess(_data: string, _sign: string): void {}
}
