import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { HomeController } from '#game/module/home/HomeController';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { ReplyFields } from '#protocol/routes';
import { MainTaskModel } from './MainTaskModel';

/** The chain of main tasks. */
export class MainTaskController extends BaseController {
  override readonly model: MainTaskModel = new MainTaskModel(this);

  getModel(): MainTaskModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.mtaskHandler.reqMtaskData': ({ data }) => this.model.setTaskInfo(data),
    'game.mtaskHandler.reqGetReward': (reply) => this.retMainTaskReward(reply),
    onMtaskData: (task) => this.model.updateTask(task),
  };

  reqMainTaskData(): void {
    this.sendPackFun('game.mtaskHandler.reqMtaskData', {});
  }

  reqMainTaskReward(task_id: number): void {
    this.ask('game.mtaskHandler.reqGetReward', { task_id });
  }

  /** The coins come by push. What the reward opens is explained at once, one feature at a time. */
  private retMainTaskReward(reply: ReplyFields<'game.mtaskHandler.reqGetReward'>): void {
    const task = reply.cur_road_blocks;
    this.model.updateTask(task);
    if (GuideDirector.getInstance().isRunning) return;
    if (this.explainNextFeature()) UIManager.getInstance().close(ScreenId.MainTask);
    else TouchShopTrigger.getInstance().checkFirstPack(task.order);
  }

  private explainNextFeature(): boolean {
    const controller = GuideController.getInstance();
    const guide = controller.getModel();
    const explain = (flag: number, isDue: boolean) => isDue && controller.checkFuncGuideAndRun(flag);
    const isStudying = HomeController.getInstance().getModel().getIsInStudy();
    return (
      explain(GuideStep.FuncGuideOut, guide.getOutGuideCondition() && !isStudying) ||
      explain(GuideStep.FunGuideClothes, guide.getClothesGuideCondition()) ||
      explain(GuideStep.FuncGuideTurntable, guide.getTurntablGuideCondtion()) ||
      explain(GuideStep.FuncGuideSocialIcon, GameUtil.onlyHomeView() && guide.getSocialGuideCondtion())
    );
  }
}
