import type { StoreProduct } from './PlatformSdk';

// Fixed data, with which a purchase runs through all its steps although there is no store.

const prices = {
  s1_goods_month_card_01: '$9.9',
  s1_goods_month_spcard_01: '$15',
  s1_goods_month_spcard_02: '$13',
  s1_goods_month_spcard_03: '$11',
  s1_goods_month_spcard_04: '$5',
  s1_pass_check_01: '$4.00',
  s1_first_recharge_01: '$1.00',
  s1_goods_clothes_01: '$2.22',
  s1_goods_clothes_02: '$1.11',
  s1_goods_clothes_03: '$0.55',
  s1_goods_cards_01: '$2.46',
  s1_goods_cards_02: '$1.46',
  s1_goods_cards_03: '$0.46',
  s1_goods_adv_jump_card_01: '$2.38',
  s1_goods_adv_jump_card_02: '$1.38',
  s1_goods_adv_jump_card_03: '$0.38',
  s1_goods_recharge_01: '$0.92',
  s1_goods_recharge_02: '$2.77',
  s1_goods_recharge_03: '$4.6',
  s1_goods_recharge_04: '$10.46',
  s1_goods_recharge_05: '$15.08',
  s1_goods_recharge_06: '$30.47',
  s1_goods_recharge_07: '$50.48',
  s1_goods_recharge_08: '$99.72',
};

export const testProducts: readonly StoreProduct[] = Object.entries(prices).map(([skuId, price]) => ({
  skuId,
  price,
  price_currency_code: 'GBP',
}));

export const testOrderId = 'TEST.5184-2071-3846-16250';

export const testReceipt = JSON.stringify({
  orderId: testOrderId,
  packageName: 'com.tarn.qel',
  productId: 'goods_clothes_01',
  purchaseTime: 1618476733943,
  purchaseState: 0,
  purchaseToken:
    'qmxwtervluzkhdgapsoycnbf.Tq7vLm2XwRe9KpZ4sN1cHb8_GdY3uFo6JtQa0Wk-Vr5nXe2PiMzS7yCl4BgUd1Oh9_RwKj3TfNq6Lx8EpZ0vA-mYs5Gc2WbHJm',
  acknowledged: false,
});

/** As long as a real one: 342 characters of base64 and their padding. */
export const testSignature = `${'TestSignature+0'.repeat(23).slice(0, 342)}==`;
