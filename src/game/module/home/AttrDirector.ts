import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ownPlayer } from '#session/ownPlayer';
import { HomeController } from './HomeController';
import type { RoomDirector } from './room/RoomDirector';
import { pointsPerTick, studiedSeconds, studySecondsLeft, studyTickMs } from './studyRules';

const END_RETRY_MS = 2000;

/** The running study: moves its points into the attribute, tick by tick, and then has the server end it. */
export class AttrDirector {
  private data: Tables['decorate_train_type'] | null = null;

  constructor(private readonly mainDirector: RoomDirector) {}

  /** Goes on with the study that the player record names, if there is one. */
  checkProcess(): void {
    if (!(ownPlayer().getLearnExp() > 0)) {
      // It has ended on the server while the connection was lost.
      if (this.home.getAddAttrInfo().cfg && !ownPlayer().getLearnId()) this.clear();
      return;
    }
    this.createAddAttrInfo();
    if (this.data) this.createTimer();
  }

  private createAddAttrInfo(): void {
    const learnId = ownPlayer().getLearnId();
    this.data = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', learnId);
    if (!this.data) return;
    this.home.createAddAttrInfo(this.data, this.data.train_type, this.getRemainingTime());
    this.mainDirector.getRoleDirector()?.changeAction();
    EventCenter.event(EventName.UpdateAttr, [this.data.train_type]);
    EventCenter.event(EventName.StudyStart);
  }

  private createTimer(): void {
    clock.after(this.getRate(), this.tick, this);
  }

  /** The study is over, or there is none any more. */
  clear(): void {
    clock.cancel(this);
    this.home.getAddAttrInfo().reset();
    this.mainDirector.getRoleDirector()?.changeAction();
    EventCenter.event(EventName.StudyEnd);
  }

  /** Milliseconds to the next tick. A teacher or a mood counts from then on. */
  getRate(): number {
    return studyTickMs(this.home.getSpeedRate());
  }

  /** Points moved by a tick. */
  getExpValue(): number {
    return this.data ? pointsPerTick(this.data, this.getInitTime()) : 0;
  }

  getRemainingTime(): number {
    return this.data ? studySecondsLeft(this.data, this.getInitTime(), ownPlayer().getLearnExp()) : 0;
  }

  /** Seconds of the whole study. */
  getInitTime(): number {
    if (!this.data) return 0;
    return SpecialtyController.getInstance().getModel().getStudyTime(this.data.train_type, this.data.time);
  }

  private readonly tick = (): void => {
    if (!this.data) return;
    const perTick = this.getExpValue();
    const gain = perTick * Math.min(this.countTicks(), Math.ceil(ownPlayer().getLearnExp() / perTick));
    ownPlayer().setLearnExp(ownPlayer().getLearnExp() - gain);
    this.home.getAddAttrInfo().changeTime(this.getRemainingTime());
    ownPlayer().addAttr(this.data.train_type, gain);
    this.mainDirector.getRoleDirector()?.addAttr(this.data.train_type, gain);
    if (ownPlayer().getLearnExp() > 0) this.createTimer();
    else this.endStudy();
  };

  /**
   * One, unless the page was hidden or the device slept: then the child has studied on by the server's clock, and all
   * ticks that were missed are made up for. A tick is a second of study at normal speed.
   */
  private countTicks(): number {
    const now = ownPlayer().getServerTimeMs();
    const studied = studiedSeconds(ownPlayer().getLearnTime() || now, now, this.home.getStudyPace());
    const ticks = Math.max(1, Math.floor(studied));
    ownPlayer().setLearnTime(now - Math.max(0, studied - ticks) * this.getRate());
    return ticks;
  }

  /** Asks until an answer has cleared the study. */
  private readonly endStudy = (): void => {
    const { cfg, remainingTime } = this.home.getAddAttrInfo();
    if (ownPlayer().getLearnExp() > 0 || !cfg || remainingTime > 0) return;
    HomeController.getInstance().reqEndLearn(cfg.train_type);
    clock.after(END_RETRY_MS, this.endStudy, this);
  };

  private get home() {
    return HomeController.getInstance().getModel();
  }
}
