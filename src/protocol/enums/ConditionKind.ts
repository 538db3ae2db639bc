/** What a line of an unlock list speaks of. */
export enum ConditionKind {
  Star = 1,
  Flower = 2,
  Build = 3,
  Used = 4,
  Warn = 5,
}
