/** Column `type` of `mainline_task`: what the task asks for. */
export enum MainTaskType {
  BUY_ROOM = 1,
  WORK_LV = 2,
  BUY_STUDY = 4,
  USE_STUDY = 5,
  PK_TIMES = 6,
  CIRCLE_LIKE = 7,
  CIRCLE_COMMENT = 8,
  TURNTABLE_TIMES = 9,
  BUY_GIFT = 10,
  CHANGE_CLOTHES = 11,
  SEND_ADD_FRIEND = 12,
}
