/** The four ways from the partners' map to albums and lists. */
export enum NpcMapFunc {
  FAVOR = 1,
  Gift = 2,
  Lost = 3,
  rank = 4,
}
