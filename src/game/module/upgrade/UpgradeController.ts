import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { HomeController } from '#game/module/home/HomeController';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { UpgradeModel } from './UpgradeModel';

/** The child's titles, and the step from one stage of life to the next. */
export class UpgradeController extends BaseController {
  override readonly model: UpgradeModel = new UpgradeModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateAttr, this, this.updateCurEvaluation);
  }

  getModel(): UpgradeModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.roomHandler.reqStageUp': (reply) => this.retStageUp(reply),
  };

  protected override readonly refusals: RefusalTable = {
    'game.roomHandler.reqStageUp': () => this.retStageUp(),
  };

  /** Whatever the child learns may earn it a title. */
  updateCurEvaluation(): void {
    this.model.updateCurEvaluation();
  }

  /** Shows how the child grows into the next stage; the server is asked on the way. */
  enterUpgrade(): void {
    UIManager.getInstance().open(ScreenId.Upgrade);
  }

  reqStageUp(): void {
    this.sendPackFun('game.roomHandler.reqStageUp', {});
  }

  /** Refused or not, the stage's data come anew: the room was cleared away. */
  private retStageUp(reply?: ReplyFields<'game.roomHandler.reqStageUp'>): void {
    const session = UserController.getInstance();
    session.setIsInUpgrade(true);
    if (reply) this.beginStage(reply);
    session.reqRoomData();
    if (reply) this.updateCurEvaluation();
  }

  private beginStage(reply: ReplyFields<'game.roomHandler.reqStageUp'>): void {
    const user = ownPlayer();
    const home = HomeController.getInstance();
    home.getModel().clearOldStageRes(user.getStage());
    // A login in between has built the old room once more.
    home.getRoomDirector().clear();
    user.setAddTime(reply.add_time);
    user.setChange(reply.if_change);
    user.setMoney(reply.money);
    user.setStage(reply.stage);
    user.updateName(reply.stage);
    user.setSchool(reply.school);
    user.setClose(reply.close);
    user.setMood(reply.mood);
    user.setGarbageNum(reply.garbage_num);
    const { garbage_de, garbage_zhi, garbage_ti, garbage_mei, garbage_lao } = reply;
    user.setGarbageReward(garbage_de, garbage_zhi, garbage_ti, garbage_mei, garbage_lao);
    const { cat_de, cat_zhi, cat_ti, cat_mei, cat_lao } = reply;
    user.setCatReward(cat_de, cat_zhi, cat_ti, cat_mei, cat_lao);
    user.setAgeBuffTime(reply.age_buff_time);
    EventCenter.event(EventName.TRACK, ['stage_up', user.getStageName()]);
    user.setClothesId(ClothesController.getInstance().getModel().getDefaultClothesByStageId(reply.stage));
    EventCenter.event(EventName.UpdateExp);
    EventCenter.event(EventName.UPGRADE_SUCCESS);
  }
}
