import { tr } from '#app/language/tr';
import type { dresses } from '#art/holiday/dresses';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';

interface HolidayLook {
  /** On its button at home and on its tab. */
  title: () => string;
  icon: string;
  /** Above its photos. */
  picture: string;
  /** Of the pictures that its pages are made of. */
  folder: keyof typeof dresses;
}

export const holidayLooks: Readonly<Record<HolidayActivityId, HolidayLook>> = {
  [HolidayActivityId.Spring]: {
    title: () => tr('春节'),
    icon: 'icon/red-paper-lantern.png',
    picture: 'activitySpring/cjhd_img_07.png',
    folder: 'activitySpring',
  },
  [HolidayActivityId.Qingming]: {
    title: () => tr('踏青'),
    icon: 'icon/kite.png',
    picture: 'activitySpring/outing.png',
    folder: 'activityOuting',
  },
  [HolidayActivityId.LaborDay]: {
    title: () => tr('五一'),
    icon: 'icon/broom.png',
    picture: 'activitySpring/painting.png',
    folder: 'activityLabour',
  },
  [HolidayActivityId.Duanwu]: {
    title: () => tr('端午'),
    icon: 'icon/rice-dumpling.png',
    picture: 'activitySpring/riceDumpling.png',
    folder: 'activityDragonBoat',
  },
  [HolidayActivityId.Guoqin]: {
    title: () => tr('国庆'),
    icon: 'icon/luggage.png',
    picture: 'activitySpring/departure.png',
    folder: 'activityJourney',
  },
  [HolidayActivityId.Shuangdan]: {
    title: () => tr('双旦'),
    icon: 'icon/bell.png',
    picture: 'activitySpring/midnight.png',
    folder: 'activityNewYear',
  },
};
