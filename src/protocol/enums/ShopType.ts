/** A free reward of the shop: column `shop_id` of `shop_type`. */
export enum ShopType {
  Flower = 1,
  Genius = 2,
  Free = 3,
  Time = 4,
  Online = 5,
}
