/** Where a task or an achievement stands; `received` on the wire. */
export enum TaskState {
  Process = 0,
  Available = 1,
  Received = 2,
  OutTime = 99,
}
