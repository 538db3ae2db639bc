/** The clock of the class that the child is in. */
export class CramDirector {
  private cramRemainingTime = 0;

  /** Seconds. */
  getCramRemainingTime(): number {
    return this.cramRemainingTime;
  }
}
