/** How far a place for an invited friend is. */
export enum InviteState {
  Uncompleted = 0,
  CompletedNotReceived = 1,
  Received = 2,
}
