/** How a puzzle piece came: `type` of the push `onNewYear`. */
export enum FragmentGetType {
  Auto = 1,
  Get = 2,
  Ad = 3,
}
