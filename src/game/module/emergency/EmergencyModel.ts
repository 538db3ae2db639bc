import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import type { EmergencyType } from '#protocol/enums/EmergencyType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { Collection } from '#protocol/routes';
import type { EmergencyInfo, EventChip } from '#protocol/routes/eventHandler';
import { UserController } from '#session/UserController';

export class EmergencyModel extends BaseModel {
  private readonly events = new Map<number, EmergencyInfo>();
  private holidays: Record<string, Record<string, EventChip>> = {};
  private curEmergencyId = 0;

  setEmergencyInfos(events: Collection<EmergencyInfo>): void {
    this.events.clear();
    for (const event of Object.values(events)) this.updateEmergency(event);
  }

  updateEmergency(event: EmergencyInfo): void {
    this.events.set(event.event_id, event);
  }

  /** The event that the player is in the middle of, 0 for none. */
  setCurEmergencyId(id: number): void {
    this.curEmergencyId = id;
  }
  getCurEmergencyId(): number {
    return this.curEmergencyId;
  }

  setHolidayInfos(holidays: Record<string, Record<string, EventChip>>): void {
    this.holidays = holidays;
  }

  getHolidayInfos(): Record<string, Record<string, EventChip>> {
    return this.holidays;
  }

  getEmergencyCompleteInfosById(id: number): EmergencyInfo | undefined {
    const event = this.events.get(id);
    return event?.completed ? event : undefined;
  }

  /** Photos that outings of the present stage can bring. */
  getOutStoryByCurStage(): readonly Tables['illustration_type'][] {
    const stage = UserController.getInstance().getUserInfo().getStage();
    const rows = ConfigManager.getInstance().getDataByType(
      ConfigTable.ILLUSTRATION_TYPE,
      'illustration_type',
      stage,
      false,
    );
    return rows ?? [];
  }

  /** Ends the open events of a kind: the child has outgrown them. */
  removeEmergencyProcessingInfosByType(type: EmergencyType): void {
    for (const event of [...this.events.values()]) {
      if (event.type !== type || event.completed) continue;
      this.events.delete(event.event_id);
      EventCenter.event(EventName.RemoveEventProcessing, [ProcessingEventType.Emergency, event.event_id]);
    }
  }

  getFriendCircleRed(): boolean {
    return false;
  }
}
