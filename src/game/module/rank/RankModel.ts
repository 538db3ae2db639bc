import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { CardController } from '#game/module/card/CardController';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { CardKind } from '#protocol/enums/CardKind';
import { RankType } from '#protocol/enums/RankType';
import type { Collection } from '#protocol/routes';
import type { RankEntry } from '#protocol/routes/matchHandler';
import { ownPlayer } from '#session/ownPlayer';

/** A child and its place, which counts from 1. */
export interface RankedEntry extends RankEntry {
  rank: number;
  isSelf: boolean;
}

interface Ranking {
  list: readonly RankedEntry[];
  self: RankedEntry;
}

const SHOWN = 100;
/** Places at which somebody may stand whom the list doesn't hold, by his stage; the last for all older ones. */
const FAR_PLACES = [
  [6000, 10000],
  [3000, 6000],
  [1000, 3000],
  [101, 1000],
] as const;
/** What the host keeps them under. */
const GIFTS = '1';

const worthOf = (type: RankType, { point, card, out_card }: RankEntry): number =>
  type === RankType.Collect ? card + out_card : point;

/** How the children of all players compare, and the gifts of friends from the host. */
export class RankModel extends BaseModel {
  private readonly rankings = new Map<RankType, Ranking>();
  private friendGiftNum = 0;

  override reset(): void {
    this.rankings.clear();
  }

  private get user() {
    return ownPlayer();
  }

  setRankDataByType(type: RankType, entries: Collection<RankEntry> = []): void {
    const own = this.user.getCharacterId();
    const list = Object.entries(entries)
      .flatMap(([key, entry]) => (key !== 'last' && entry?.uid ? entry : []))
      .sort((one, other) => worthOf(type, other) - worthOf(type, one) || one.time - other.time)
      .map((entry, index): RankedEntry => ({ ...entry, rank: index + 1, isSelf: entry.uid === own }));
    const self = list.find(({ isSelf }) => isSelf) ?? this.getSelfRankByType(type) ?? this.unlisted(type);
    this.rankings.set(type, { list: list.slice(0, SHOWN), self });
  }

  /** The best hundred; nothing until the server has told. */
  getRankDataByType(type: RankType): readonly RankedEntry[] | undefined {
    return this.rankings.get(type)?.list;
  }

  /** The player's own place, also far behind the last one shown. */
  getSelfRankByType(type: RankType): RankedEntry | undefined {
    return this.rankings.get(type)?.self;
  }

  private unlisted(type: RankType): RankedEntry {
    const { user } = this;
    const [best, last] = FAR_PLACES[Math.min(user.getStage(), FAR_PLACES.length) - 1] ?? FAR_PLACES[0];
    return {
      uid: user.getCharacterId(),
      name: user.getName(),
      son_name: user.getSonName(),
      face: user.getFace(),
      ...ownValues(type),
      time: 0,
      rank: RandomUtil.getRandomNum(best, last),
      isSelf: true,
    };
  }

  // ---- gifts of friends ----

  /** Gifts of host friends that wait to be collected. */
  getFriendGiftNum(): number {
    return this.friendGiftNum;
  }
  setFriendGiftNum(count: number): void {
    this.friendGiftNum = count;
  }

  /** Reads the gifts of host friends, where the host keeps them. */
  async updateUserInteractiveStorage(): Promise<void> {
    const host = PlatformManager.getInstance().getSdk();
    if (!host.haveFriendGifts) return;
    try {
      const stored = await host.getUserInteractiveStorage([GIFTS]);
      const data =
        stored && ((await GameUtil.decrypt(stored)) as { kv_list?: { key: string; value?: string }[] } | null);
      const value = data?.kv_list?.find(({ key }) => key === GIFTS)?.value;
      if (value === undefined) return;
      this.friendGiftNum = Number.parseInt(value, 10) || 0;
      EventCenter.event(EventName.UpdateFriendGift);
    } catch (error) {
      console.warn('The gifts of friends can’t be read.', error);
      this.friendGiftNum = 0;
    }
  }
}

function ownValues(type: RankType): Pick<RankEntry, 'point' | 'card' | 'out_card'> {
  const values = { point: 0, card: 0, out_card: 0 };
  if (type === RankType.World) values.point = HomeController.getInstance().getModel().getTotalAttr();
  if (type === RankType.Clothes) values.point = ClothesController.getInstance().getModel().getOwnClothesNum();
  if (type === RankType.Collect) {
    values.card = CardController.getInstance().getModel().getCardInfosByType(CardKind.Normal).length;
    values.out_card = EmergencyController.getInstance().getModel().getIllCompleteNum();
  }
  return values;
}
