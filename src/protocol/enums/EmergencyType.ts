/** What an event leads to: column `type` of `event_condition`. */
export enum EmergencyType {
  None = 0,
  /** A choice to fight. */
  Pk = 1,
  /** Coins. */
  Coin = 2,
  /** A post in the friends' circle. */
  Friends = 3,
}
