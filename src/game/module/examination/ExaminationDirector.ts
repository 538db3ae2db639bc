import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { chance, clock } from '#engine';
import { SchoolLevel } from '#protocol/enums/SchoolLevel';
import { ownPlayer } from '#session/ownPlayer';
import type { Contestant, ExaminationModel } from './ExaminationModel';
import { answerSeconds, byRank, EXAM_POINTS_PER_ANSWER, EXAM_ROUND_COUNT, knowsAnswer } from './examinationRules';

const SECOND = 1000;
const NOTHING_CHOSEN = -1;

export interface ExaminationPlayerInfo extends Contestant {
  /** 1 is the player. */
  id: number;
  /** Stands before all others. */
  isTop: boolean;
  score: number;
  /** The marks that a rival is meant to end with. */
  finalyScore: number;
  /** Answers the present question right. */
  correct: boolean;
  /** Place from 0 on. */
  pos: number;
}

/**
 * Leads through an exam, question by question. It and the exam's screen take turns: it says what comes, the screen shows
 * that and calls back.
 */
export class ExaminationDirector {
  private maxAnswerTime = 0;
  private curRound = 0;
  private curRemainingAnswerTime = 0;
  /** Second of the server's clock. */
  private roundEndTime = 0;
  private questionInfo: readonly Tables['school_question_type'][] = [];
  private playerInfo: ExaminationPlayerInfo[] = [];
  private answerSelect = NOTHING_CHOSEN;

  constructor(private readonly model: ExaminationModel) {}

  /** Questions that have been asked, the present one included. */
  getCurRound(): number {
    return this.curRound;
  }

  getCurQuestion(): Tables['school_question_type'] | undefined {
    return this.questionInfo[this.curRound - 1];
  }

  getCurRemainingAnswerTime(): number {
    return this.curRemainingAnswerTime;
  }

  /** Once marks were given, in the order of their places. */
  getPlayerInfo(): readonly ExaminationPlayerInfo[] {
    return this.playerInfo;
  }

  /** The player's answer, 1 to 4. The last one counts. */
  setAnswerSelect(answer: number): void {
    this.answerSelect = answer;
  }

  enterExamination(): void {
    clock.cancel(this);
    const school = this.model.getCurSchoolCfg();
    this.maxAnswerTime = answerSeconds(school?.type ?? SchoolLevel.Secondary);
    this.curRound = 0;
    this.questionInfo = this.model.getQuestionInfo();
    this.playerInfo = this.seatContestants();
    EventCenter.event(EventName.ExaminationReady);
    this.toNewRound();
  }

  private seatContestants(): ExaminationPlayerInfo[] {
    const marks = this.model.getRobotInfo()?.robot_score.split('|').map(Number) ?? [];
    const contestants = this.model.getExaminationArray();
    const seat = (contestant: Contestant, index: number, finalyScore: number): ExaminationPlayerInfo => ({
      ...contestant,
      id: index + 1,
      isTop: false,
      score: 0,
      finalyScore,
      correct: false,
      pos: index,
    });
    const rivals = contestants.filter(({ isme }) => !isme);
    return [
      ...contestants.filter(({ isme }) => isme).map((player) => seat(player, 0, 0)),
      ...rivals.map((rival, index) => seat(rival, index + 1, marks[index] ?? 0)),
    ];
  }

  private toNewRound(): void {
    this.answerSelect = NOTHING_CHOSEN;
    for (const contestant of this.playerInfo) {
      const { isme, finalyScore, score } = contestant;
      contestant.correct = !isme && knowsAnswer(finalyScore, score, this.curRound, chance());
    }
    this.curRemainingAnswerTime = this.maxAnswerTime;
    this.curRound++;
    EventCenter.event(EventName.ExaminationRoundReady);
  }

  /** The question has been called: its time begins. */
  examinationRoundReadyOver(): void {
    this.roundEndTime = this.now + this.maxAnswerTime;
    clock.every(SECOND, this.tick, this);
    EventCenter.event(EventName.ExaminationRoundStart);
  }

  private readonly tick = (): void => {
    const left = this.roundEndTime - this.now;
    // A clock that was put back would keep the others waiting.
    this.curRemainingAnswerTime = left > this.maxAnswerTime ? 0 : Math.max(0, left);
    EventCenter.event(EventName.ExaminationTimeRefresh);
    if (this.curRemainingAnswerTime === 0) this.toOverRound();
  };

  private toOverRound(): void {
    clock.cancel(this);
    const question = this.getCurQuestion();
    for (const contestant of this.playerInfo) {
      if (contestant.isme) contestant.correct = this.answerSelect === Number(question?.true_answer);
      if (question && contestant.correct) contestant.score += EXAM_POINTS_PER_ANSWER;
    }
    this.playerInfo = byRank(this.playerInfo);
    for (const [place, contestant] of this.playerInfo.entries()) {
      contestant.pos = place;
      contestant.isTop = place === 0;
    }
    EventCenter.event(EventName.ExaminationRoundOver);
  }

  /** Everybody has seen the answer. */
  examinationRoundViewOver(): void {
    if (this.curRound < EXAM_ROUND_COUNT) this.toNewRound();
    else this.exitExamination();
  }

  private exitExamination(): void {
    const player = this.playerInfo.find(({ isme }) => isme);
    if (player) this.endWith(player.pos + 1, player.score);
  }

  /** Closes the exam with this place and these marks. */
  endWith(rank: number, score: number): void {
    clock.cancel(this);
    this.model.setExaResult(rank, score);
    UIManager.getInstance().close(ScreenId.Examination);
    UIManager.getInstance().open(ScreenId.ExaminationResult);
  }

  private get now(): number {
    return ownPlayer().getServerTime();
  }
}
