/** Where clothes chips come from. */
export enum ClothesTipType {
  Turntable = 1,
  Teacher = 2,
  DailyInvite = 4,
}
