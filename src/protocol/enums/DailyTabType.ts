/** Tab of the daily hub. */
export enum DailyTabType {
  None = -1,
  CramSchool = 1,
  Fans = 2,
  Weekend = 3,
  Holiday = 4,
  Invite = 5,
  Notice = 6,
  Sign = 7,
}
