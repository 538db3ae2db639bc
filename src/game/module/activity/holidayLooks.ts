import { tr } from '#app/language/tr';
import type { dresses } from '#art/holiday/dresses';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';

interface HolidayLook {
  /** On its tab. */
  title: () => string;
  /** Above its photos. */
  picture: string;
  /** Of the pictures that its pages are made of. */
  folder: keyof typeof dresses;
}

export const holidayLooks: Readonly<Record<HolidayActivityId, HolidayLook>> = {
  [HolidayActivityId.Spring]: {
    title: () => tr('春节'),
    picture: 'activitySpring/cjhd_img_07.png',
    folder: 'activitySpring',
  },
  [HolidayActivityId.Qingming]: {
    title: () => tr('踏青'),
    picture: 'activitySpring/outing.png',
    folder: 'activityOuting',
  },
  [HolidayActivityId.LaborDay]: {
    title: () => tr('五一'),
    picture: 'activitySpring/painting.png',
    folder: 'activityLabour',
  },
  [HolidayActivityId.Duanwu]: {
    title: () => tr('端午'),
    picture: 'activitySpring/riceDumpling.png',
    folder: 'activityDragonBoat',
  },
  [HolidayActivityId.Guoqin]: {
    title: () => tr('国庆'),
    picture: 'activitySpring/departure.png',
    folder: 'activityJourney',
  },
  [HolidayActivityId.Shuangdan]: {
    title: () => tr('双旦'),
    picture: 'activitySpring/midnight.png',
    folder: 'activityNewYear',
  },
};
