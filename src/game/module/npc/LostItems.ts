import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import type { Tables } from '#content/table';
import type { LostState } from '#protocol/routes/npcHandler';
import { ownPlayer } from '#session/ownPlayer';
import { FIRST_STAGE } from './npcRules';

export type LostItemRecord = Tables['partner_lost_item'] & LostState;

/** What the partners have lost, as the device remembers it for each player. */
export class LostItems {
  /** What has been picked up at some time, also when it has gone back to its owner. */
  private readonly picked = new Set<number>();

  /** Takes over what the server knows. What an earlier life has found is gone with it. */
  setNpcItem(items: Record<string, LostState>): void {
    this.picked.clear();
    for (const [id, { get }] of Object.entries(items)) if (get) this.picked.add(Number(id));
    const stage = ownPlayer().getStage();
    if (stage < FIRST_STAGE) return;
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PARTNER_LOST) ?? [];
    const known = rows.filter(({ id, stage_id }) => stage_id === stage || items[id]);
    this.write(Object.fromEntries(known.map((row) => [row.id, { ...row, ...(items[row.id] ?? { get: 0, give: 0 }) }])));
  }

  wasPicked(id: number): boolean {
    return this.picked.has(id);
  }

  addLostItem(row: Tables['partner_lost_item']): void {
    this.picked.add(row.id);
    this.write({ ...this.read(), [row.id]: { ...row, get: 1, give: 0 } });
  }

  removeLostItem(id: number): void {
    const { [id]: _returned, ...left } = this.read();
    this.write(left);
  }

  /** What he carries around and nobody has taken back yet. */
  getCurLostItem(): LostItemRecord[] {
    return Object.values(this.read()).filter(({ get, give }) => get && !give);
  }

  private read(): Record<string, LostItemRecord> {
    try {
      return JSON.parse(LocalStorageManager.getInstance().getData(this.key) ?? '{}');
    } catch {
      return {};
    }
  }

  private write(items: Record<string, LostItemRecord>): void {
    LocalStorageManager.getInstance().setData(this.key, JSON.stringify(items));
  }

  private get key(): string {
    return `Lost_${ownPlayer().getCharacterId()}`;
  }
}
