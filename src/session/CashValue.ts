/** An amount of the cash red bag. Taking a new value tells by how much it grew. */
export class CashValue {
  constructor(public value: number) {}

  getData(): number {
    return this.value;
  }

  setData(value: number | null | undefined): void {
    this.update(value);
  }

  update(value: number | null | undefined): number {
    if (value === null || value === undefined) return 0;
    const gain = value - this.value;
    this.value = value;
    return gain;
  }
}
