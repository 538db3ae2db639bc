/** Who speaks. */
export enum NormalStoryType {
  Teacher = 1,
}
