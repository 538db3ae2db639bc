import type { AttributeName } from '#protocol/PlayerRecord';

/** What the player has just received: amounts, never totals. The client shows and adds them in this order. */
export interface ReceivedGoods {
  /** Coins. */
  10001?: number;
  10002?: Partial<Record<AttributeName, number>>;
  /** Flowers. */
  10003?: number;
  /** Server second at which the study buff ends. */
  10004?: number;
  /** Server second at which the study penalty ends. */
  10005?: number;
  /** Clothes chips. */
  10006?: number;
  /** Energy. */
  10007?: number;
  /** Stars. */
  10008?: number;
  /** Talent points. */
  10009?: number;
  /** Cards that speed up an outing. */
  10010?: number;
  /** Cards that speed up a talent. */
  10011?: number;
  /** Friend coins. */
  10012?: number;
  /** One more invited player in the cash activity; the value says nothing. */
  10013?: number;
  /** Cards that skip an advertisement. */
  10014?: number;
}

declare module '#protocol/routes' {
  interface Pushes {
    /** Every reward that no reply has carried. */
    onUserAttr: ReceivedGoods;
  }
}
