/** The new player's guide, or one that explains a single feature. */
export enum GuideType {
  newGuide = 1,
  FuncGuide = 2,
}
