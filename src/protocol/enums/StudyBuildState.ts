/** Whether a study item can be bought. */
export enum StudyBuildState {
  CanBuy = 0,
  AlreadyOwned = 1,
  MaxLimit = 2,
}
