/** Column `type` of `grow_task`: what a life stage's task counts. */
export enum LifeTaskType {
  ATTR = 1,
  WORK = 2,
  GENIUS = 3,
  BUY_GIFT = 4,
  BUY_STUDY = 5,
  FRIEND_ACTIVE = 6,
  ATTR_ADD = 7,
  SCHOOL = 8,
  ILL_NUM = 9,
  ALL_COMPLETE = 10,
  ROOM = 11,
}
