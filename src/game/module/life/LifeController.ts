import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import { CramController } from '#game/module/cram/CramController';
import { tellPhotoOfOutfit } from '#game/module/out/tellPhoto';
import { ItemType } from '#protocol/enums/ItemType';
import { readRewards } from '#protocol/rewards';
import type { ReplyFields } from '#protocol/routes';
import { LifeModel } from './LifeModel';

/** The life route and its tasks. */
export class LifeController extends BaseController {
  override readonly model: LifeModel = new LifeModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateExp, this.model, this.model.checkOutTime);
    EventCenter.getInstance().on(EventName.UPDATE_CZ_PASS_CHECK, this.model, this.model.tellChange);
  }

  getModel(): LifeModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.attrHandler.reqAttrData': (reply) => {
      this.model.initLastAttr(reply.data);
      CramController.getInstance().initAttr(reply);
    },
    'game.staskHandler.reqStaskData': ({ data }) => this.model.setLifeTaskInfo(data),
    'game.staskHandler.reqGetReward': (reply) => this.retStoryTaskReward(reply),
    onStaskData: (task) => this.model.updateLifeTask(task),
  };

  protected override readonly refusals: RefusalTable = {
    'game.staskHandler.reqGetReward': () => {
      GameUtil.flyTips(tr('这份奖励领过了，或者还没到时候。'));
      // What the player saw was old.
      this.sendPackFun('game.staskHandler.reqStaskData', {});
    },
  };

  reqLifeData(): void {
    this.sendPackFun('game.attrHandler.reqAttrData', {});
  }

  /** `double` is 1, or what the task offers for a short film. */
  reqTaskReward(task_id: number, double: number): void {
    this.ask('game.staskHandler.reqGetReward', { task_id, double });
  }

  /** What the reward holds comes by push. */
  private retStoryTaskReward({ cur_road_blocks }: ReplyFields<'game.staskHandler.reqGetReward'>): void {
    this.model.updateLifeTask(cur_road_blocks);
    const task = this.model.getLifeTaskCfgById(cur_road_blocks.stask_id);
    if (task) {
      for (const { type, id = 0 } of readRewards(task.reward)) if (type === ItemType.CLOTHES) tellPhotoOfOutfit(id);
      EventCenter.event(EventName.GET_LIFE_REWARD, task);
    }
  }
}
