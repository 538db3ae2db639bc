/** A page of the weekend. */
export enum WeekendTabType {
  None = -1,
  Exchange = 1,
  Clothes = 2,
  Chip = 3,
}
