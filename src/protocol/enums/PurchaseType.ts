/** What a build costs: column `purchase_type` of `decorate_type`, `cost_type` on the wire. */
export enum PurchaseType {
  ByDefault = 0,
  Coin = 1,
  Ad = 2,
  Flower = 3,
}
