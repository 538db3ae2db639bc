import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { baseOf } from '#engine';
import { DailyTabItemUI } from '#ui/skin/daily/DailyTabItemUI';
import type { DailyTab } from '../dailyTabs';

export interface ShownTab {
  tab: DailyTab;
  isSelected: boolean;
}

/** The way to one page of the daily screen. */
export class DailyTabItem extends baseOf(() => DailyTabItemUI) {
  private tab?: DailyTab;

  constructor() {
    super();
    const { SIGN, RefreshInvite, ActivityComplete, ActivityReward, ActivityRefresh } = EventName;
    listenWhileThere(
      this,
      () => this.updateRed(),
      SIGN,
      RefreshInvite,
      ActivityComplete,
      ActivityReward,
      ActivityRefresh,
    );
  }

  show({ tab, isSelected }: ShownTab): void {
    this.tab = tab;
    this.btn.text = tab.title();
    this.btn.chosen = isSelected;
    this.updateRed();
  }

  updateRed(): void {
    this.redTips.visible = this.tab?.hasNews() ?? false;
  }
}
