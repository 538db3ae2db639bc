/** Whether the child is awake, rests, or rests at the bought quick pace. */
export enum EnergyState {
  No = 0,
  NormalRecover = 1,
  QukickRecover = 2,
}
