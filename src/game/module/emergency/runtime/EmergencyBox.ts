import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { GuideItem } from '#app/guide/GuideItem';
import { Box, clock, ease } from '#engine';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyGuideItem } from './EmergencyGuideItem';
import { EmergencyRow } from './EmergencyRow';
import { EmergencySchoolItem } from './EmergencySchoolItem';

const DISTANCE_Y = -130;
const MOVE_MS = 400;

/** The news at the right edge of the home screen, the newest at the bottom. */
export class EmergencyBox extends Box {
  constructor() {
    super();
    listenWhileThere(this, (item: GuideItem) => this.onNewGuideEvent(item), EventName.NewGuideEvent);
    const add = (kind: ProcessingEventType, id: number) => this.addEmergency(kind, id);
    const remove = (kind: ProcessingEventType, id?: number) => this.removeEmergency(kind, id);
    listenWhileThere(this, add, EventName.NewEvent);
    listenWhileThere(this, remove, EventName.RemoveEventProcessing);
  }

  private onNewGuideEvent(item: GuideItem): void {
    const row = new EmergencyGuideItem();
    row.label = 'emergencyGuide';
    row.init(item);
    this.addRow(row);
  }

  private addEmergency(kind: ProcessingEventType, id: number): void {
    if (kind !== ProcessingEventType.School) return;
    const school = ExaminationController.getInstance().getModel().getSchoolCfgById(id);
    if (school) this.addRow(new EmergencySchoolItem(school));
  }

  private addRow(row: EmergencyRow): void {
    this.addChildAt(row, 0);
    this.ResizePosY();
    AudioManager.getInstance().playSound(SoundName.ATTENTION);
  }

  private removeEmergency(kind: ProcessingEventType, id?: number): void {
    for (const row of [...this.children])
      if (row instanceof EmergencyRow && row.isAbout(kind, id)) row.effectHide(() => this.ResizePosY());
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
