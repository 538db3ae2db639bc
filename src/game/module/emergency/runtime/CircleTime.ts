import { TimeFormatter } from '#app/common/TimeFormatter';
import { blueprint, Label, type LabelOptions } from '#engine';
import { ownPlayer } from '#session/ownPlayer';

const AGO = 4;

/** How long ago something was posted, as of the moment when it is drawn. */
export class CircleTime extends Label {
  init(second: number): void {
    this.text = TimeFormatter.getInstance().getFormatBySecond(ownPlayer().getServerTime() - second, AGO);
  }
}

export const circleTime = (options: LabelOptions) => blueprint(() => new CircleTime(options));
