/** Whether a free reward of the shop can be taken. */
export enum ShopReceiveState {
  CanReceive = 1,
  /** Later today. */
  CdTime = 2,
  /** Nothing more today. */
  MaxLimit = 3,
  /** This hour's reward has been taken. */
  TimeOut = 4,
}
