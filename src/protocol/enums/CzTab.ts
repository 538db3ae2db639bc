/** Page of the recharge screen. */
export enum CzTab {
  None = -1,
  /** Gift packs and free rewards. */
  Type0 = 0,
  /** Flowers. */
  Type1 = 1,
  /** Gas bags. */
  Type2 = 2,
  /** Month cards. */
  Type3 = 3,
}
