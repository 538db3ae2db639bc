import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ownPlayer } from '#session/ownPlayer';
import { TimePill } from '#ui/kit';
import { HomeController } from '../HomeController';
import { Countdown } from './Countdown';

/** How long studies still go slowly. */
export class HomeSpeedDown extends TimePill {
  private readonly countdown = new Countdown(
    this,
    (left) => {
      this.value = TimeFormatter.getInstance().getFormatBySecond(left, 1);
    },
    () => {
      this.visible = false;
      EventCenter.event(EventName.StudySpeedTimeOut);
    },
  );

  constructor() {
    super({ tone: 'grey' });
    this.showTime();
    listenWhileThere(this, () => this.showTime(), EventName.StudySpeedDown);
  }

  private showTime(): void {
    this.countdown.stop();
    this.visible = HomeController.getInstance().getModel().getIsInSpeedDownTime();
    if (this.visible) this.countdown.start(ownPlayer().getLearnDebuff());
  }
}
