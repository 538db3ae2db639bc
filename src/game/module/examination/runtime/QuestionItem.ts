import { QuestionItemUI, tableThings } from '#ui/skin/examination/QuestionItemUI';

const LETTERS = ['A', 'B', 'C', 'D'];

export interface Answer {
  text: string;
  isCorrect: boolean;
}

/** A table with one of the four answers. */
export class QuestionItem extends QuestionItemUI.Base {
  private isCorrect = false;
  private isSelect = false;

  /** `index` is 0 to 3. */
  initQuestion({ text, isCorrect }: Answer, index: number): void {
    this.isCorrect = isCorrect;
    this.card.lanAnswer.text = `${LETTERS[index]}.${text}`;
    this.card.thing.skin = tableThings[index]!;
    this.card.imgResult.visible = false;
    this.setSelect(false);
  }

  setSelect(isSelect: boolean): void {
    this.isSelect = isSelect;
    this.card.imgK.skin = 'examination/zskh_frame_04.png';
    this.card.imgK.visible = isSelect;
  }

  showEffect(): void {
    this.aniShow.play();
  }

  hideEffect(): void {
    this.aniHide.play();
  }

  /** Shows the right answer, and a wrong one that the player has chosen. */
  showOverEffect(): void {
    const { imgK, imgResult } = this.card;
    if (!this.isCorrect && !this.isSelect) return;
    imgK.skin = `examination/zskh_frame_0${this.isCorrect ? 6 : 5}.png`;
    imgResult.skin = `examination/zskh_img_0${this.isCorrect ? 4 : 3}.png`;
    imgResult.visible = true;
    this.aniShan.play();
  }
}
