import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Collection } from '#protocol/routes';
import type { EventChip } from '#protocol/routes/eventHandler';

export class WeekendModel extends BaseModel {
  private chips = new Map<number, EventChip[]>();

  initWeekendPuzzleData(chips: Record<string, Collection<EventChip>>): void {
    this.chips = new Map(Object.entries(chips).map(([event, pieces]) => [Number(event), Object.values(pieces)]));
    EventCenter.event(EventName.WEEKEND_INVITE_UPDATE);
    EventCenter.event(EventName.WEEKEND_PUZZLE_UPDATE);
    EventCenter.event(EventName.WEEKEND_FIRST_RED);
  }

  addChip(chip: EventChip): void {
    this.chips.set(chip.event_id, [...this.getChips(chip.event_id), chip]);
    EventCenter.event(EventName.WEEKEND_PUZZLE_UPDATE);
  }

  getChips(event: number): EventChip[] {
    return this.chips.get(event) ?? [];
  }
}
