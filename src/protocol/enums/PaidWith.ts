/** What the player gives for an offer. An advertisement counts as nothing: the server can't know whether it was seen. */
export enum PaidWith {
  Nothing = 0,
  Flowers = 1,
}
