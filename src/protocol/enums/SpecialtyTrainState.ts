/** Where a talent's training stands. */
export enum SpecialtyTrainState {
  TrainWait = 1,
  Training = 2,
  TrainEnd = 3,
}
