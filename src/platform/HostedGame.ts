/** What hosts tell to features, or ask of them. The features stand upon the hosts, so the start of the game hands it in. */
export interface HostedGame {
  /** The player wants an advertisement. */
  wantsAdvert(): void;
  /** Takes a card that spares the player one, and runs the handler then. */
  skipAdvert(then: (() => void) | null): void;
  /** The host's store has sold something. */
  sold(skuId: string, orderId: string): void;
  /** It has closed the order, and gives the receipt. */
  orderClosed(data: string, sign: string): void;
  /** A link of the cash activity has brought the player. */
  cameForRedBag(): void;
}
