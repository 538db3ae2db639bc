import { SummaryIndexType } from '#protocol/enums/SummaryIndexType';
import { type JudgedBy, yearComments } from '../items/yearComments';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    age_index: AgeIndexRow;
  }
}

/** How a year of the child's life is judged, for one thing it did. */
export interface AgeIndexRow {
  /** Thousands: 1 growth, 2 discoveries, 3 friends; then the age and a number. */
  id: number;
  /** What is judged. */
  type: SummaryIndexType;
  age: number;
  priority_lv: number;
  /** From this number the first comment holds. */
  index1: number;
  comment1: string;
  /** From this number the second, else the third. */
  index2: number;
  comment2: string;
  index3: number;
  comment3: string;
}

/** What makes a good year and what a fair one, by age. Marks that a child of that age can't earn are left out. */
type Bounds = (age: number) => readonly [good: number, fair: number] | undefined;

const always =
  (good: number, fair: number): Bounds =>
  () => [good, fair];

/** The cat lives with the family from 4 to 18. */
const hasCat = (age: number) => age >= 4 && age <= 18;

/** Sum of the five levels that a child who is looked after reaches by the end of each year. */
const levelSums = [
  20, 40, 62, 85, 100, 115, 130, 147, 163, 180, 198, 217, 235, 252, 268, 285, 305, 325, 345, 365, 385, 405, 425,
];

const categories: Readonly<Record<number, readonly (readonly [JudgedBy, Bounds])[]>> = {
  1: [
    [SummaryIndexType.Attr, (age) => [levelSums[age]!, Math.floor(levelSums[age]! * 0.88)]],
    [SummaryIndexType.Study, always(45, 30)],
    [SummaryIndexType.Work, always(45, 25)],
    [SummaryIndexType.Flower, always(450, 300)],
    [SummaryIndexType.Out, always(10, 4)],
  ],
  2: [
    [SummaryIndexType.Decorate, always(12, 6)],
    [SummaryIndexType.Clothes, always(3, 1)],
    [SummaryIndexType.Ill, always(8, 3)],
    [SummaryIndexType.Te, (age) => (age >= 1 ? [Math.min(8, 2 + Math.floor(age / 3)), 1] : undefined)],
    [SummaryIndexType.School, (age) => (age >= 2 && age <= 18 ? [2, 1] : undefined)],
  ],
  3: [
    [SummaryIndexType.Pk, always(20, 8)],
    [SummaryIndexType.SendGift, always(20, 8)],
    [SummaryIndexType.GetGift, always(15, 5)],
    [SummaryIndexType.GetCat, (age) => (hasCat(age) ? [5, 2] : undefined)],
  ],
};

export default table(
  'age_index',
  levelSums.flatMap((_, age) =>
    Object.entries(categories).flatMap(([category, marks]) =>
      marks.flatMap(([type, bounds], place): AgeIndexRow[] => {
        const needed = bounds(age);
        if (!needed) return [];
        const [comment1, comment2, comment3] = yearComments[type].map((comments) => comments[age % comments.length]!);
        return [
          {
            id: Number(category) * 10_000 + age * 10 + place + 1,
            type,
            age,
            priority_lv: 10,
            index1: needed[0],
            comment1: comment1!,
            index2: needed[1],
            comment2: comment2!,
            index3: 0,
            comment3: comment3!,
          },
        ];
      }),
    ),
  ),
);
