/** Which attack a card shows and strikes with. */
export enum CardAtkType {
  Normal = 0,
  /** What the battle's theme has left of it. */
  Weaken = 1,
  /** Doubled. */
  Strengthen = 2,
}
