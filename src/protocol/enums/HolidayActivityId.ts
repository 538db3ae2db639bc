/** Row of `activity_time`. */
export enum HolidayActivityId {
  Spring = 1,
  Qingming = 2,
  LaborDay = 3,
  Duanwu = 4,
  Guoqin = 5,
  Shuangdan = 6,
}
