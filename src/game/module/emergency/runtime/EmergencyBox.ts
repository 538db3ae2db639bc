import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { GuideItem } from '#app/guide/GuideItem';
import { Box, clock, ease } from '#engine';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyGuideItem } from './EmergencyGuideItem';
import { EmergencyRow } from './EmergencyRow';

const DISTANCE_Y = -130;
const MOVE_MS = 400;

/** The news at the right edge of the home screen, the newest at the bottom. */
export class EmergencyBox extends Box {
  constructor() {
    super();
    listenWhileThere(this, (item: GuideItem) => this.onNewGuideEvent(item), EventName.NewGuideEvent);
    listenWhileThere(this, (kind: ProcessingEventType) => this.removeEmergency(kind), EventName.RemoveEventProcessing);
  }

  private onNewGuideEvent(item: GuideItem): void {
    const row = new EmergencyGuideItem();
    row.label = 'emergencyGuide';
    row.init(item);
    this.addChildAt(row, 0);
    this.ResizePosY();
    AudioManager.getInstance().playSound(SoundName.ATTENTION);
  }

  private removeEmergency(kind: ProcessingEventType): void {
    for (const row of [...this.children]) {
      const isMeant = kind === ProcessingEventType.Guide && row instanceof EmergencyGuideItem;
      if (isMeant) row.effectHide(() => this.ResizePosY());
    }
  }

  /** Moves every row to its place above the ones that came later. */
  private ResizePosY(): void {
    if (this.destroyed) return;
    for (const [index, row] of this.children.entries()) {
      if (row instanceof EmergencyRow && row.y !== index * DISTANCE_Y) {
        void clock.tween(row, { y: index * DISTANCE_Y }, { ms: MOVE_MS, ease: ease.circInOut });
      }
    }
  }
}
