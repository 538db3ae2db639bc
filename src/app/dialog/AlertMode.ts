/** Which buttons an alert has. */
export const AlertMode = {
  /** One button. */
  OK: 1,
  /** Confirm and cancel. */
  CANCEL: 2,
  /** One button, and no other way out. */
  NO_CLOSE: 3,
} as const;
