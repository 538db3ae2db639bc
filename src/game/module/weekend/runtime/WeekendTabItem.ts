import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import { WeekendTabType } from '#protocol/enums/WeekendTabType';
import { WeekendTabItemUI } from '#ui/skin/weekend/WeekendTabItemUI';
import { WeekendController } from '../WeekendController';

export interface WeekendTab {
  type: WeekendTabType;
  iconUrl: string;
}

/** The way to one of the weekend's pages. */
export class WeekendTabItem extends WeekendTabItemUI.Base {
  private data?: WeekendTab;

  constructor() {
    super();
    listenWhileThere(this, () => this.updateRed(), EventName.WEEKEND_INVITE_UPDATE, EventName.WEEKEND_PUZZLE_UPDATE);
  }

  init(isSelected: boolean, tab: WeekendTab): void {
    this.data = tab;
    this.imgType.skin = tab.iconUrl;
    this.btn.chosen = isSelected;
    this.updateRed();
  }

  setIsSelect(): void {
    this.btn.chosen = true;
  }

  getData(): WeekendTab | undefined {
    return this.data;
  }

  updateRed(): void {
    const model = WeekendController.getInstance().getModel();
    const states: Partial<Record<WeekendTabType, WeekendRewardState>> = {
      [WeekendTabType.Clothes]: model.getWeekendInviteState(),
      [WeekendTabType.Chip]: model.getWeekendPuzzleState(),
    };
    this.redTips.visible = states[this.data?.type ?? WeekendTabType.None] === WeekendRewardState.CanReceive;
  }
}
