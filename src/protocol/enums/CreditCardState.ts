/** Whether the player has ever borrowed coins. */
export enum CreditCardState {
  NEVER = 0,
  HAS = 1,
}
