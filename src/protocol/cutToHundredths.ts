/**
 * Attributes are kept to two decimals. Real further decimals are cut off, but not the binary error that makes 1.13 a
 * little less than 1.13.
 */
export function cutToHundredths(value: number): number {
  return Math.floor(Number((value * 100).toFixed(6))) / 100;
}
