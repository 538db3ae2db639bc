export enum PlayLimitResult {
  Pass = 0,
  TouristMaxTime = 1,
  TeenageMaxTime = 2,
  TeenageNotTime = 3,
}
