import { type Box, clock, ease, stage } from '#engine';
import { FlyFlowerUI } from '#ui/skin/common/FlyFlowerUI';

const FLIGHT_MS = 500;

/** A flower that bounces in the middle of the screen and then flies to a counter. */
export class FlyFlowerEffect extends FlyFlowerUI.Base {
  createEffect(target: Box, onArrival: () => void): void {
    const { x, y } = target.localToStage(target.pivot.x, target.pivot.y);
    this.position.set(stage.width / 2, stage.height / 2);
    stage.root.addChild(this);
    this.ani1.onEnd(() => this.fly(x, y, onArrival));
    this.ani1.play();
  }

  private fly(x: number, y: number, onArrival: () => void): void {
    const onEnd = () => {
      onArrival();
      this.destroy();
    };
    void clock.tween<FlyFlowerEffect>(this, { x, y }, { ms: FLIGHT_MS, ease: ease.cubicInOut, onEnd });
  }
}
