import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { ExamRefusal, ResultCode } from '#protocol/ResultCode';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { ExaminationDirector } from './ExaminationDirector';
import { ExaminationModel } from './ExaminationModel';

/** School entrance exams: begins them, and reports those that were passed. */
export class ExaminationController extends BaseController {
  override readonly model: ExaminationModel = new ExaminationModel(this);
  private readonly director = new ExaminationDirector(this.model);
  /** The player waits to go home with a good result. */
  private isLeaving = false;

  getModel(): ExaminationModel {
    return this.model;
  }

  getExaminationDirector(): ExaminationDirector {
    return this.director;
  }

  protected override readonly replies: ReplyTable = {
    'game.schoolHandler.beginTest': (reply) => this.retBeginTest(reply),
    'game.schoolHandler.endTest': (reply) => this.retEndTest(reply),
    'game.userHandler.setSchoolNote': () => ownPlayer().setSchoolNote(1),
  };

  protected override readonly refusals: RefusalTable = {
    'game.schoolHandler.endTest': (refusal) => {
      // After a fault of the server the next tap hands the paper in once more.
      if (!this.isLeaving || refusal.code === ResultCode.SeverErr) return;
      if (refusal.code === ExamRefusal.HasPassed) {
        // The answer that said so was lost with the line.
        this.celebrate(this.model.getCurExaminationSchool());
        return;
      }
      this.showErrorTips(refusal);
      UIManager.getInstance().close(ScreenId.ExaminationResult);
    },
  };

  /** The child sits down to the exam of a school, also to one that he has failed. */
  reqBeginTest(school: number): void {
    const obstacle = this.obstacle(school);
    if (obstacle) GameUtil.flyTipsByKey(obstacle);
    else this.ask('game.schoolHandler.beginTest', { school_id: school });
  }

  private retBeginTest({ cur_road_blocks }: ReplyFields<'game.schoolHandler.beginTest'>): void {
    this.model.updateSchoolInfo(cur_road_blocks);
    this.model.setCurExaminationSchool(cur_road_blocks.school_id);
    const screens = UIManager.getInstance();
    screens.close(ScreenId.ExaminationWelcome);
    screens.close(ScreenId.ExaminationResult, false);
    screens.open(ScreenId.Examination, () => this.director.enterExamination());
  }

  /** The child has passed. The server hears of it at once: a player who closes the game now has seen the stamp already. */
  reqEndTest(): void {
    this.isLeaving = false;
    this.sendPackFun('game.schoolHandler.endTest', { school_id: this.model.getCurExaminationSchool() });
  }

  /** The player has seen the result. If the line was broken, the server hears of it only now. */
  leaveSchool(): void {
    const school = this.model.getCurExaminationSchool();
    this.isLeaving = true;
    if (this.model.getSchoolIsPass(school)) this.celebrate(school);
    else this.ask('game.schoolHandler.endTest', { school_id: school });
  }

  private retEndTest({ cur_road_blocks }: ReplyFields<'game.schoolHandler.endTest'>): void {
    this.model.updateSchoolInfo(cur_road_blocks);
    if (this.isLeaving) this.celebrate(cur_road_blocks.school_id);
  }

  private celebrate(school: number): void {
    this.isLeaving = false;
    UIManager.getInstance().close(ScreenId.ExaminationResult);
    EventCenter.event(EventName.NewEvent, [ProcessingEventType.School, school]);
  }

  /** The player wants to hear no more that a school has shut its gate. */
  reqSetSchoolNote(): void {
    this.ask('game.userHandler.setSchoolNote', { school_note: 1 });
  }

  /** Why there is no exam for the child. */
  private obstacle(school: number): TextId | undefined {
    if (!this.model.getSchoolIsInCurStage(school)) return TextId.schoolIsForAnotherStage;
    return this.model.getSchoolIsPass(school) ? TextId.examAlreadyPassed : undefined;
  }
}
