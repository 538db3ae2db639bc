/** The end of a hit-point bar that stands still. */
export enum HpBarSide {
  Left = 1,
  Rigth = 2,
}
