import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { type Box, clock } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { ExaminationUI, examinationResources } from '#ui/skin/examination/ExaminationUI';
import { rivalFaces } from '#ui/skin/examination/rivalFace';
import { SEATS } from '#ui/skin/examination/seats';
import { ExaminationBehaviorManager } from './ExaminationBehaviorManager';
import { ExaminationController } from './ExaminationController';
import { EXAM_ROUND_COUNT } from './examinationRules';
import type { QuestionHead } from './runtime/QuestionHead';
import type { Answer } from './runtime/QuestionItem';
import { examinersOf } from './runtime/schoolLook';

const FADE_MS = 500;
const SUSPENSE_MS = 1000;
/** Counted from the moment at which the answer shows. */
const HEADS_GO_MS = 500;
const TABLES_GO_MS = 1500;
const NEXT_MS = 2200;
/** From here on the clock rattles. */
const LAST_SECONDS = 3;

/** The classroom during an exam. The director says what comes, this screen shows it and calls back. */
export class ExaminationView extends BaseView<typeof ExaminationUI> {
  private school!: Tables['school_type'];
  /** 0 to 3, -1 for none. */
  private selectAnswer = -1;
  private isAnswering = false;
  private readonly behaviorManager = new ExaminationBehaviorManager((head, table) => this.HeadToCell(head, table));

  constructor(layer: UILayer) {
    super(layer, ExaminationUI);
  }

  override getResources(): ResourceList {
    const examiners = examinersOf(this.exams.getModel().getCurSchoolCfg());
    return [...examinationResources, ...examiners, rivalFaces(ownPlayer().getStage())];
  }

  private get exams() {
    return ExaminationController.getInstance();
  }

  private get director() {
    return this.exams.getExaminationDirector();
  }

  private get room() {
    return this.ui.MIDDLE_CENTER;
  }

  private get heads(): readonly QuestionHead[] {
    const { head0, head1, head2, head3, head4, head5 } = this.room.spHead;
    return [head0, head1, head2, head3, head4, head5];
  }

  override initUI(): void {
    super.initUI();
    const { listQuestion, DebugBox } = this.room;
    listQuestion.render = (cell, answer, index) => cell.initQuestion(answer, index);
    this.whileOpen(listQuestion.onItemTap((_answer, index) => this.choose(index)));
    this.whileOpen(DebugBox.onResult((isPassed) => this.director.endWith(isPassed ? 1 : 6, isPassed ? 100 : 0)));
    this.whileOpen(() => this.behaviorManager.clear());
    this.listen(EventName.ExaminationReady, () => this.seat());
    this.listen(EventName.ExaminationRoundReady, () => this.callQuestion());
    this.listen(EventName.ExaminationRoundStart, () => this.ask());
    this.listen(EventName.ExaminationTimeRefresh, () => this.showTime());
    this.listen(EventName.ExaminationRoundOver, () => this.stopAnswering());
  }

  override open(): void {
    const school = this.exams.getModel().getCurSchoolCfg();
    if (!school) {
      UIManager.getInstance().close(ScreenId.Examination);
      return;
    }
    this.school = school;
    AudioManager.getInstance().playMusic(SoundName.EXAM);
    AudioManager.getInstance().prepare([SoundName.TICK, SoundName.RIGHT, SoundName.WRONG]);
    this.showTeacher(school.teacher_normal);
    const { labQuestion, listQuestion, fontRound, spHead } = this.room;
    listQuestion.visible = false;
    for (const part of [labQuestion, fontRound, spHead]) part.alpha = 0;
  }

  private showTeacher(name: string): void {
    this.room.imgTeacher.skin = ResourcePath.getImgUrl(name, 'npc/') ?? '';
  }

  private fadeIn(part: Box): void {
    void clock.tween(part, { alpha: 1 }, { ms: FADE_MS });
  }

  private seat(): void {
    for (const [index, info] of this.director.getPlayerInfo().entries()) this.heads[index]?.initQuestion(info);
    this.fadeIn(this.room.spHead);
    this.fadeIn(this.room.fontRound);
    const { id, school_name, target } = this.school;
    EventCenter.event(EventName.TRACK, ['school_enter', id, school_name, target]);
  }

  // ---- a question ----

  private callQuestion(): void {
    const { labQuestion, listQuestion, fontRound, viewRound } = this.room;
    const question = this.director.getCurQuestion();
    const round = this.director.getCurRound();
    this.selectAnswer = -1;
    this.showTeacher(this.school.teacher_normal);
    for (const head of this.heads) head.showMood('calm');
    this.showTime();
    fontRound.value = `${round}/${EXAM_ROUND_COUNT}`;
    labQuestion.text = question?.question ?? '';
    labQuestion.alpha = 0;
    listQuestion.visible = false;
    listQuestion.items = question ? answersOf(question) : [];
    viewRound.startRound(round, () => this.director.examinationRoundReadyOver());
  }

  private ask(): void {
    const { labQuestion, listQuestion } = this.room;
    this.fadeIn(labQuestion);
    listQuestion.visible = true;
    for (const cell of this.cells) cell.showEffect();
    this.isAnswering = true;
    this.behaviorManager.startAction(this.heads.filter((head) => !head.getInfo()?.isme));
  }

  private get cells() {
    const { listQuestion } = this.room;
    return listQuestion.items.flatMap((_answer, index) => listQuestion.cellAt(index) ?? []);
  }

  private choose(table: number): void {
    const self = this.heads.find((head) => head.getInfo()?.isme);
    if (!this.isAnswering || table === this.selectAnswer || !self) return;
    this.director.setAnswerSelect(table + 1);
    this.selectAnswer = table;
    this.HeadToCell(self, table);
    for (const [index, cell] of this.cells.entries()) cell.setSelect(index === table);
  }

  /** Seats a contestant at an answer, in the first seat that is free there. */
  HeadToCell(head: QuestionHead, table: number): void {
    if (head.getSelectAnswer()?.index === table) return;
    const taken = this.heads.flatMap((other) => other.getSelectAnswer() ?? []).filter(({ index }) => index === table);
    const pos = Array.from({ length: SEATS }, (_, seat) => seat).find((seat) => taken.every((by) => by.pos !== seat));
    if (pos !== undefined) head.setSelectAnswer({ index: table, pos });
  }

  private showTime(): void {
    const { labTime, clock: alarm } = this.room;
    const left = this.director.getCurRemainingAnswerTime();
    labTime.value = left;
    if (left > LAST_SECONDS || left === 0) return;
    AudioManager.getInstance().playSound(SoundName.TICK);
    for (const [half, angle] of [4, -4].entries())
      void clock.tween(alarm, { angle }, { ms: 125, delay: half * 250, times: 2, yoyo: true, add: true });
    void clock.tween(labTime.scale, { x: 1.15, y: 1.15 }, { ms: 200, times: 2, yoyo: true });
  }

  // ---- the answer ----

  private stopAnswering(): void {
    this.isAnswering = false;
    this.behaviorManager.clear();
    clock.after(SUSPENSE_MS, this.reveal, this);
  }

  private readonly reveal = (): void => {
    const isRight = this.director.getPlayerInfo().some(({ isme, correct }) => isme && correct);
    if (isRight) this.showTeacher(this.school.teacher_correct);
    AudioManager.getInstance().playSound(isRight ? SoundName.RIGHT : SoundName.WRONG);
    for (const cell of this.cells) cell.showOverEffect();
    for (const head of this.heads) head.refreshScore();
    clock.after(HEADS_GO_MS, this.sendHome, this);
    clock.after(TABLES_GO_MS, this.clearTables, this);
    clock.after(NEXT_MS, this.goOn, this);
  };

  private readonly sendHome = (): void => {
    for (const head of this.heads) head.resizePos();
  };

  private readonly clearTables = (): void => {
    void clock.tween(this.room.labQuestion, { alpha: 0 }, { ms: FADE_MS });
    for (const cell of this.cells) cell.hideEffect();
  };

  private readonly goOn = (): void => this.director.examinationRoundViewOver();
}

function answersOf({ answer1, answer2, answer3, answer4, true_answer }: Tables['school_question_type']): Answer[] {
  return [answer1, answer2, answer3, answer4].map((text, index) => ({
    text,
    isCorrect: Number(true_answer) === index + 1,
  }));
}
