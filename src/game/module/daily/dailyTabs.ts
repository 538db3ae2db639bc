import { tr } from '#app/language/tr';
import type { Box } from '#engine';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { DailySignPanel } from './runtime/DailySignPanel';
import { SignController } from './SignController';

export interface DailyTab {
  type: DailyTabType;
  title(): string;
  /** There is something to do or to see on the page. */
  isAvailable(): boolean;
  /** Something waits to be taken. */
  hasNews(): boolean;
  makePage(): Box & { init(): void };
}

const sign = () => SignController.getInstance().getModel();

/** The pages of the daily screen, the most pressing first. */
export const dailyTabs: readonly DailyTab[] = [
  {
    type: DailyTabType.Sign,
    title: () => tr('签到'),
    isAvailable: () => !sign().getSignIsEnd(),
    hasNews: () => sign().getTodayCanSign(),
    makePage: () => new DailySignPanel(),
  },
];
