/** What the next challenge of the day takes. */
export enum PkType {
  FreePk = 0,
  CostPk = 1,
  TimeLimit = 2,
}
