import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { GuideDirector } from './GuideDirector';
import { GuideModel } from './GuideModel';
import { GuideType } from './GuideType';
import { screensOfFeature } from './guides';

const TELL_AGAIN_MS = 2000;

/** Starts the guides, ends them early, and keeps on the server what they have shown. */
export class GuideController extends BaseController {
  override readonly model: GuideModel = new GuideModel(this);

  getModel(): GuideModel {
    return this.model;
  }

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.Relogin, this, this.tellAgain);
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.reqGuide': ({ guide }) => {
      ownPlayer().setGuide(guide);
      if (guide >= this.model.unconfirmed.step) this.model.unconfirmed.step = 0;
    },
    'game.userHandler.reqFinishGuide': ({ guide }) => {
      ownPlayer().setGuideFun(guide);
      this.model.unconfirmed.features &= ~guide;
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.reqGuide': () => this.tellAgainSoon(),
    'game.userHandler.reqFinishGuide': () => this.tellAgainSoon(),
  };

  private tellAgainSoon(): void {
    clock.after(TELL_AGAIN_MS, this.tellAgain, this);
  }

  private readonly tellAgain = (): void => {
    const { step, features } = this.model.unconfirmed;
    if (step) this.reqGuide(step);
    if (features) this.reqFinishGuide(features);
  };

  runNewGuideByStep(step: number): void {
    this.run(GuideType.newGuide, step);
  }

  /** Explains a feature. False when another guide runs or the feature isn't there yet: it is explained another time. */
  runFuncGuideByStep(flag: number): boolean {
    const isThere = screensOfFeature.get(flag)?.every((screen) => UIManager.getInstance().getView(screen)) ?? true;
    return isThere && this.run(GuideType.FuncGuide, flag);
  }

  checkFuncGuideAndRun(flag: number): boolean {
    return !this.model.getGuideIsCompleteById(flag) && this.runFuncGuideByStep(flag);
  }

  private run(type: GuideType, step: number): boolean {
    const director = GuideDirector.getInstance();
    if (director.isRunning) return false;
    director.guideType = type;
    director.guideStep = step;
    director.continueActionGuideByActionId();
    return true;
  }

  /** Gives up the running guide. It counts as done, so that it can't hold up the player again. */
  endGuide(): void {
    const director = GuideDirector.getInstance();
    const { guideType, guideStep } = director;
    director.reset();
    if (guideType === GuideType.newGuide) {
      this.reqGuide(GuideStep.GuideEnd);
      EventCenter.event(EventName.NewGuideEnd);
    } else if (guideType === GuideType.FuncGuide) {
      if (guideStep) this.reqFinishGuide(guideStep);
      EventCenter.event(EventName.TRACK, ['func_guide', guideStep, `结束单个功能引导${guideStep}`]);
    }
    director.leaveScreen();
  }

  /** A step of the beginners' guide is done. */
  reqGuide(step: number): void {
    this.model.unconfirmed.step = step;
    this.sendPackFun('game.userHandler.reqGuide', { guide: step });
  }

  /** A feature is explained. */
  reqFinishGuide(flag: number): void {
    this.model.unconfirmed.features |= flag;
    const explained = ownPlayer().getGuideFun();
    this.sendPackFun('game.userHandler.reqFinishGuide', { guide: explained | this.model.unconfirmed.features });
  }
}
