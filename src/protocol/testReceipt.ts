/** What a store writes about a purchase. The game passes it on as a text, with the store's signature. */
export interface Receipt {
  orderId: string;
  productId: string;
  /** Who has bought it. */
  accountId: number;
  purchaseTime: number;
  /** 0 once it is paid. */
  purchaseState: number;
}

/**
 * How the test host's store signs. It shows that a receipt has arrived as it was written and proves no payment, since
 * anybody can work it out: the server takes it only where the test panel is allowed.
 */
export function testSignature(receipt: string): string {
  let sum = 7;
  for (const letter of receipt) sum = (Math.imul(sum, 31) + letter.codePointAt(0)!) >>> 0;
  return `test-${sum.toString(36)}`;
}
