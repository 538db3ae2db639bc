import { AttrType } from '#protocol/enums/AttrType';
import { copiesOf, studyWith } from '../economy/decoration';
import { type StudyItem, studyItems } from '../items/studyItems';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    achievement_type: AchievementTypeRow;
  }
}

/** Something worth reaching: a level or a number of studies, which gives points and a card. */
export interface AchievementTypeRow {
  id: number;
  stage_id: number;
  /** Attribute whose level is asked for; it also gains the points. */
  train: AttrType;
  name: string;
  /** What to do; {0} is the target. */
  desc: string;
  /** Level to reach, 0 if studies are counted. */
  lv: number;
  /** Study item and number of uses joined by ":", empty if a level is asked for. */
  learn_num: string;
  /** 0 as long as there is no card for it. */
  card_id: number;
  /** Points of the attribute. */
  train_reward: number;
}

type Goal = Omit<AchievementTypeRow, 'id' | 'card_id'>;

/** The level to reach in stages 1 to 6; a child who learns every day is past it before the stage ends. */
const levels = [10, 14, 20, 30, 40, 48] as const;
const LEVEL_REWARD = 60;

const attributes = [
  { train: AttrType.Morality, name: '德育小星', desc: '【德】达到{0}级' },
  { train: AttrType.Wisdom, name: '智育小星', desc: '【智】达到{0}级' },
  { train: AttrType.Physical, name: '体育小星', desc: '【体】达到{0}级' },
  { train: AttrType.Taste, name: '美育小星', desc: '【美】达到{0}级' },
  { train: AttrType.Labour, name: '劳育小星', desc: '【劳】达到{0}级' },
] as const;

/** From the first tries with a thing to knowing it well. */
const steps = [
  { title: '新手', part: 1 / 3, reward: 15 },
  { title: '能手', part: 2 / 3, reward: 25 },
  { title: '高手', part: 1, reward: 40 },
] as const;

/** The highest step leaves some of the uses that can be bought. */
const MOST_USES = 0.8;

function levelGoals(stage: number): Goal[] {
  const lv = levels[stage - 1];
  if (lv === undefined) return [];
  const learned = attributes.filter(({ train }) =>
    studyItems.some((it) => it.stage === stage && it.attribute === train),
  );
  return learned.map((attribute) => ({
    ...attribute,
    stage_id: stage,
    lv,
    learn_num: '',
    train_reward: LEVEL_REWARD,
  }));
}

function studyGoals({ build, stage, attribute, size, name }: StudyItem): Goal[] {
  const most = Math.floor(studyWith(stage, size).uses * copiesOf(stage, attribute) * MOST_USES);
  // The large things are used so seldom that the first step would be a single time.
  const fitting = size < 2 ? steps : steps.slice(1);
  return fitting.map(({ title, part, reward }) => ({
    stage_id: stage,
    train: attribute,
    name: `${name}${title}`,
    desc: `用${name}学习{0}次`,
    lv: 0,
    learn_num: `${build}:${Math.round(most * part)}`,
    train_reward: reward,
  }));
}

export default table(
  'achievement_type',
  [1, 2, 3, 4, 5, 6, 7, 8].flatMap((stage) => {
    const goals = [...levelGoals(stage), ...studyItems.filter((item) => item.stage === stage).flatMap(studyGoals)];
    return goals.map((goal, index): AchievementTypeRow => ({ id: stage * 1000 + index + 1, card_id: 0, ...goal }));
  }),
);
