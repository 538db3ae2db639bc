/** Whether the child may sit the entrance exam. */
export enum SchoolExamState {
  OutOfTime = 0,
  ConditionNotEnough = 1,
  CanExamination = 2,
}
