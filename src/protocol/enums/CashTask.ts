/** Column `event` of `cash_task`: what fills the red bag. */
export enum CashTask {
  Sign = 1,
  Wheel = 2,
  Online = 3,
  Gift = 4,
  Out = 5,
  Invite = 6,
}
