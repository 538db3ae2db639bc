/** Column `cost_type` of `weekend_exchange`. */
export enum ExchangeCostType {
  Ad = 1,
  Coin = 2,
  Star = 3,
}
