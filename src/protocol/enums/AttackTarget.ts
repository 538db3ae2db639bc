/** The side that strikes, or is struck, at the end of a round. */
export enum AttackTarget {
  None = 0,
  Self = 1,
  Enemy = 2,
}
