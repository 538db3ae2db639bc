/** `complete` of a holiday puzzle. */
export enum PuzzleCompleteState {
  No = 0,
  Yes = 1,
}
