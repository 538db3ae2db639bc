/** Column `type` of `motion_type`. */
export enum MotionCategory {
  Study = 1,
  Leisure = 2,
  Rest = 3,
}
