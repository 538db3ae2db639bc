/** The side of a card that shows. */
export enum CardFace {
  Close = 0,
  Open = 1,
}
