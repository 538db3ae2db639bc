/** Whether the child got into the school. */
export enum SchoolAdmissionState {
  NotPass = 0,
  Passed = 1,
}
