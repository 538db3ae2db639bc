/** Tab of the decoration screen. */
export enum DecorationPage {
  Bedroom = 0,
  Study = 1,
  Gift = 2,
}
