import { convertNum } from '#app/common/numberText';
import { blueprint, Digits, type DigitsOptions } from '#engine';

/** A number that is shortened when it is long: 12345 shows as 12.34a. */
export class BigNumber extends Digits {
  constructor({ value, ...options }: DigitsOptions = {}) {
    super(options);
    if (value !== undefined) this.value = value;
  }

  /** What is shown, not what was set. */
  override get value(): string | number {
    return super.value;
  }
  override set value(value: string | number) {
    super.value = convertNum(value);
  }
}

/** `fontMoney: bigNumber({ value: 0, size: 26, color: colours.ink })` */
export const bigNumber = (options: DigitsOptions) => blueprint(() => new BigNumber(options));
