/** What shall go wrong with the next answer to a route. Only the test door asks for it. */
export interface Fault {
  /** The server refuses with this code and does nothing. */
  code?: number;
  /** The answer, and all that follow it, come so much later. */
  delayMs?: number;
  /** The server does what was asked, but the answer never arrives. */
  isLost?: boolean;
}
