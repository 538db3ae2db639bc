import { Singleton } from '#app/base/Singleton';
import type { GuideActionId } from './GuideActionId';
import type { GuideType } from './GuideType';

/** What a screen does when a guide has come to a certain point. */
export interface GuideActionInfo {
  action_id: GuideActionId;
  callback: () => void;
}

/** Runs the guides, which show a player around. */
export class GuideDirector extends Singleton {
  isRunning = false;
  guideType?: GuideType;
  /** The new player's step, or the flag of the feature that is explained. */
  guideStep = 0;
  private readonly actions = new Map<GuideActionId, GuideActionInfo>();

  /** Starts the guide that is chosen, unless one runs already. */
  continueActionGuideByActionId(): void {}

  /** The newest screen answers for an action. */
  rigisterActionInfo(info: GuideActionInfo): void {
    this.actions.set(info.action_id, info);
  }

  getActionInfo(id: GuideActionId): GuideActionInfo | undefined {
    return this.actions.get(id);
  }
}
