import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';

/** The running study. Without a row there is none. */
export class AddAttrInfo {
  constructor(
    public cfg: Tables['decorate_train_type'] | null = null,
    public attType = AttrType.None,
    /** Seconds left at normal speed. */
    public remainingTime = 0,
  ) {}

  reset(): void {
    this.cfg = null;
    this.attType = AttrType.None;
    this.remainingTime = 0;
  }

  changeTime(seconds: number): void {
    this.remainingTime = seconds;
  }
}
