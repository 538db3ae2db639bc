import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import type { AttrType } from '#protocol/enums/AttrType';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { Collection } from '#protocol/routes';
import type { NpcData, NpcEventRecord, NpcRankEntry } from '#protocol/routes/npcHandler';
import { ownPlayer } from '#session/ownPlayer';
import { LostItems } from './LostItems';
import { canHappen, firstOf, isOutgrown, keepsakeRate } from './npcRules';

const TOP = 3;

/** What the server knows of him and his partners, and what comes next with each of them. */
export class NpcModel extends BaseModel {
  readonly lostItems = new LostItems();
  private partners: NpcData[] = [];
  private completed: NpcEventRecord[] = [];
  /** Event by partner. */
  private readonly currentEvents = new Map<number, number>();
  private rank: NpcRankEntry[] = [];
  private movieTips = '';

  // ---- partners ----

  setNpcData(partners: Collection<NpcData>): void {
    this.partners = Object.values(partners).sort((one, other) => one.npc_id - other.npc_id);
  }

  updateNpcData(partner: NpcData): void {
    this.partners = this.partners.map((one) => (one.npc_id === partner.npc_id ? partner : one));
  }

  getNpcDataById(id: number): NpcData | undefined {
    return this.partners.find(({ npc_id }) => npc_id === id);
  }

  getFavour(id: number): number {
    return this.getNpcDataById(id)?.num ?? 0;
  }

  /** The three who like him best. */
  getPartners(): NpcData[] {
    return this.partners.toSorted((one, other) => other.num - one.num).slice(0, TOP);
  }

  /** Those who are in town. */
  getNpcPosition(): NpcData[] {
    return this.partners.filter(({ pos }) => pos);
  }

  getAllNpc(): readonly Tables['partner_npc_type'][] {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PARTNER_TYPE) ?? [];
  }

  getNpcById(id: number): Tables['partner_npc_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PARTNER_TYPE, id);
  }

  // ---- events ----

  setNpcEvent(events: Collection<NpcEventRecord>): void {
    this.completed = Object.values(events);
    this.currentEvents.clear();
  }

  completeEvent(event: NpcEventRecord): void {
    this.completed.push(event);
    this.refreshCurEvent();
  }

  /** Finds out for each partner what comes next. What waits already goes on waiting as long as it can happen. */
  refreshCurEvent(): void {
    const stage = ownPlayer().getStage();
    for (const partner of this.partners) {
      const open = this.events.filter((event) => canHappen(event, partner, stage) && !this.isOver(event));
      const waiting = this.currentEvents.get(partner.npc_id);
      if (open.some(({ id }) => id === waiting)) continue;
      this.currentEvents.set(partner.npc_id, firstOf(open)?.id ?? 0);
    }
    EventCenter.event(EventName.NPC_REFRESH_EVENT);
  }

  /** The event that waits with a partner, 0 for none. */
  getHaveEventByNpcId(id: number): number {
    return this.currentEvents.get(id) ?? 0;
  }

  /** Whether an event has been lived through, whatever came of it. */
  isOver({ id }: Tables['partner_event']): boolean {
    return this.completed.some((event) => event.id === id);
  }

  /** Whether an event can't happen any more in this life. */
  isPast(event: Tables['partner_event']): boolean {
    return this.isOver(event) || isOutgrown(event, ownPlayer().getStage());
  }

  getEventById(id: number): Tables['partner_event'] | undefined {
    return this.events.find((event) => event.id === id);
  }

  getEventsByTypeAndParterId(partner: number, type: NpcEventType): Tables['partner_event'][] {
    return this.events.filter((event) => event.partner_id === partner && event.type === type);
  }

  /** Whether the photo of an event has been taken: only the right answer leads to it. */
  getCompleteIllEventByParterIdAndId(partner: number, id: number): boolean {
    return this.completed.some(
      (event) => event.npc_id === partner && event.id === id && event.line_id === NpcEventLine.LINE_1,
    );
  }

  private get events(): readonly Tables['partner_event'][] {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PARTNER_EVENT) ?? [];
  }

  // ---- keepsakes ----

  /** What partners have given him for good. */
  getFeeters(): Tables['partner_fetter'][] {
    return this.completed
      .filter(({ type }) => type === NpcEventType.Fetter)
      .sort((one, other) => one.npc_id - other.npc_id)
      .flatMap(({ npc_id }) => this.getFetterById(npc_id) ?? []);
  }

  getFetterById(id: number): Tables['partner_fetter'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PARTNER_FETTER, id);
  }

  /** Percent by which they speed up studying for an attribute. */
  getFetterRate(type: AttrType): number {
    return keepsakeRate(this.getFeeters(), type);
  }

  // ---- films, dinners, flowers ----

  /** What a film or a dinner has changed, to be told when it is over. */
  setMovieTips(text: string): void {
    this.movieTips = text;
  }

  getMovieTips(): string {
    return this.movieTips;
  }

  setRankData(entries: Collection<NpcRankEntry>): void {
    this.rank = Object.values(entries).sort((one, other) => other.point - one.point || one.time - other.time);
    EventCenter.event(EventName.NPC_REFRESH_RANK);
  }

  updateRank(entry: NpcRankEntry): void {
    this.setRankData(this.rank.map((one) => (one.id === entry.id ? entry : one)));
  }

  getRankData(): readonly NpcRankEntry[] {
    return this.rank;
  }
}
