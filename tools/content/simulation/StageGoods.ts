import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { isPrerequisiteMet, studyItemPrice } from '#game/module/decoration/decorationRules';
import { bonusPercent, payout } from '#game/module/working/workingRules';
import { BuildType } from '#protocol/enums/BuildType';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';

export interface StudyItem {
  row: Tables['decorate_train_type'];
  /** Its price and what it needs. */
  shelf: Tables['decorate_type'];
  copies: number;
  /** Uses of the copy at hand. */
  used: number;
  /** Studies finished with it. */
  finished: number;
}

interface WorkSlot {
  level: number;
  levels: readonly Tables['work_type'][];
  bonuses: readonly Tables['work_addition'][];
}

interface Piece {
  build: number;
  level: number;
  levels: readonly Tables['decorate_type'][];
}

/** Something that could be bought now. */
export interface Offer {
  name: string;
  price: number;
  /** The price as the player feels it: what is needed most looks cheap. */
  appeal: number;
  buy: () => void;
}

/** What a player owns in one stage, what it brings, and what could be bought next. */
export class StageGoods {
  readonly slots: WorkSlot[];
  readonly room: Piece[];
  readonly items: StudyItem[];
  readonly gifts: { row: Tables['gift_type']; shelf: Tables['decorate_type']; copies: number }[];
  private readonly outfits: Tables['clothes_type'][];

  constructor(readonly stage: number) {
    const works = tables.work_image.filter((work) => work.stage_id === stage);
    this.slots = works.map(({ id }) => ({
      level: 0,
      levels: tables.work_type.filter((row) => row.work_id === id),
      bonuses: tables.work_addition.filter((row) => row.work_id === id),
    }));
    const decorations = tables.decorate_type.filter((row) => row.stage_id === stage);
    const furniture = decorations.filter((row) => row.type === BuildType.Bedroom);
    this.room = [...new Set(furniture.map((row) => row.build_id))].map((build) => {
      const levels = furniture.filter((row) => row.build_id === build);
      return { build, levels, level: levels[0]!.cost === 0 ? 1 : 0 };
    });
    const shelfOf = (build: number) => decorations.find((row) => row.build_id === build)!;
    this.items = tables.decorate_train_type
      .filter((row) => row.stage_id === stage)
      .map((row) => ({ row, shelf: shelfOf(row.build_id), copies: 0, used: 0, finished: 0 }));
    this.gifts = tables.gift_type
      .filter((row) => row.stage_id === stage)
      .map((row) => ({ row, shelf: shelfOf(row.build_id), copies: 0 }));
    this.outfits = tables.clothes_type.filter(
      (row) => row.stage_id === stage && row.purchase_type === ClothesPurchaseType.ByMoney,
    );
  }

  get isRoomComplete(): boolean {
    return this.room.every((piece) => piece.level === piece.levels.length);
  }

  /** Coins a second. */
  get income(): number {
    return this.slots.reduce((sum, slot) => sum + this.payOf(slot, slot.level), 0);
  }

  isUsable({ row, copies, used }: StudyItem): boolean {
    return copies > 0 && used < row.durable;
  }

  /** What could be bought, whether or not there is money for it. `worthwhile` is the longest time to earn a price back. */
  offers(worthwhile: number, attributesByNeed: readonly number[]): Offer[] {
    return [
      ...this.workOffers(worthwhile),
      ...this.roomOffers(),
      ...this.studyOffers(attributesByNeed),
      ...this.outfitOffers(),
    ];
  }

  private workOffers(worthwhile: number): Offer[] {
    return this.slots.flatMap((slot, index) => {
      const next = slot.levels[slot.level];
      const isLocked = index > 0 && this.slots[index - 1]!.level === 0;
      if (!next || isLocked) return [];
      // A new slot is judged by its first levels together, since these follow at once.
      const ahead = slot.level === 0 ? 9 : slot.level + 1;
      const price = slot.levels.slice(slot.level, ahead).reduce((sum, row) => sum + row.upgrade_cost, 0);
      const gain = this.payOf(slot, ahead) - this.payOf(slot, slot.level);
      if (price / gain > worthwhile && !this.isRoomComplete) return [];
      const name = `work ${next.work_id} level ${next.lv}`;
      return [{ name, price: next.upgrade_cost, appeal: next.upgrade_cost * 0.6, buy: () => slot.level++ }];
    });
  }

  private roomOffers(): Offer[] {
    return this.room.flatMap((piece) => {
      const next = piece.levels[piece.level];
      return next ? [{ name: next.name, price: next.cost, appeal: next.cost, buy: () => piece.level++ }] : [];
    });
  }

  /** The cheapest item of each attribute; it is urgent when there is nothing else to study with. */
  private studyOffers(attributes: readonly number[]): Offer[] {
    return attributes.flatMap((attribute) => {
      const own = this.items.filter((item) => item.row.train_type === attribute);
      const offers = own
        .filter((item) => this.isForSale(item))
        .map((item) => ({ item, price: this.priceOf(item) }))
        .sort((a, b) => a.price - b.price);
      const [cheapest] = offers;
      if (!cheapest) return [];
      const { item, price } = cheapest;
      const appeal = price * (own.some((other) => this.isUsable(other)) ? 0.8 : 0.25);
      return [
        { name: item.row.name, price, appeal, buy: () => Object.assign(item, { copies: item.copies + 1, used: 0 }) },
      ];
    });
  }

  /** Outfits are bought for pleasure, when the room is done. */
  private outfitOffers(): Offer[] {
    const [next] = this.outfits;
    if (!next || !this.isRoomComplete) return [];
    return [{ name: next.name, price: next.condition, appeal: next.condition, buy: () => this.outfits.shift() }];
  }

  private isForSale({ row, shelf, copies, used }: StudyItem): boolean {
    if (copies >= row.purchase_limit || (copies > 0 && used < row.durable)) return false;
    const needed = tables.decorate_type.get(shelf.decorate_id);
    return isPrerequisiteMet(needed, (build) => this.room.find((piece) => piece.build === build)!.level);
  }

  private priceOf({ row, shelf, copies }: StudyItem): number {
    return Math.ceil(studyItemPrice(shelf.cost, row, copies));
  }

  private payOf({ level: reached, levels, bonuses }: WorkSlot, level: number): number {
    const row = levels[level - 1];
    if (!row) return 0;
    const usesOf = (build: number) => this.items.find((item) => item.row.build_id === build)!.finished;
    return payout(row, bonusPercent(bonuses, reached, usesOf)) / (row.need_time / 1000);
  }
}
