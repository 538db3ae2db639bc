/** What the next push of goods is about, and with it how the player hears of them. */
export enum RewardType {
  Usual = 0,
  /** Introduced as what he has brought home from an outing. */
  Outing = 2,
  /** On a screen of their own, which needs no toasts before it. */
  Shown = 3,
}
