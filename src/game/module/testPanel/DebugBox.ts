import { GmConfig } from '#app/common/GmConfig';
import type { Cancel } from '#engine';
import { DebugBoxUI } from '#ui/skin/testPanel/DebugBoxUI';

/** Ends a battle or an exam with the result that the tester wants to see. Only testers see it. */
export class DebugBox extends DebugBoxUI.Base {
  constructor() {
    super();
    this.visible = GmConfig.gmopen;
  }

  /** The screen that holds the box brings about the result. */
  onResult(end: (isSuccess: boolean) => void): Cancel {
    const undo = [this.btnSuccess.onTap(() => end(true)), this.btnFailed.onTap(() => end(false))];
    return () => {
      for (const fn of undo) fn();
    };
  }
}
