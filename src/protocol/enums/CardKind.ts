/** Column `type` of `card_type`. */
export enum CardKind {
  None = 0,
  Normal = 1,
  Feature = 2,
  Blank = 3,
}
