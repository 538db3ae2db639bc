import { type Receipt, testSignature } from '#protocol/testReceipt';
import type { TestPlayer } from './testPlayer';

/** What the store writes when this player has bought something. */
export function receiptOf({ player }: Pick<TestPlayer, 'player'>, productId: string, change: Partial<Receipt> = {}) {
  const receipt: Receipt = {
    orderId: `TEST.${productId}`,
    productId,
    accountId: player.id,
    purchaseTime: 0,
    purchaseState: 0,
    ...change,
  };
  const data = JSON.stringify(receipt);
  return { data, sign: testSignature(data) };
}
