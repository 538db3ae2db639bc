/** Column `type` of `school_type` and `robot_type`. */
export enum SchoolLevel {
  Normal = 1,
  Secondary = 2,
  Top = 3,
}
