import type { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { MAX_STAGE } from '#protocol/constants';
import type { NpcData } from '#protocol/routes/npcHandler';
import type { TalentRecord } from '#protocol/routes/speHandler';

export interface JobOffer {
  /** 1 to 21. */
  id: number;
  val: number;
}

/** What his talents make of him, the likeliest first: each level counts as much as the job needs the talent. */
export function rankJobs(talents: readonly TalentRecord[], rows: readonly Tables['specialty_type'][]): JobOffer[] {
  const scores = new Map<number, number>();
  for (const { sid, lv } of talents) {
    for (const pair of rows.find((row) => row.id === sid)?.job_type.split('_') ?? []) {
      const [job = 0, weight = 0] = pair.split(':').map(Number);
      scores.set(job, (scores.get(job) ?? 0) + lv * weight);
    }
  }
  return Array.from(scores, ([id, val]) => ({ id, val })).sort((one, other) => other.val - one.val);
}

/** Offers that he gets at the end. */
export const offeredJobs = (talents: readonly TalentRecord[], rows: readonly Tables['specialty_type'][]): JobOffer[] =>
  rankJobs(talents, rows).slice(0, 3);

/** The last day of the last stage has come. */
export const isGrownUp = (
  { stage, exp }: { stage: number; exp: number },
  ages: readonly Tables['age_type'][],
): boolean => stage >= MAX_STAGE && exp >= lastDayOfStage(ages, stage);

/** Whom he marries: the friend who likes him best, if her whole story has been lived. 0 for nobody. */
export function brideOf(friends: readonly NpcData[], events: readonly Tables['partner_event'][]): number {
  const storyOf = (id: number) =>
    Math.max(...events.filter((event) => event.partner_id === id).map((event) => event.likability));
  const closest = friends.toSorted((one, other) => other.num - one.num)[0];
  return closest && closest.num >= storyOf(closest.npc_id) ? closest.npc_id : 0;
}

/** The name of a job; they follow one another in the dictionary. */
export const jobText = (job: number) => (1003 + job) as TextId;

/** The story that tells of his life in a job. */
export const epilogueOf = (job: number): number => 30_000 + job;
