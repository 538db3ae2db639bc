/*
 * Builds one row for each school from a list grouped by stage of life, three schools to each of
 * the stages 2 to 7. A school's place within its stage decides its level, its pass marks, its
 * picture and part of its id, so the order from ordinary to best carries meaning. What the schools
 * of a stage share, such as kind, ages and teacher, comes from the group; the rest comes from the
 * school's own entry.
 */
import { SchoolLevel } from '#protocol/enums/SchoolLevel';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    school_type: SchoolTypeRow;
  }
}

export interface SchoolTypeRow {
  id: number;
  stage_id: number;
  type: SchoolLevel;
  stage_school_name: string;
  /** Who is admitted. */
  target: string;
  school_name: string;
  /** Attributes and levels: "1:5|2:8". */
  condition: string;
  specialty_condition1: string;
  /** Two make a star. */
  star: number;
  /** Growth days on which the exams open, joined by "|". */
  enrollment_time: string;
  /** Days for which they stay open. */
  duration: number;
  /** Lowest mark and last place that pass: "1:10|2:5". */
  qualification: string;
  desc: string;
  /**
   * Depends only on the school's place, so the best school of every stage shows school_3.png.
   */
  icon: string;
  /** Pictures in the folder "npc". */
  teacher_normal: string;
  /**
   * Depends only on the stage: stage 2 gives teacher002_correct.jpg. The two zeros are fixed text,
   * which fits stages of one digit.
   */
  teacher_correct: string;
}

/**
 * A school as written in the list below, before stage and place are added. Levels and exam days
 * stay numbers here and become joined strings only in the finished row.
 */
interface School {
  name: string;
  /** Levels it asks for: morality, wisdom, physique, taste, labour. */
  levels: readonly [number, number, number, number, number];
  /** First days of its exams; the last one is shared by the stage's schools. */
  examDays: readonly number[];
  star: number;
  description: string;
}

/** The schools that a child of a stage can be admitted to, from ordinary to best. */
const stages: readonly { stage: number; kind: string; ages: string; schools: readonly School[] }[] = [
  {
    stage: 2,
    kind: '幼儿园',
    ages: '3至4岁',
    schools: [
      school('蘑菇屋幼儿园', [5, 8, 8, 8, 5], [810, 1090, 1330, 1450], 2, '滑梯是蘑菇形的。老师记得谁睡觉要抱着小熊。'),
      school('彩虹桥幼儿园', [9, 10, 10, 10, 9], [850, 1130, 1370, 1450], 6, '进门要过一座小木桥，桥上只能跳着走。'),
      school(
        '云朵上幼儿园',
        [15, 15, 15, 15, 15],
        [890, 1170, 1410, 1450],
        9,
        '天花板画满了星星。睡不着可以数，数完算作业。',
      ),
    ],
  },
  {
    stage: 3,
    kind: '小学',
    ages: '6至7岁',
    schools: [
      school(
        '梧桐树小学',
        [10, 12, 12, 12, 10],
        [1820, 2060, 2300, 2540],
        2,
        '操场中间长着一棵梧桐树，跑步都得绕着它。',
      ),
      school(
        '萤火虫小学',
        [14, 15, 15, 15, 14],
        [1860, 2100, 2340, 2540],
        6,
        '图书馆晚上也亮着灯。校长说，想看书的人不能摸黑。',
      ),
      school(
        '大鲸鱼小学',
        [23, 23, 23, 23, 23],
        [1900, 2140, 2380, 2540],
        9,
        '教室里挂着鲸鱼的骨架。第一课：猜它早饭吃多少。',
      ),
    ],
  },
  {
    stage: 4,
    kind: '小学高年级',
    ages: '9至10岁',
    schools: [
      school('梧桐树高年级部', [15, 16, 16, 16, 15], [2915, 3155, 3395, 3635], 2, '搬到三楼，正好看得见树顶的鸟窝。'),
      school(
        '萤火虫高年级部',
        [20, 21, 21, 21, 20],
        [2955, 3195, 3435, 3635],
        6,
        '实验课自己做灯，做亮了才能关教室的大灯。',
      ),
      school('大鲸鱼高年级部', [31, 31, 31, 31, 31], [2995, 3235, 3475, 3635], 9, '每人认养一个问题，期末讲给全校听。'),
    ],
  },
  {
    stage: 5,
    kind: '初中',
    ages: '12至13岁',
    schools: [
      school('青石桥中学', [20, 20, 20, 20, 20], [4010, 4250, 4490, 4730], 3, '门口有座石桥，老师每天在桥那头说早。'),
      school('满天星中学', [26, 26, 26, 26, 26], [4050, 4290, 4530, 4730], 7, '社团有四十个，最小的只有社长和副社长。'),
      school(
        '北斗星中学',
        [39, 39, 39, 39, 39],
        [4090, 4330, 4570, 4730],
        10,
        '天文台每周五开放，考得好不好都能看星星。',
      ),
    ],
  },
  {
    stage: 6,
    kind: '高中',
    ages: '15至16岁',
    schools: [
      school('青石桥高中', [24, 24, 24, 24, 24], [5105, 5345, 5585, 5825], 3, '食堂的汤每天不一样，作业也是。'),
      school(
        '满天星高中',
        [31, 31, 31, 31, 31],
        [5145, 5385, 5625, 5825],
        7,
        '晚自习的灯在山下也看得见，有人以为是星星。',
      ),
      school(
        '北斗星高中',
        [47, 47, 47, 47, 47],
        [5185, 5425, 5665, 5825],
        10,
        '竞赛教室的黑板擦不干净，总有人舍不得那一步。',
      ),
    ],
  },
  {
    stage: 7,
    kind: '大学',
    ages: '18至19岁',
    schools: [
      school('江边大学', [34, 34, 34, 34, 34], [5975, 6245, 6650, 6920], 3, '教学楼对着江，靠窗的座位要早起才有。'),
      school('云海大学', [41, 41, 41, 41, 41], [6020, 6290, 6695, 6920], 7, '操场在山顶，晨跑的时候，云在脚下走。'),
      school(
        '银河大学',
        [57, 57, 57, 57, 57],
        [6065, 6335, 6740, 6920],
        10,
        '图书馆有一千盏台灯，每盏下面都有人在想事情。',
      ),
    ],
  },
];

/** Lowest mark and last place that pass, by level of school. */
const passes = ['1:10|2:5', '1:60|2:4', '1:80|2:2'];
/**
 * Read by the same place as `passes`, so both lists must keep the same order and length: place 1
 * is Secondary and needs a mark of 60 and fourth place or better.
 */
const levels = [SchoolLevel.Normal, SchoolLevel.Secondary, SchoolLevel.Top];

/**
 * The id leaves three numbers to each stage: stage 3, place 0 gives (3 - 2) * 3 + 0 + 1 = 4. A
 * fourth school in stage 2 would also get 4, and would find no entry in `levels` or `passes`,
 * which the "!" hides from the type check. Levels are numbered from 1 by position, so [5, 8, 8, 8,
 * 5] becomes "1:5|2:8|3:8|4:8|5:5". With 30 days each, the first three exam rounds of a stage's
 * schools do not overlap: 810 and 850 are 40 days apart.
 */
export default table(
  'school_type',
  stages.flatMap(({ stage, kind, ages, schools }) =>
    schools.map(
      (school, place): SchoolTypeRow => ({
        id: (stage - 2) * 3 + place + 1,
        stage_id: stage,
        type: levels[place]!,
        stage_school_name: kind,
        target: ages,
        school_name: school.name,
        condition: school.levels.map((level, index) => `${index + 1}:${level}`).join('|'),
        specialty_condition1: '0:0:0',
        star: school.star,
        enrollment_time: school.examDays.join('|'),
        duration: 30,
        qualification: passes[place]!,
        desc: school.description,
        icon: `school_${place + 1}.png`,
        teacher_normal: `teacher00${stage}_normal.jpg`,
        teacher_correct: `teacher00${stage}_correct.jpg`,
      }),
    ),
  ),
);

/**
 * Must stay a function declaration: `stages` calls it further up while the module loads, which
 * works only because declarations are hoisted. A constant holding an arrow function would throw
 * there.
 */
function school(
  name: string,
  levels: School['levels'],
  examDays: readonly number[],
  star: number,
  description: string,
): School {
  return { name, levels, examDays, star, description };
}
