import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { HomeController } from '#game/module/home/HomeController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { isSuccess } from '#protocol/isSuccess';
import type { Reply } from '#protocol/routes';
import { MainTaskModel } from './MainTaskModel';

/** The chain of main tasks. */
export class MainTaskController extends BaseController {
  override readonly model: MainTaskModel = new MainTaskModel(this);

  getModel(): MainTaskModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.mtaskHandler.reqMtaskData') {
      if (isSuccess(body)) this.model.setTaskInfo(body.data);
    } else if (route === 'game.mtaskHandler.reqGetReward') {
      this.retMainTaskReward(body);
    } else if (route === 'onMtaskData') {
      this.model.updateTask(body);
    }
  }

  reqMainTaskData(): void {
    this.sendPackFun('game.mtaskHandler.reqMtaskData', {});
  }

  reqMainTaskReward(task_id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.mtaskHandler.reqGetReward', { task_id });
  }

  /** The coins come by push. What the reward opens is explained at once, one feature at a time. */
  private retMainTaskReward(reply: Reply<'game.mtaskHandler.reqGetReward'>): void {
    if (isSuccess(reply)) {
      const task = reply.cur_road_blocks;
      this.model.updateTask(task);
      if (!GuideDirector.getInstance().isRunning) {
        if (this.explainNextFeature()) UIManager.getInstance().close(ScreenId.MainTask);
        // The offer that is asked for takes the busy indicator over.
        else if (TouchShopTrigger.getInstance().checkFirstPack(task.order)) return;
      }
    }
    LoadingIndicator.getInstance().hideLoading();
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
