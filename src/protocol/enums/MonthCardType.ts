/** `monthcard_type` of the player record. */
export enum MonthCardType {
  Normal = 0,
  Collection = 1,
}
