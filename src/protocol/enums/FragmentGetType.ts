/** How a piece of a holiday photo has come. */
export enum FragmentGetType {
  /** It hasn't: it was given away, or lies in the photo now. */
  None = 0,
  Auto = 1,
  Get = 2,
  Ad = 3,
}
