import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { chance } from '#engine';
import { ExaminationController } from './ExaminationController';
import { chooseTable, drawMoves, isMoving } from './examinationRules';
import type { QuestionHead } from './runtime/QuestionHead';

/** Lets the rivals walk about between the answers, each at a pace of his own. */
export class ExaminationBehaviorManager {
  private stopListening = () => {};

  constructor(private readonly headToCell: (head: QuestionHead, table: number) => void) {}

  startAction(rivals: readonly QuestionHead[]): void {
    for (const rival of rivals) rival.actionTimes = drawMoves(rival.getInfo()?.correct ?? false, chance());
    const director = ExaminationController.getInstance().getExaminationDirector();
    const right = Number(director.getCurQuestion()?.true_answer) - 1;
    const act = () => {
      for (const rival of rivals)
        if (isMoving(rival.actionTimes, director.getCurRemainingAnswerTime(), chance())) this.move(rival, right);
    };
    this.clear();
    this.stopListening = EventCenter.listen(EventName.ExaminationTimeRefresh, act);
  }

  private move(rival: QuestionHead, right: number): void {
    const isLast = rival.actionTimes === 1;
    rival.actionTimes--;
    this.headToCell(rival, chooseTable(right, { isRight: rival.getInfo()?.correct ?? false, isLast }, chance));
  }

  clear(): void {
    this.stopListening();
  }
}
