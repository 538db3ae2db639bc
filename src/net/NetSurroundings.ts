import type { TextId } from '#app/language/TextId';
/** What the connection asks of the game around it. The start of the game hands it in. */
export interface NetSurroundings {
  /** Brings a push to everybody who wants to know. */
  receive(route: string, body: object | number): void;
  /** Brings a reply to whoever has asked. */
  answer(route: string, body: object): void;
  /** A login begins: nothing that was asked before it will be answered. */
  forgetAsked(): void;
  /** Stops everything that only makes sense while logged in. */
  stopSession(): void;
  /** Begins a new login, from the gate on. */
  login(): void;
  showBusy(): void;
  hideBusy(): void;
  /** A message with one button. */
  alert(text: TextId, confirm: () => void): void;
  text(id: TextId): string;
}
