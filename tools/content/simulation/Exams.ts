import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { isEnrolling, meetsConditions } from '#game/module/examination/enrolmentRules';
import {
  answerSeconds,
  byRank,
  drawRivals,
  EXAM_POINTS_PER_ANSWER,
  EXAM_ROUND_COUNT,
  knowsAnswer,
  passesExam,
} from '#game/module/examination/examinationRules';
import { lastDayOfStage } from '#game/module/home/growthRules';
import type { HeadlessClient } from './HeadlessClient';

type School = Tables['school_type'];

/** Each question is called, and its answer looked at. */
const SECONDS_BESIDE_ANSWER = 5.2;
/** Who has failed so often at a school has had enough of it for this visit. */
const MOST_TRIES = 3;

/** Sits the entrance exams of every school that is better than the one he has. */
export class Exams {
  /** Of the present stage. */
  best?: School;
  sat = 0;
  isSitting = false;
  private tries: number[] = [];

  constructor(
    private readonly client: HeadlessClient,
    private readonly chance: () => number,
    /** How many of the answers he knows, from 0 to 1. */
    private readonly knowledge: number,
  ) {}

  comeBack(): void {
    this.tries = [];
  }

  beginStage(): void {
    this.best = undefined;
    this.sat = 0;
    this.tries = [];
  }

  /** The best school whose exam he can sit now. While he has none he doesn't give up the easiest. */
  private get next(): School | undefined {
    const { client, best } = this;
    const { stage, exp } = client.record;
    const lastDay = lastDayOfStage(tables.age_type, stage);
    const open = tables.school_type
      .filter(({ id, stage_id }) => stage_id === stage && id > (best?.id ?? 0))
      .filter((school) => isEnrolling(school, exp, lastDay))
      .filter((school) => meetsConditions(school, (attribute) => client.levels[attribute - 1]!));
    const hasHope = ({ id }: School) => this.tries.filter((tried) => tried === id).length < MOST_TRIES;
    return open.findLast(hasHope) ?? (best ? undefined : open[0]);
  }

  /** Sits one exam, if there is one and the visit is long enough; `pass` lets its time go by. */
  sit(secondsLeft: number, pass: (seconds: number) => void): boolean {
    const school = this.next;
    if (!school) return false;
    const seconds = EXAM_ROUND_COUNT * (answerSeconds(school.type) + SECONDS_BESIDE_ANSWER);
    const paper = { school_id: school.id };
    if (secondsLeft < seconds || !this.client.ask('game.schoolHandler.beginTest', paper)) return false;
    this.sat++;
    this.tries.push(school.id);
    this.isSitting = true;
    pass(seconds);
    this.isSitting = false;
    if (!this.answer(school) || !this.client.ask('game.schoolHandler.endTest', paper)) return true;
    this.best = school;
    return true;
  }

  /** Ten questions against five rivals. */
  private answer(school: School): boolean {
    const marks = drawRivals([...tables.robot_type], school.type, this.chance())!
      .robot_score.split('|')
      .map(Number);
    const player = { id: 1, score: 0 };
    const rivals = marks.map((target, index) => ({ id: index + 2, score: 0, target }));
    for (let round = 0; round < EXAM_ROUND_COUNT; round++) {
      if (this.chance() < this.knowledge) player.score += EXAM_POINTS_PER_ANSWER;
      for (const rival of rivals)
        if (knowsAnswer(rival.target, rival.score, round, this.chance())) rival.score += EXAM_POINTS_PER_ANSWER;
    }
    return passesExam(school, player.score, byRank([player, ...rivals]).indexOf(player) + 1);
  }
}
