/** How the child feels. */
export enum MoodState {
  BAD = 0,
  NORMAL = 1,
  GOOD = 2,
}
