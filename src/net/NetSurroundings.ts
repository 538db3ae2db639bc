/** What the connection asks of the game around it. The start of the game hands it in. */
export interface NetSurroundings {
  /** Brings a reply or a push to whoever waits for it. */
  receive(route: string, body: object): void;
  /** Stops everything that only makes sense while logged in. */
  stopSession(): void;
  /** Begins a new login, from the gate on. */
  login(): void;
  showBusy(): void;
  hideBusy(): void;
  /** A message with one button. */
  alert(text: number, confirm: () => void): void;
  text(id: number): string;
}
