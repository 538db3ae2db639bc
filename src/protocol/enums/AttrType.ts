/** The child's five attributes; lists of attributes keep this order. */
export enum AttrType {
  None = 0,
  Morality = 1,
  Wisdom = 2,
  Physical = 3,
  Taste = 4,
  Labour = 5,
}
