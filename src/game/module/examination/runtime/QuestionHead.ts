import { GameUtil } from '#app/common/GameUtil';
import { type Box, chance, clock, ease } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { QuestionHeadUI } from '#ui/skin/examination/QuestionHeadUI';
import { rivalFace } from '#ui/skin/examination/rivalFace';
import { RANK_POSTION, seatOf } from '#ui/skin/examination/seats';
import type { ExaminationPlayerInfo } from '../ExaminationDirector';
import type { Contestant } from '../ExaminationModel';

const WALK_MS = 300;
const HOP = 24;
const HOME_MS = 750;
/** Who overtakes others flies over them. */
const ARC = 60;
const COUNT_MS = 500;
const COUNT_DELAY_MS = 100;

/** A table from 0 to 3 and a place at it. */
interface Seat {
  index: number;
  pos: number;
}

/** A contestant's face. It stands in the row of places, and walks to the answer that it believes in. */
export class QuestionHead extends QuestionHeadUI.Base {
  /** How often a rival will still get up for this question. */
  actionTimes = 0;
  private info?: ExaminationPlayerInfo;
  private selectAnswer?: Seat;

  /** For the picture before the exam: breathes, and has no marks yet. */
  initNormal(contestant: Contestant): void {
    this.showFace(contestant);
    this.plate.visible = this.labScore.visible = false;
    clock.after(chance() * 1000, () => this.ani1.play(), this);
  }

  initQuestion(info: ExaminationPlayerInfo): void {
    this.info = info;
    this.ani1.stop(0);
    this.showFace(info);
    this.labScore.value = info.score;
    this.imgTop.visible = info.isTop;
  }

  private showFace({ head, isme }: Contestant): void {
    this.imgIcon.skin = head;
    this.imgIconBg.skin = `examinationCommon/zskh_frame_0${isme ? 1 : 2}.png`;
  }

  getInfo(): ExaminationPlayerInfo | undefined {
    return this.info;
  }

  /** Where it sits, undefined while it stands in the row of places. */
  getSelectAnswer(): Seat | undefined {
    return this.selectAnswer;
  }

  /** Walks to a seat. */
  setSelectAnswer(seat: Seat): void {
    this.selectAnswer = seat;
    this.walk(seatOf(seat.index, seat.pos), WALK_MS, HOP);
  }

  /** How it takes the answer, and what it has earned. */
  refreshScore(): void {
    const { info } = this;
    if (!info) return;
    this.showMood(info.correct ? 'joy' : 'sad');
    if (info.correct) {
      this.aniScore.play();
      GameUtil.roleNumFontClip(this.labScore, info.score, COUNT_DELAY_MS, COUNT_MS);
      void clock.tween(this.imgIcon, { y: -10 }, { ms: 180, times: 4, yoyo: true, add: true, ease: ease.quadOut });
    }
    this.imgTop.visible = info.isTop;
  }

  showMood(mood: Parameters<typeof rivalFace>[2]): void {
    const face = this.info?.face;
    if (face === undefined) return;
    this.imgIcon.skin = rivalFace(face, ownPlayer().getStage(), mood);
  }

  /** Goes to its place in the row. */
  resizePos(): void {
    this.selectAnswer = undefined;
    const place = RANK_POSTION[this.info?.pos ?? 0]!;
    this.walk(place, HOME_MS, place.x < this.x ? ARC : 0);
  }

  private walk({ x, y }: { x: number; y: number }, ms: number, hop: number): void {
    if (this.x === x && this.y === y) return;
    // One tween for each direction, so that the hop comes on top of the way.
    void clock.tween<Box>(this, { x, y }, { ms, ease: ease.sineInOut });
    if (!hop) return;
    const jump = { height: 0 };
    const onUpdate = () => this.pivot.set(this.width / 2, this.height / 2 + jump.height);
    void clock.tween(
      jump,
      { height: hop / this.scaleY },
      { ms: ms / 2, times: 2, yoyo: true, ease: ease.quadOut, owner: this, onUpdate },
    );
  }
}
