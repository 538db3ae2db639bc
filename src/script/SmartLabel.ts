import { GameUtil } from '#app/common/GameUtil';
import type { TextId } from '#app/language/TextId';
import { blueprint, Label, type LabelOptions } from '#engine';

export interface SmartLabelOptions extends Omit<LabelOptions, 'text'> {
  dictionaryId: TextId;
}

/** A label whose text stands in the dictionary. */
export class SmartLabel extends Label {
  constructor({ dictionaryId, ...options }: SmartLabelOptions) {
    super(options);
    this.text = GameUtil.getDictionaryByKey(dictionaryId);
  }
}

/** `labTips: smartLabel({ dictionaryId: TextId.take, size: 24, x: 20 })` */
export const smartLabel = (options: SmartLabelOptions) => blueprint(() => new SmartLabel(options));
