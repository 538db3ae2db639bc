import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import type { ReplyFields } from '#protocol/routes';
import type { TalentRecord } from '#protocol/routes/speHandler';
import { ownPlayer } from '#session/ownPlayer';
import { isTalentGuideRunning } from './runtime/isTalentGuideRunning';
import { SpecialtyModel } from './SpecialtyModel';

/** What speed points are had for. */
export enum Refill {
  Video = 0,
  TalentCard = 1,
}

/** Talents and their courses. */
export class SpecialtyController extends BaseController {
  override readonly model: SpecialtyModel = new SpecialtyModel(this);

  getModel(): SpecialtyModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.speHandler.sysSpeLearnT': ({ spe_last_time, spe_learn_t }) => {
      ownPlayer().setSpeLastTime(spe_last_time);
      this.setSpeedPoints(spe_learn_t);
    },
    'game.speHandler.addSpeLearnB': ({ spe_add_time, spe_learn_b }) => {
      // Whoever hears of the points reads when the next one comes.
      ownPlayer().setSpeAddTime(spe_add_time);
      ownPlayer().setSpeLearnB(spe_learn_b);
    },
    'game.speHandler.addSpeLearn': ({ data }) => {
      GameUtil.flyTipsByKey(TextId.courseAdded);
      this.model.updateCourse(data);
      UIManager.getInstance().close(ScreenId.SpecialtySelectFriend);
      UIManager.getInstance().close(ScreenId.SpecialtySelectCourse);
      if (isTalentGuideRunning()) EventCenter.event(EventName.CONTINUE_GUIDE);
    },
    'game.speHandler.delSpeLearn': ({ data }) => {
      GameUtil.flyTipsByKey(TextId.deleted);
      this.model.updateCourse(data);
    },
    'game.speHandler.beginSpeLearn': (reply) => this.retBegin(reply),
    'game.speHandler.subSpeLearn': ({ spe_learn_sub, spe_learn_t }) => {
      ownPlayer().setSpelearnSub(spe_learn_sub);
      ownPlayer().setSpeLearnT(spe_learn_t);
      this.checkEndTime();
    },
    'game.speHandler.endSpeLearn': (reply) => this.retEnd(reply),
    'game.speHandler.addSpeLearnT': ({ gift_cd, spe_learn_t }) => {
      ownPlayer().setTalentCdNum(gift_cd);
      this.setSpeedPoints(spe_learn_t);
    },
    onSpeData: (talent) => this.onSpeData(talent),
  };

  private setSpeedPoints(points: number): void {
    ownPlayer().setSpeLearnT(points);
    EventCenter.event(EventName.RECOVER_SPE_ADD_NUM);
  }

  private onSpeData(talent: TalentRecord): void {
    if (!talent?.sid) return;
    this.model.updateSpe(talent);
    if (talent.sid !== SpecialtyId.EnergyMax) return;
    EventCenter.event(EventName.CHANGE_ENERGY_STATE);
    EventCenter.event(EventName.UpdateEnergy);
  }

  /** Tells when the running training ends. */
  checkEndTime(): void {
    clock.cancel(this, this.tellEnd);
    if (this.model.getSpeTrainType() !== SpecialtyTrainState.Training) return;
    clock.after(this.model.getTrainRemainingTime() * 1000, this.tellEnd, this);
    const screens = UIManager.getInstance();
    if (!screens.isShow(ScreenId.SpecialtyTrainResult)) return;
    // It came too early: the server hasn't heard of all that the button has saved.
    screens.open(ScreenId.SpecialtyTrain);
    screens.close(ScreenId.SpecialtyTrainResult);
  }

  private readonly tellEnd = (): void => EventCenter.event(EventName.SPE_TRAIN_END);

  // ---- points ----

  sysSpeLearnT(): void {
    this.sendPackFun('game.speHandler.sysSpeLearnT', {});
  }

  addSpeLearnB(): void {
    this.sendPackFun('game.speHandler.addSpeLearnB', {});
  }

  addSpeLearnT(type: Refill): void {
    this.ask('game.speHandler.addSpeLearnT', { type });
  }

  // ---- the course table ----

  /** `friendIds` are joined by "_". */
  addSpeLearn(pos: number, sid: SpecialtyId, friendIds: string): void {
    this.ask('game.speHandler.addSpeLearn', { pos, sid, fid: friendIds });
  }

  delSpeLearn(pos: number): void {
    this.ask('game.speHandler.delSpeLearn', { pos });
  }

  // ---- training ----

  beginSpeLearn(): void {
    this.ask('game.speHandler.beginSpeLearn', {});
  }

  private retBegin(reply: ReplyFields<'game.speHandler.beginSpeLearn'>): void {
    ownPlayer().setSpeLearnB(reply.spe_learn_b);
    ownPlayer().setSpeAddTime(reply.spe_add_time);
    ownPlayer().setSpelearnTime(reply.spe_learn_time);
    this.showTraining();
    EventCenter.event(EventName.SPE_TRAIN_START);
    this.checkEndTime();
  }

  /** In place of the table on which the courses were chosen. */
  showTraining(): void {
    // The home's buttons stay away while one screen hands over to the other.
    const closeTable = () => UIManager.getInstance().close(ScreenId.Specialty, false);
    UIManager.getInstance().open(ScreenId.SpecialtyTrain, closeTable, false);
  }

  /** The button was held: so many seconds of training for so many speed points. */
  subSpeLearn(add: number, sub: number): void {
    this.sendPackFun('game.speHandler.subSpeLearn', { add, sub });
  }

  endSpeLearn(): void {
    this.ask('game.speHandler.endSpeLearn', {});
  }

  private retEnd({ data }: ReplyFields<'game.speHandler.endSpeLearn'>): void {
    ownPlayer().setSpelearnTime(0);
    ownPlayer().setSpelearnSub(0);
    for (const course of Object.values(data)) if (course?.uid) this.model.updateCourse(course);
    UIManager.getInstance().open(ScreenId.Specialty);
    UIManager.getInstance().close(ScreenId.SpecialtyTrainResult);
    EventCenter.event(EventName.SPE_TRAIN_END);
  }
}
