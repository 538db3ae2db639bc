import { CashTask } from '#protocol/enums/CashTask';
import numbers from '../numbers/cashTasks';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    cash_task: CashTaskRow;
  }
}

export interface CashTaskRow {
  id: number;
  /** 1: counted anew every day, 2: added up. */
  type: number;
  /** What is counted. */
  event: CashTask;
  num: number;
  title: string;
  /** Picture in the folder "redbag". */
  pic: string;
  content: string;
  cash: number;
}

/** One kind of task; each step is a number to reach and the cash it gives. */
interface TaskKind {
  event: CashTask;
  type: number;
  pic: string;
  /** {0} stands for the number. */
  title: string;
  steps: readonly (readonly [num: number, cash: number])[];
}

const turns = [3, 7, 10, 13, 17, 20, 23, 27, 30, 33, 37, 40, 43, 47, 50, 53, 57, 60, 63, 67, 70, 73, 77, 80];
const turnCash = [3, 4, 6];

const kinds: readonly TaskKind[] = [
  {
    event: CashTask.Sign,
    type: 2,
    pic: 'hb_icon_06.png',
    title: '累计签到{0}天',
    steps: [1, 2, 3, 4, 5, 6, 7].map((day) => [day, day < 6 ? 10 : 20]),
  },
  {
    event: CashTask.Wheel,
    type: 2,
    pic: 'hb_icon_04.png',
    title: '累计使用幸运转盘{0}次',
    steps: turns.map((num, index) => [num, turnCash[index % 3]!]),
  },
  {
    event: CashTask.Online,
    type: 1,
    pic: 'hb_icon_03.png',
    title: '今日累计在线{0}分钟',
    steps: [
      [10, 2],
      [20, 3],
      [30, 5],
    ],
  },
  {
    event: CashTask.Gift,
    type: 1,
    pic: 'hb_icon_02.png',
    title: '今日赠送{0}位好友礼物',
    steps: [
      [3, 2],
      [8, 3],
      [12, 5],
    ],
  },
  {
    event: CashTask.Out,
    type: 1,
    pic: 'hb_icon_05.png',
    title: '今日完成{0}次外出',
    steps: [
      [1, 2],
      [2, 3],
      [3, 5],
    ],
  },
  {
    event: CashTask.Invite,
    type: 2,
    pic: 'hb_icon_01.png',
    title: '累计邀请{0}位新玩家',
    steps: [1, 3, 5, 7, 9].map((num) => [num, 50]),
  },
];

/** The prize at most: the larger steps show two yuan. Inviting pays a fixed half yuan. */
function promise(event: CashTask, cash: number): string {
  if (event === CashTask.Invite) return '可获得0.5元红包';
  const isLarge = event === CashTask.Sign ? cash === 20 : event === CashTask.Wheel ? cash === 6 : cash === 5;
  return `最高可领取${isLarge ? 2 : 1}元红包`;
}

export default table(
  'cash_task',
  kinds.flatMap(({ steps, title, ...kind }) =>
    steps.map(
      ([num, cash]): CashTaskRow => ({
        id: numbers.of(`${CashTask[kind.event]} ${num}`),
        ...kind,
        num,
        title: title.replace('{0}', String(num)),
        content: promise(kind.event, cash),
        cash,
      }),
    ),
  ),
  { pic: 'redbag/' },
);
