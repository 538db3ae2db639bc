/** What an order is for: its `type`. */
export enum BuyType {
  Gift = 1,
  /** Flowers. */
  Cz = 2,
  MonthCard = 3,
  GasBag = 4,
  CollectionMonthCard = 5,
  PassCheck = 6,
  FirstPack = 7,
}
