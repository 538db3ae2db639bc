import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { QuestionRoundUI } from '#ui/skin/examination/QuestionRoundUI';
import { EXAM_ROUND_COUNT } from '../examinationRules';

/** Calls the next question. */
export class QuestionRound extends QuestionRoundUI.Base {
  private onOver = () => {};

  constructor() {
    super();
    this.panel.captions.dic1.text = GameUtil.getDictionaryByKey(TextId.getReady);
    this.ani1.onEnd(() => {
      this.visible = false;
      this.onOver();
    });
  }

  startRound(round: number, onOver: () => void): void {
    this.onOver = onOver;
    this.panel.captions.labRound.text =
      round < EXAM_ROUND_COUNT
        ? StringUtil.getInstance().getStringFormatByKey(TextId.nthQuestion, round)
        : GameUtil.getDictionaryByKey(TextId.lastQuestion);
    this.visible = true;
    this.ani1.play();
  }
}
