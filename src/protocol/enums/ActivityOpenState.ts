/** Where an activity's dates stand. */
export enum ActivityOpenState {
  NotOpen = 0,
  Opening = 1,
  Over = 2,
}
