/** What the next turn of the wheel costs. */
export enum TurnBtnState {
  Free = 0,
  Ad = 1,
  /** There is none today. */
  Limit = 2,
}
