import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';
import { isShown, PhotoState, photoState } from './activityRules';
import { dayThisTime, latestHoliday } from './feastRules';

const { Spring, Qingming, LaborDay, Duanwu, Guoqin, Shuangdan } = HolidayActivityId;

test.each([
  { today: 20210209, holiday: Shuangdan, isOn: false },
  { today: 20210210, holiday: Spring, isOn: true },
  { today: 20210224, holiday: Spring, isOn: true },
  { today: 20210225, holiday: Spring, isOn: false },
  { today: 20270101, holiday: Shuangdan, isOn: true },
  { today: 20270104, holiday: Shuangdan, isOn: false },
  { today: 20270203, holiday: Shuangdan, isOn: false },
  { today: 20270204, holiday: Spring, isOn: true },
  { today: 20280412, holiday: Qingming, isOn: true },
  { today: 20270427, holiday: LaborDay, isOn: true },
  { today: 20270607, holiday: Duanwu, isOn: true },
  { today: 20271011, holiday: Guoqin, isOn: true },
  { today: 20271012, holiday: Guoqin, isOn: false },
])('on $today the last holiday is number $holiday, and it can be seen: $isOn', ({ today, holiday, isOn }) => {
  const last = latestHoliday(tables.activity_time, today)!;
  expect([last.id, isShown(last, today)]).toEqual([holiday, isOn]);
});

test('in every year a photo opens on each day of the holiday, and the next one is looked forward to', () => {
  const holiday = tables.activity_time.get(Spring)!;
  const photos = tables.puzzle_activity.filter(({ activity_id }) => activity_id === Spring);
  const statesOn = (today: number) => photos.slice(0, 4).map((photo) => photoState(photo, photos, holiday, today));
  const { Closed, Next, Open } = PhotoState;
  // New Year's Eve is the 5th of February.
  expect(statesOn(20270204)).toEqual([Next, Closed, Closed, Closed]);
  expect(statesOn(20270206)).toEqual([Open, Open, Next, Closed]);
  expect(dayThisTime(holiday, photos[2]!.start_time, 20270206)).toBe(20270207);
});
