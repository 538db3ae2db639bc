import { TextId } from '#app/language/TextId';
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
export const lossTexts: Record<LossReason, { log: TextId; alert: TextId }> = {
  [LossReason.Kicked]: { log: TextId.logLoggedInElsewhere, alert: TextId.loggedInElsewhere },
  [LossReason.Disconnected]: { log: TextId.logConnectionWasLost, alert: TextId.connectionWasLost },
  [LossReason.Closed]: { log: TextId.logConnectionTimedOut, alert: TextId.connectionTimedOut },
  [LossReason.SocketError]: { log: TextId.logNetworkFault, alert: TextId.networkFault },
};
