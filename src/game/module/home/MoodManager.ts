import { Singleton } from '#app/base/Singleton';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { chance, clock } from '#engine';
import { runningOuting } from '#game/module/out/runningOuting';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { MUCH_GARBAGE } from '#game/module/trash/trashRules';
import { MoodState } from '#protocol/enums/MoodState';
import { ownPlayer } from '#session/ownPlayer';
import { moodState, studyEnergy } from './homeRules';

const POLL_MS = 1000;
const GARBAGE_SECONDS = 60;
const DEFAULT_OUTING_SECONDS = 72;

/** The child's mood: what it does to a study, and when the server has to be asked for it again. */
export class MoodManager extends Singleton {
  /** Handed in when the game starts. */
  askServer!: () => void;

  constructor() {
    super();
    const events = EventCenter.getInstance();
    events.on(EventName.OutStateChange, this, this.monitorOut);
    events.on(EventName.CHANGE_TRASH_NUM, this, this.monitorTrash);
    events.on(EventName.StudyStart, this, this.showStudyTips);
    events.on(EventName.REFRESH_USER_MOOD, this, this.showOutingTip);
    events.on(EventName.StudyEnd, this, this.showOutingTip);
  }

  init(): void {
    this.monitorOut();
    this.monitorTrash();
  }

  clear(): void {
    clock.cancel(this);
  }

  getCurMoodState(): MoodState {
    return moodState(ownPlayer().getUserMood());
  }

  /** The energy that a study takes in this mood. */
  getStudyEnergy(cost: number): number {
    return studyEnergy(cost, this.getCurMoodState(), configValue(126, 'data1', 50), configValue(126, 'data2', 50));
  }

  /** Percent that the mood leaves of the study speed. */
  getSpeedRateMood(): number {
    return this.getCurMoodState() === MoodState.BAD ? configValue(125, 'data1', 50) : 100;
  }

  /** Asked once for each attempt: in a bad mood a study can fail. */
  getStudyFailed(): boolean {
    return this.getCurMoodState() === MoodState.BAD && Math.round(chance() * 100) < configValue(127, 'data1', 30);
  }

  /** On an outing the mood gets better, point by point. */
  monitorOut(): void {
    clock.cancel(this, this.checkOut);
    if (runningOuting(ownPlayer())) clock.after(POLL_MS, this.checkOut, this);
  }

  private readonly checkOut = (): void => {
    const forOnePoint = configValue(124);
    const wait = forOnePoint
      ? SpecialtyController.getInstance().getModel().getMoodRecoverTime(forOnePoint)
      : DEFAULT_OUTING_SECONDS;
    this.syncFrom(ownPlayer().getUserMoodTime() + wait, this.checkOut);
  };

  /** In a dirty room the mood gets worse. */
  monitorTrash(): void {
    clock.cancel(this, this.checkTrash);
    if (ownPlayer().getGarbageNum() >= MUCH_GARBAGE) clock.after(POLL_MS, this.checkTrash, this);
  }

  private readonly checkTrash = (): void => {
    this.syncFrom(ownPlayer().getUserMoodLajiTime() + GARBAGE_SECONDS, this.checkTrash);
  };

  /** Asks the server once its time has come, else looks again; the reply starts the next wait. */
  private syncFrom(time: number, check: () => void): void {
    if (ownPlayer().getServerTime() >= time) this.askServer();
    else clock.after(POLL_MS, check, this);
  }

  private showStudyTips(): void {
    const state = this.getCurMoodState();
    EventCenter.event(EventName.MOOD_ENERGY_TIPS, [state]);
    if (state === MoodState.BAD) EventCenter.event(EventName.MOOD_STATE_TIPS);
  }

  /** Who is sad wants to go out, and says so when he could. */
  private showOutingTip(): void {
    const player = ownPlayer();
    const isBusy = player.getLearnExp() > 0 || player.getCramId() > 0 || runningOuting(player) > 0;
    if (this.getCurMoodState() === MoodState.BAD && !isBusy) EventCenter.event(EventName.MOOD_OUT_TIPS);
  }
}
