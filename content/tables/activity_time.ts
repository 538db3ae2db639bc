import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    activity_time: ActivityTimeRow;
  }
}

/** When a holiday activity runs; days as YYYYMMDD. */
export interface ActivityTimeRow {
  id: HolidayActivityId;
  name: string;
  start_time: number;
  end_time: number;
  /** First day on which its button shows. */
  btn_start_time: number;
}

export default table('activity_time', [
  {
    id: HolidayActivityId.Spring,
    name: '春节活动',
    start_time: 20210211,
    end_time: 20210224,
    btn_start_time: 20210210,
  },
  {
    id: HolidayActivityId.Qingming,
    name: '踏青活动',
    start_time: 20200403,
    end_time: 20200412,
    btn_start_time: 20200402,
  },
  {
    id: HolidayActivityId.LaborDay,
    name: '五一活动',
    start_time: 20200501,
    end_time: 20200512,
    btn_start_time: 20200427,
  },
  {
    id: HolidayActivityId.Duanwu,
    name: '端午活动',
    start_time: 20200625,
    end_time: 20200705,
    btn_start_time: 20200623,
  },
  {
    id: HolidayActivityId.Guoqin,
    name: '国庆活动',
    start_time: 20201001,
    end_time: 20201011,
    btn_start_time: 20200930,
  },
  {
    id: HolidayActivityId.Shuangdan,
    name: '双旦活动',
    start_time: 20201224,
    end_time: 20210103,
    btn_start_time: 20201223,
  },
]);
