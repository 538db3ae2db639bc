import { tr } from '#app/language/tr';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';

/** What stands on the tab of each holiday, and the picture above its photos. */
export const holidayLooks: Readonly<Record<HolidayActivityId, { title: () => string; picture: string }>> = {
  [HolidayActivityId.Spring]: { title: () => tr('春节'), picture: 'activitySpring/cjhd_img_07.png' },
  [HolidayActivityId.Qingming]: { title: () => tr('踏青'), picture: 'activitySpring/outing.png' },
  [HolidayActivityId.LaborDay]: { title: () => tr('五一'), picture: 'activitySpring/painting.png' },
  [HolidayActivityId.Duanwu]: { title: () => tr('端午'), picture: 'activitySpring/riceDumpling.png' },
  [HolidayActivityId.Guoqin]: { title: () => tr('国庆'), picture: 'activitySpring/departure.png' },
  [HolidayActivityId.Shuangdan]: { title: () => tr('双旦'), picture: 'activitySpring/midnight.png' },
};
