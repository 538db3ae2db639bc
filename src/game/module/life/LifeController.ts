import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { CramController } from '#game/module/cram/CramController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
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
      this.tellOfPhotos(task);
      EventCenter.event(EventName.GET_LIFE_REWARD, task);
    }
  }

  /** Some outfits have a photo in the album, and it has a story. In a later life the photo may be an old one. */
  private tellOfPhotos({ reward }: Tables['grow_task']): void {
    const tables = ConfigManager.getInstance();
    const album = EmergencyController.getInstance().getModel();
    for (const { type, id = 0 } of readRewards(reward)) {
      const outfit = type === ItemType.CLOTHES && tables.getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, id);
      const photo = outfit && tables.getDataByIdFromObject(ConfigTable.ILLUSTRATION_TYPE, outfit.illustration_id);
      if (!photo) continue;
      const isNew = !album.getEmergencyCompleteInfosById(photo.event_friends_id)?.completed;
      UIManager.getInstance().open(ScreenId.OutStory, null, photo, isNew);
    }
  }
}
