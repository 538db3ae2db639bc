import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import {
  GiftState,
  giftState,
  isPrerequisiteMet,
  studyItemPrice,
  studyItemState,
} from '#game/module/decoration/decorationRules';
import { reduced, studyPriceTalents } from '#game/module/specialty/talentRules';
import { incomePerSecond, workLevel } from '#game/module/working/workingRules';
import { BuildType } from '#protocol/enums/BuildType';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { HeadlessClient } from './HeadlessClient';
import type { Talents } from './Talents';

/** Something on sale, whether or not the player can pay for it. */
export interface Offer {
  /** The main task that it would bring forward. */
  kind: MainTaskType;
  id: number;
  name: string;
  price: number;
  currency: PurchaseType.Coin | PurchaseType.Flower;
  /** Seconds in which the pay it adds makes up for the price; for ways to earn. */
  payback?: number;
  /** The attribute that it serves. */
  attribute?: number;
  /** Buys it and says whether the server agreed. */
  buy(): boolean;
}

const LEVELS_OF_NEW_WORK = 9;

/** Everything that the screens of a stage sell. */
export class Shop {
  private readonly furniture: Tables['decorate_type'][];
  private readonly items: { row: Tables['decorate_train_type']; shelf: Tables['decorate_type'] }[];
  private readonly gifts: { row: Tables['gift_type']; shelf: Tables['decorate_type'] }[];
  private readonly work: Tables['work_type'][];
  private readonly outfits: Tables['clothes_type'][];

  constructor(
    private readonly client: HeadlessClient,
    private readonly talents: Talents,
    stage: number,
  ) {
    const decorations = tables.decorate_type.filter((row) => row.stage_id === stage);
    const shelfOf = (row: { build_id: number }) => decorations.find((shelf) => shelf.build_id === row.build_id)!;
    this.furniture = decorations.filter((row) => row.type === BuildType.Bedroom);
    this.items = tables.decorate_train_type
      .filter((row) => row.stage_id === stage)
      .map((row) => ({ row, shelf: shelfOf(row) }));
    this.gifts = tables.gift_type.filter((row) => row.stage_id === stage).map((row) => ({ row, shelf: shelfOf(row) }));
    this.work = tables.work_type.filter((row) => row.stage_id === stage);
    this.outfits = tables.clothes_type.filter(
      (row) => row.stage_id === stage && row.purchase_type === ClothesPurchaseType.ByMoney,
    );
  }

  /** Attributes that can be studied in this stage. */
  get attributes(): number[] {
    return [...new Set(this.items.map(({ row }) => row.train_type))];
  }

  /** Levels that the room still lacks, with their prices. */
  get missingFurniture(): Tables['decorate_type'][] {
    const levels = this.levels();
    return this.furniture.filter((row) => row.lv > levels(row.build_id));
  }

  /** Is there any present that he hasn't had as often as he may? */
  get hasGifts(): boolean {
    const builds = this.builds();
    return this.gifts.some(({ row }) => (builds.get(row.build_id)?.buy ?? 0) < row.purchase_max);
  }

  get giftsBought(): number {
    const builds = this.builds();
    return this.gifts.reduce((sum, { row }) => sum + (builds.get(row.build_id)?.buy ?? 0), 0);
  }

  /** Study items with uses left. */
  get usableItems(): Tables['decorate_train_type'][] {
    const builds = this.builds();
    return this.items
      .filter(({ row }) => studyItemState(row, builds.get(row.build_id), false) === StudyBuildState.AlreadyOwned)
      .map(({ row }) => row);
  }

  /** What is on sale for coins. */
  offers(): Offer[] {
    return [...this.workOffers(), ...this.furnitureOffers(), ...this.studyOffers(), ...this.outfitOffers()];
  }

  giftOffers(): Offer[] {
    const { client } = this;
    const builds = this.builds();
    return this.gifts
      .filter(({ row, shelf }) => {
        const state = giftState(row, builds.get(row.build_id)?.buy ?? 0, client.record.exp);
        return state === GiftState.ForSale && client.record.flower >= row.flower_num && this.isReady(shelf);
      })
      .map(({ row: { build_id, type, exp }, shelf }) => {
        const price = { cost: shelf.cost, cost_type: shelf.purchase_type };
        return {
          kind: MainTaskType.BUY_GIFT,
          id: build_id,
          name: shelf.name,
          price: shelf.cost,
          currency: shelf.purchase_type === PurchaseType.Flower ? PurchaseType.Flower : PurchaseType.Coin,
          attribute: type,
          buy: () => client.ask('game.roomHandler.reqBuyExp', { build_id, type, exp, ...price }) !== undefined,
        };
      });
  }

  private workOffers(): Offer[] {
    const { client, work } = this;
    const incomeAt = (work_id: number, lv: number, add: number) => {
      const row = workLevel(work, work_id, lv);
      return row ? incomePerSecond(row, add) : 0;
    };
    return client.slots.flatMap(({ work_id, lv, add }) => {
      const next = workLevel(work, work_id, lv + 1);
      if (!next) return [];
      // New work is judged by its first levels together, since these follow at once.
      const reached = lv === 0 ? LEVELS_OF_NEW_WORK : lv + 1;
      const levels = work.filter((row) => row.work_id === work_id && row.lv > lv && row.lv <= reached);
      const price = levels.reduce((sum, row) => sum + row.upgrade_cost, 0);
      return {
        kind: MainTaskType.WORK_LV,
        id: work_id,
        name: `work ${work_id} level ${next.lv}`,
        price: next.upgrade_cost,
        currency: PurchaseType.Coin,
        payback: price / (incomeAt(work_id, reached, add) - incomeAt(work_id, lv, add)),
        buy: () => client.ask('game.workHandler.reqAddWorkLv', { work_id }) !== undefined,
      } satisfies Offer;
    });
  }

  private furnitureOffers(): Offer[] {
    const { client } = this;
    const levels = this.levels();
    return this.furniture
      .filter((row) => row.lv === levels(row.build_id) + 1 && this.isReady(row))
      .map(({ build_id, lv, name, cost }) => ({
        kind: MainTaskType.BUY_ROOM,
        id: build_id,
        name,
        price: cost,
        currency: PurchaseType.Coin,
        buy: () => {
          const purchase = { build_id, lv: lv - 1, cost, cost_type: PurchaseType.Coin };
          return client.ask('game.roomHandler.reqAddBuildLv', purchase) !== undefined;
        },
      }));
  }

  private studyOffers(): Offer[] {
    const { client } = this;
    const builds = this.builds();
    return this.items
      .filter(({ row, shelf }) => {
        const isInUse = client.record.learn_id === row.build_id && client.record.learn_exp > 0;
        const state = studyItemState(row, builds.get(row.build_id), isInUse);
        return state === StudyBuildState.CanBuy && this.isReady(shelf);
      })
      .map(({ row, shelf }) => {
        const { build_id } = row;
        const base = Math.ceil(studyItemPrice(shelf.cost, row, builds.get(build_id)?.buy ?? 0));
        const price = reduced(base, this.talents.effect(studyPriceTalents[row.train_type]));
        const purchase = { build_id, cost: price, cost_type: PurchaseType.Coin };
        return {
          kind: MainTaskType.BUY_STUDY,
          id: build_id,
          name: shelf.name,
          price,
          currency: PurchaseType.Coin,
          attribute: row.train_type,
          buy: () => client.ask('game.roomHandler.reqBuyLearn', purchase) !== undefined,
        };
      });
  }

  private outfitOffers(): Offer[] {
    const { client } = this;
    return this.outfits
      .filter(({ id }) => !client.owns(id))
      .map(({ id, name, condition }) => ({
        kind: MainTaskType.CHANGE_CLOTHES,
        id,
        name,
        price: condition,
        currency: PurchaseType.Coin,
        buy: () =>
          client.ask('game.clothesHandler.reqGetClothes', { clothes_id: id }) !== undefined &&
          client.ask('game.clothesHandler.reqChangeClothes', { clothes_id: id }) !== undefined,
      }));
  }

  private builds(): Map<number, BuildRecord> {
    return new Map(this.client.room.map((build) => [build.build_id, build]));
  }

  private levels(): (build: number) => number {
    const builds = this.builds();
    return (build) => builds.get(build)?.lv ?? 0;
  }

  private isReady({ decorate_id }: Tables['decorate_type']): boolean {
    return isPrerequisiteMet(tables.decorate_type.get(decorate_id), this.levels());
  }
}
