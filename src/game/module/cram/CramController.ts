import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { EnergyState } from '#protocol/enums/EnergyState';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { CramRefusal } from '#protocol/ResultCode';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { type ClassOffice, CramDirector, Debuff } from './CramDirector';
import { CramModel } from './CramModel';

const END_RETRY_MS = 2000;

/** Cram-school classes. Made on first use and never initialised: it gets replies, no pushes. */
export class CramController extends BaseController implements ClassOffice {
  override readonly model: CramModel = new CramModel(this);

  private readonly cramDirector = new CramDirector(this.model, this);
  /** The course whose bell has rung while the server hasn't said yet that it begins. */
  private rungCourse = 0;

  constructor() {
    super();
    EventCenter.getInstance().on(EventName.CRAM_REMAINING_TIME_REFRESH, this, this.refreshRemainingTime);
  }

  getDirector(): CramDirector {
    return this.cramDirector;
  }

  getModel(): CramModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.beginBackLearn': (reply) => this.retBeginBackLearn(reply),
    'game.userHandler.endBackLearn': (reply) => this.retEndBackLearn(reply),
    'game.userHandler.beginBuffBackLearn': (reply) => this.retBeginBuffBackLearn(reply),
    'game.userHandler.endBuffBackLearn': (reply) => this.retEndBuffBackLearn(reply),
    'game.userHandler.debuffBackLearn': (reply) => this.retDebuffBackLearn(reply),
    'game.sdkHandler.getPushMessage': ({ data }) => {
      this.model.initPushInfo(Object.values(data ?? {}).flatMap(({ second }) => second || []));
    },
    'game.sdkHandler.pushMessage': ({ type }) => {
      if (type !== SubscribeType.Cram || !this.model.getSubId()) return;
      this.model.updatePushInfo(this.model.getSubId());
      EventCenter.event(EventName.CRAM_SUB_SUCCESS);
      GameUtil.flyTipsByKey(TextId.reminderSet);
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.beginBackLearn': (refusal) => {
      this.rungCourse = 0;
      this.showErrorTips(refusal);
      UIManager.getInstance().close(ScreenId.CramSchool);
    },
    // The server's clock is a little behind. Without its word the child would sit there for ever.
    'game.userHandler.endBackLearn': () => clock.after(END_RETRY_MS, this.endBackLearn, this),
    // The child was to fall asleep, but has got his juice meanwhile. The player hasn't asked for anything.
    'game.userHandler.debuffBackLearn': () => {},
    'game.userHandler.beginBuffBackLearn': (refusal) => {
      // The device has slept through the end of the class.
      if (refusal.code === CramRefusal.NoClass) this.endBackLearn();
      else this.showErrorTips(refusal);
    },
  };

  /** After a login: the class that runs, if there is one, and what the player wants to be reminded of. */
  initAttr(reply: ReplyFields<'game.attrHandler.reqAttrData'>): void {
    this.model.initAttr(reply);
    clock.cancel(this);
    this.cramDirector.logContinueCramSchool();
    this.resumeClass();
    this.sendPackFun('game.sdkHandler.getPushMessage', { type: SubscribeType.Cram });
  }

  /** The class's time left has changed: counts down anew. */
  refreshRemainingTime(): void {
    this.cramDirector.refreshRemainingTime();
  }

  // ---- the class ----

  beginBackLearn(course: number): void {
    this.rungCourse = course;
    const home = HomeController.getInstance();
    if (home.getModel().getIsInRest() > EnergyState.No)
      home.sysEnergyState(EnergyState.No, () => this.beginBackLearn(course));
    else this.ask('game.userHandler.beginBackLearn', { id: course });
  }

  /** An open class room shows him as he is now. A course that was to begin when the line broke is asked for again. */
  private resumeClass(): void {
    if (this.model.getIsInCram()) {
      this.rungCourse = 0;
      EventCenter.event(EventName.CRAM_STATE_START);
    } else if (this.rungCourse) this.beginBackLearn(this.rungCourse);
  }

  private retBeginBackLearn({ bk_id, bk_begin, bk_left }: ReplyFields<'game.userHandler.beginBackLearn'>): void {
    this.rungCourse = 0;
    ownPlayer().setCramId(bk_id);
    ownPlayer().setCramStartTime(bk_begin);
    ownPlayer().setCranRemainingTime(bk_left);
    this.cramDirector.startCramSchool();
  }

  readonly endBackLearn = (): void => this.ask('game.userHandler.endBackLearn', {});

  private retEndBackLearn(reply: ReplyFields<'game.userHandler.endBackLearn'>): void {
    const texts = StringUtil.getInstance();
    const teacher = this.model.getCurCourse()?.teacher_name;
    if (teacher) GameUtil.flyTips(texts.getStringFormatByKey(TextId.teachersClassIsOver, texts.getRedHtml(teacher)));
    ownPlayer().setCramId(0);
    ownPlayer().setCramBuffTime(0);
    ownPlayer().setCramStartTime(0);
    ownPlayer().setCramBuffRemainingTime(0);
    ownPlayer().setCramDebuffTime(0);
    ownPlayer().setCranRemainingTime(0);
    ownPlayer().setAttributes(reply);
    this.cramDirector.endCramSchool();
  }

  // ---- juice ----

  beginBuffBackLearn(): void {
    this.ask('game.userHandler.beginBuffBackLearn', {});
  }

  private retBeginBuffBackLearn(reply: ReplyFields<'game.userHandler.beginBuffBackLearn'>): void {
    ownPlayer().setCramStartTime(reply.bk_begin);
    ownPlayer().setCramBuffTime(reply.bk_buff_begin);
    ownPlayer().setCramBuffRemainingTime(reply.bk_buff_left);
    ownPlayer().setFlower(reply.flower);
    this.cramDirector.startBuff();
  }

  endBuffBackLearn(): void {
    this.ask('game.userHandler.endBuffBackLearn', {});
  }

  private retEndBuffBackLearn(reply: ReplyFields<'game.userHandler.endBuffBackLearn'>): void {
    ownPlayer().setCramId(reply.bk_id);
    ownPlayer().setCranRemainingTime(reply.bk_left);
    ownPlayer().setCramBuffTime(reply.bk_buff_begin);
    ownPlayer().setCramBuffRemainingTime(0);
    ownPlayer().setAttributes(reply);
    EventCenter.event(EventName.CRAM_BUFF_END);
  }

  // ---- sleep ----

  debuffBackLearn(type: Debuff): void {
    const event = type === Debuff.Sleep ? EventName.CRAM_SLEEP_START : EventName.CRAM_SLEEP_END;
    this.ask('game.userHandler.debuffBackLearn', { type }, () => EventCenter.event(event));
  }

  private retDebuffBackLearn(reply: ReplyFields<'game.userHandler.debuffBackLearn'>): void {
    ownPlayer().setCramStartTime(reply.bk_begin);
    ownPlayer().setCranRemainingTime(reply.bk_left);
    ownPlayer().setCramDebuffTime(reply.bk_debuff_begin);
    ownPlayer().setAttributes(reply);
  }

  // ---- reminders ----

  /** Has the host ask whether the player wants to be told when the course begins. */
  offerReminder(): void {
    const accept = () => this.requestSubScribeMessageSuccess();
    PlatformManager.getInstance().getSdk().subScribeMessage(accept, SubscribeType.Cram);
  }

  requestSubScribeMessageSuccess(): void {
    const second = this.model.getSubId();
    if (!second) return;
    this.sendPackFun('game.sdkHandler.pushMessage', {
      openid: ownPlayer().getAccount(),
      second,
      type: SubscribeType.Cram,
    });
  }
}
