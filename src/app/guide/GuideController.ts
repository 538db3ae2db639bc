import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { UserController } from '#session/UserController';
import { GuideDirector } from './GuideDirector';
import { GuideModel } from './GuideModel';
import { GuideType } from './GuideType';

/** Keeps on the server what the guides have shown. */
export class GuideController extends BaseController {
  override readonly model: GuideModel = new GuideModel(this);

  getModel(): GuideModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    const user = UserController.getInstance().getUserInfo();
    if (route === 'game.userHandler.reqGuide' && isSuccess(body)) user.setGuide(body.guide);
    else if (route === 'game.userHandler.reqFinishGuide' && isSuccess(body)) user.setGuideFun(body.guide);
  }

  runNewGuideByStep(step: number): void {
    this.run(GuideType.newGuide, step);
  }

  runFuncGuideByStep(flag: number): void {
    this.run(GuideType.FuncGuide, flag);
  }

  checkFuncGuideAndRun(flag: number): void {
    if (!this.model.getGuideIsCompleteById(flag)) this.runFuncGuideByStep(flag);
  }

  private run(type: GuideType, step: number): void {
    const director = GuideDirector.getInstance();
    director.guideType = type;
    director.guideStep = step;
    director.continueActionGuideByActionId();
  }

  /** A step of the beginners' guide is done. */
  reqGuide(step: number): void {
    this.sendPackFun('game.userHandler.reqGuide', { guide: step });
  }

  /** A feature is explained. */
  reqFinishGuide(flag: number): void {
    const explained = UserController.getInstance().getUserInfo().getGuideFun();
    this.sendPackFun('game.userHandler.reqFinishGuide', { guide: explained | flag });
  }
}
