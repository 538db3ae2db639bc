/** Why the connection was lost. */
export enum LossReason {
  /** The same account has logged in elsewhere. */
  Kicked = 1,
  /** A request found no connection. */
  Disconnected = 2,
  /** The server closed the connection, refused it or fell silent. */
  Closed = 3,
  SocketError = 4,
}

/** Texts for each reason: a line for the console, and the alert once the player has to be asked. */
export const lossTexts: Record<LossReason, { log: number; alert: number }> = {
  [LossReason.Kicked]: { log: 121, alert: 5 },
  [LossReason.Disconnected]: { log: 122, alert: 6 },
  [LossReason.Closed]: { log: 123, alert: 7 },
  [LossReason.SocketError]: { log: 124, alert: 8 },
};
