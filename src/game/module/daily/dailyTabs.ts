import { tr } from '#app/language/tr';
import type { ResourceList } from '#app/resource/resourceLists';
import type { Box } from '#engine';
import { ActivityController } from '#game/module/activity/ActivityController';
import { holidayLooks } from '#game/module/activity/holidayLooks';
import { festiveResources } from '#game/module/activity/runtime/festive';
import { CramController } from '#game/module/cram/CramController';
import { DailyCramPanel } from '#game/module/cram/runtime/DailyCramPanel';
import { InviteController } from '#game/module/invite/InviteController';
import { PlatformManager } from '#platform/PlatformManager';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { dailyCramResources } from '#ui/skin/cram/DailyCramUI';
import { dailyInviteResources } from '#ui/skin/daily/DailyInviteUI';
import { DailyHolidayPanel } from './runtime/DailyHolidayPanel';
import { DailyInvitePanel } from './runtime/DailyInvitePanel';
import { DailySignPanel } from './runtime/DailySignPanel';
import { SignController } from './SignController';

export interface DailyTab {
  type: DailyTabType;
  title(): string;
  /** There is something to do or to see on the page. */
  isAvailable(): boolean;
  /** Something waits to be taken. */
  hasNews(): boolean;
  /** What the page shows beside the common pictures. */
  resources: ResourceList;
  makePage(): Box & { init(): void };
}

const holiday = () => ActivityController.getInstance().getModel();
const sign = () => SignController.getInstance().getModel();

/** The pages of the daily screen, the most pressing first. */
export const dailyTabs: readonly DailyTab[] = [
  {
    type: DailyTabType.CramSchool,
    title: () => tr('周末课堂'),
    isAvailable: () => CramController.getInstance().getModel().getCramIsOpen(),
    hasNews: () => false,
    resources: dailyCramResources,
    makePage: () => new DailyCramPanel(),
  },
  {
    type: DailyTabType.Sign,
    title: () => tr('签到'),
    isAvailable: () => !sign().getSignIsEnd(),
    hasNews: () => sign().getTodayCanSign(),
    resources: [],
    makePage: () => new DailySignPanel(),
  },
  {
    type: DailyTabType.Holiday,
    title: () => holidayLooks[holiday().getCurActivity()].title(),
    isAvailable: () => holiday().getActivityBtnNeedShow(holiday().getCurActivity()),
    hasNews: () => holiday().getHaveRewardCanReceive(),
    get resources() {
      return ['fragment.json', ...festiveResources()];
    },
    makePage: () => new DailyHolidayPanel(),
  },
  {
    type: DailyTabType.Invite,
    title: () => tr('邀请'),
    isAvailable: () => PlatformManager.getInstance().getSdk().haveInvite,
    hasNews: () => InviteController.getInstance().getModel().getInviteRed(),
    resources: dailyInviteResources,
    makePage: () => new DailyInvitePanel(),
  },
];
