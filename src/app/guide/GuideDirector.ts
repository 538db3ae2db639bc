import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { EventReporter } from '#session/EventReporter';
import { ReportEvent } from '#session/ReportEvent';
import { GuideActionId } from './GuideActionId';
import { type GuideItem, GuideViewType } from './GuideItem';
import { GuideType } from './GuideType';
import { GuideViewDispatcher } from './GuideViewDispatcher';
import { beginnersGuides, featureGuides } from './guides';

/** What a screen does when a guide has come to a certain point. */
export interface GuideActionInfo {
  action_id: GuideActionId;
  callback: () => void;
}

/** Items that wait for nobody. */
const endsAtOnce = [GuideViewType.None, GuideViewType.EmergencyGuide];

/** Keeps on the server what has been shown, and can end it all. */
export interface GuideKeeper {
  reqGuide(step: number): void;
  reqFinishGuide(flag: number): void;
  endGuide(): void;
}

const LOOK_MS = 100;
/** An answer that takes longer isn't waited for: the player or the action asks again. */
const ASK_AGAIN_MS = 2000;
/** Then the guide gives up, rather than hold the player for ever. It takes longer than to notice a line that has died. */
const MOST_REFUSALS = 10;
/** Whoever has been at home for so long isn't on a screen that will resume a guide. */
const LONGEST_PAUSE_MS = 5000;

/**
 * Plays the guides, item by item. An item that ends saves the progress, has a screen do something, and then comes the
 * next one, a pause or the end.
 */
export class GuideDirector extends Singleton {
  /** Handed in when the game starts. */
  keeper!: GuideKeeper;
  /** Whether the server takes requests now; handed in likewise. */
  isOnline!: () => boolean;
  /** True from the first item to the end, also while the guide pauses. */
  isRunning = false;
  guideType?: GuideType;
  /** The new player's step, or the flag of the feature that is explained. */
  guideStep = 0;
  private items: readonly GuideItem[] = [];
  /** Place of the next item. */
  private subIndex = 0;
  /** The item whose deed has not been confirmed yet, and how often it was asked for in vain. */
  private awaited?: GuideItem;
  private refusals = 0;
  /** When the player was last seen where a pause can end. */
  private pausedAt = 0;
  private readonly actions = new Map<GuideActionId, GuideActionInfo>();

  /** Forgets the running guide: the screens that it was shown on are gone. */
  reset(): void {
    clock.cancel(this);
    this.isRunning = false;
    this.guideType = undefined;
    this.guideStep = 0;
    this.items = [];
    this.subIndex = 0;
    this.awaited = undefined;
    this.refusals = 0;
    EventCenter.event(EventName.GuideOver);
  }

  /** The newest screen answers for an action. */
  rigisterActionInfo(info: GuideActionInfo): void {
    if (info.action_id !== GuideActionId.None) this.actions.set(info.action_id, info);
  }

  getActionInfo(id: GuideActionId): GuideActionInfo | undefined {
    return this.actions.get(id);
  }

  /**
   * Without a key it starts the guide that is chosen, unless one runs. The key of the next item, an action or an id,
   * ends a pause or what a running guide waits for; any other changes nothing.
   */
  continueActionGuideByActionId(key = 0): void {
    const next = this.items[this.subIndex];
    if (!key) this.runGuide();
    else if (this.isRunning && next && (key === next.id || key === next.action_id)) this.playNext();
  }

  runGuide(): void {
    if (!this.isRunning) this.enterGuideId(this.guideStep);
  }

  /** Plays the list of a step or feature from its first item. */
  enterGuideId(step: number): void {
    const items = this.listOf(step);
    if (!items) {
      console.warn(`引导配置未找到，step = ${step}`);
      return;
    }
    this.items = items;
    this.guideStep = step;
    this.subIndex = 0;
    this.playNext();
  }

  private listOf(step: number): readonly GuideItem[] | undefined {
    if (this.guideType === GuideType.newGuide) {
      EventCenter.event(EventName.TRACK, ['novice_load', step, `新手引导${step}`]);
      return beginnersGuides.get(step);
    }
    EventCenter.event(EventName.TRACK, ['func_guide', step, `功能引导${step}`]);
    return featureGuides.get(step);
  }

  playNext(): void {
    clock.cancel(this, this.watchPause);
    while (this.items[this.subIndex]?.isPossible?.() === false) this.subIndex++;
    const item = this.items[this.subIndex];
    if (!item) {
      this.endList();
      return;
    }
    this.isRunning = true;
    this.subIndex++;
    if (this.guideType === GuideType.newGuide) {
      EventCenter.event(EventName.TRACK, ['novice_guide', item.id, `${this.guideStep}__${this.subIndex}`]);
    }
    this.showGuideView(item);
  }

  /** The beginners' steps follow one another; everything else is over with its list. */
  private endList(): void {
    this.isRunning = false;
    if (this.guideType === GuideType.newGuide) {
      this.guideStep++;
      this.runGuide();
    } else {
      this.leaveScreen();
    }
  }

  showGuideView(item: GuideItem): void {
    EventReporter.getInstance().sendEvent(ReportEvent.Guide, item.id);
    if (item.viewType !== GuideViewType.None) GuideViewDispatcher.getInstance().showGuideView(item);
    if (endsAtOnce.includes(item.viewType)) this.sendActionEvent(item);
  }

  /** An item has ended. What it was for may still be on its way. */
  sendActionEvent(item: GuideItem): void {
    if (!item.isDone || item.isBrought) this.keepAndAct(item);
    if (item.isDone) this.waitForDeed(item);
    else this.goOn(item);
  }

  private waitForDeed(item: GuideItem): void {
    this.awaited = item;
    clock.every(LOOK_MS, this.lookForDeed, this);
    clock.after(ASK_AGAIN_MS, this.askAgain, this);
  }

  private readonly lookForDeed = (): void => {
    const item = this.awaited;
    if (!item?.isDone?.()) return;
    clock.cancel(this);
    this.awaited = undefined;
    this.refusals = 0;
    if (!item.isBrought) this.keepAndAct(item);
    this.goOn(item);
  };

  /** The server has refused, or the request was lost. */
  private readonly askAgain = (): void => {
    const item = this.awaited;
    if (!item) return;
    if (!this.isOnline()) {
      // What was asked in vain was never refused. The busy sign would lie over the question whether to connect anew.
      this.refusals = 0;
      clock.after(ASK_AGAIN_MS, this.askAgain, this);
    } else if (++this.refusals >= MOST_REFUSALS) {
      this.keeper.endGuide();
    } else if (item.isBrought) {
      this.keepAndAct(item);
      clock.after(ASK_AGAIN_MS, this.askAgain, this);
    } else {
      GuideViewDispatcher.getInstance().showGuideView(item);
    }
  };

  private keepAndAct(item: GuideItem): void {
    this.save(item);
    this.actions.get(item.action_id ?? GuideActionId.None)?.callback();
  }

  private save({ save }: GuideItem): void {
    if (!save) return;
    if (this.guideType === GuideType.newGuide) this.keeper.reqGuide(this.guideStep);
    else this.keeper.reqFinishGuide(this.guideStep);
  }

  private goOn({ stop }: GuideItem): void {
    if (!stop) {
      this.playNext();
      return;
    }
    if (this.subIndex >= this.items.length) this.isRunning = false;
    else this.pause();
    this.leaveScreen();
  }

  /** Closes what the guide was shown on. */
  leaveScreen(): void {
    UIManager.getInstance().close(ScreenId.GuideWordAndGesture);
    UIManager.getInstance().close(ScreenId.GuideStory);
    if (!this.isRunning) EventCenter.event(EventName.GuideOver);
  }

  /** A screen resumes the guide. When it is gone without a word, other guides and greetings mustn't wait any longer. */
  private pause(): void {
    this.pausedAt = clock.now;
    clock.every(LOOK_MS, this.watchPause, this);
  }

  private readonly watchPause = (): void => {
    if (!GameUtil.onlyHomeView() || LoadingIndicator.getInstance().isShow) this.pausedAt = clock.now;
    else if (clock.now - this.pausedAt > LONGEST_PAUSE_MS) this.reset();
  };
}
