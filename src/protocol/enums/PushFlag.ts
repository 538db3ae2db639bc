/** What the server knows about notices to a player's device. */
export enum PushFlag {
  /** The token is known, and notices are wanted. */
  OPEN_AND_TOKEN = 0,
  CLOSE_AND_TOKEN,
  UN_TOKEN,
}
