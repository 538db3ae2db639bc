/** What a step towards better pay still asks for. */
export enum WorkRequirementState {
  NONE = 0,
  STUDY_NUM = 1,
  WORK_LV = 2,
  COMPLETE = 3,
}
