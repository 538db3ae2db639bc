import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { BattleController } from '#game/module/battle/BattleController';
import { matchGains } from '#game/module/battle/battleRules';
import { HomeController } from '#game/module/home/HomeController';
import { PetController } from '#game/module/pet/PetController';
import { BattleState } from '#protocol/enums/BattleState';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ResultCode } from '#protocol/ResultCode';
import type { Body, ReplyFields } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { EmergencyModel } from './EmergencyModel';

const REPORT_AGAIN_MS = 1500;

/** Random events and the posts of the friends’ circle. */
export class EmergencyController extends BaseController {
  override readonly model: EmergencyModel = new EmergencyModel(this);
  /** How the current event ended, until the server has answered. */
  private report?: Body<'game.eventHandler.reqCompletedEvent'> & { eventType: EmergencyType };

  getModel(): EmergencyModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    onEvent: (event) => this.model.updateEmergency(event),
    'game.eventHandler.reqCompletedEvent': (reply) => this.retCompletedEvent(reply),
  };

  protected override readonly refusals: RefusalTable = {
    'game.eventHandler.reqCompletedEvent': ({ code }) => {
      if (!this.takeReport()) return;
      GameUtil.flyTipsByKey(code === ResultCode.DataNotFind ? 399 : 400);
      this.leaveBattle();
    },
  };

  /** Tells how the current event ended, again and again until there is an answer. */
  reqCompletedEvent(eventType: EmergencyType, double = 0, type = 0): void {
    const event_id = this.model.getCurEmergencyId();
    if (!event_id) {
      GameUtil.flyTipsByKey(297);
      this.leaveBattle();
      return;
    }
    this.report = { eventType, event_id, double, type };
    clock.every(REPORT_AGAIN_MS, this.sendReport, this);
    this.sendReport();
  }

  private readonly sendReport = (): void => {
    if (!this.report) return;
    const { event_id, double, type } = this.report;
    this.sendPackFun('game.eventHandler.reqCompletedEvent', { event_id, double, type });
  };

  /** The first answer counts; those to what was sent again say the same. */
  private takeReport() {
    const { report } = this;
    this.report = undefined;
    clock.cancel(this, this.sendReport);
    return report;
  }

  private retCompletedEvent(reply: ReplyFields<'game.eventHandler.reqCompletedEvent'>): void {
    const report = this.takeReport();
    if (!report) return;
    this.model.updateEmergency(reply.cur_road_blocks);
    this.model.setCurEmergencyId(0);
    if (report.eventType === EmergencyType.Pk) this.showMatchResult(report.double);
  }

  /** After a match that was declined there is nothing to show. */
  private showMatchResult(double: number): void {
    const battle = BattleController.getInstance();
    if (battle.getBattleDirector().getBattleState() !== BattleState.BattleOver) return;
    PetController.getInstance().setBattleReward(null);
    // The rows of the result count up to what the child has now.
    const user = UserController.getInstance().getUserInfo();
    const row = battle.getModel().getBattleCfgData();
    if (row) for (const { attribute, points } of matchGains(row, double)) user.addAttr(attribute, points);
    UIManager.getInstance().open(ScreenId.BattleResult, null, double);
    UIManager.getInstance().close(ScreenId.Battle);
  }

  /** A match whose result doesn't count is over all the same. */
  private leaveBattle(): void {
    if (UIManager.getInstance().isShow(ScreenId.Battle)) HomeController.getInstance().playBgMusic();
    BattleController.getInstance().getBattleDirector().exitBattle();
    UIManager.getInstance().close(ScreenId.Battle);
    EventCenter.event(EventName.HomeUIShow);
  }
}
