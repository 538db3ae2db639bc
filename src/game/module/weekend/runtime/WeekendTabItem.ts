import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import { WeekendTabType } from '#protocol/enums/WeekendTabType';
import { tones } from '#ui/kit';
import { WeekendTabItemUI } from '#ui/skin/weekend/WeekendTabItemUI';
import { WeekendController } from '../WeekendController';

export interface WeekendTab {
  type: WeekendTabType;
  iconUrl: string;
  title: string;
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
    this.labType.text = tab.title;
    this.setIsSelect(isSelected);
    this.updateRed();
  }

  setIsSelect(isSelected = true): void {
    this.btn.chosen = isSelected;
    this.labType.color = isSelected ? tones.coral.text : tones.milk.outline;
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
