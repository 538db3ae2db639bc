/** What can be done with a slot. */
export enum WorkSlotState {
  None = 0,
  Lock = 1,
  CanUpLevel = 2,
  MaxLevel = 3,
}
