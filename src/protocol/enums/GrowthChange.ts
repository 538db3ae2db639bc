/** What has to happen before the child grows on. */
export enum GrowthChange {
  None = 0,
  /** A year is over and waits to be summed up. */
  Birthday = 1,
  /** The last day of a stage of life has come. */
  NextStage = 2,
}
