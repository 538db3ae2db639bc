/** Where a weekend reward stands. */
export enum WeekendRewardState {
  None = 0,
  Process = 1,
  CanReceive = 2,
  Received = 3,
  Limit = 4,
}
