import { attrLevel } from '#game/module/home/homeRules';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { CardKind } from '#protocol/enums/CardKind';
import { RankType } from '#protocol/enums/RankType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { RankEntry } from '#protocol/routes/matchHandler';
import { isFamily } from '../families/isFamily';
import { outfitsOfFamily, photosOfFamily } from '../families/treasures';
import type { Context } from '../handler';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { cardState } from './cards';
import { eventState } from './events';
import { eachLogin } from './moments';
import { playerState } from './playerState';
import { wardrobeState } from './wardrobe';

const rankings = [RankType.World, RankType.Collect, RankType.Clothes] as const;
type Ranking = (typeof rankings)[number];

export const isRanked = (type: RankType): type is Ranking => rankings.some((ranking) => ranking === type);

type Worth = Pick<RankEntry, 'point' | 'card' | 'out_card'>;

/** What others see of a player in each ranking: what he had when he was last here, and since when. */
const worthState = playerState('ranking', (): Partial<Record<Ranking, Worth & { time: number }>> => ({}));

eachLogin(updateWorth);

function updateWorth(context: Context): void {
  const { player, seconds } = context;
  const known = worthState.of(player);
  for (const type of rankings) {
    const worth = worthOf(context, player, type);
    const before = known[type];
    const isSame = before?.point === worth.point && before.card === worth.card && before.out_card === worth.out_card;
    if (!isSame) known[type] = { ...worth, time: seconds };
  }
}

/** Everybody who has a name, in no order. The player himself is there as he is now. */
export function rankingOf(context: Context, type: Ranking): RankEntry[] {
  const { player, players } = context;
  updateWorth(context);
  return [...players.all()].flatMap((other) => {
    const { id, record } = other;
    if (id !== player.id && !hasName(record)) return [];
    const worth = isFamily(id)
      ? { ...worthOf(context, players.byId(id)!, type), time: record.login_time }
      : worthState.seen(other)?.[type];
    const { name, son_name } = record;
    // He knows himself from elsewhere.
    const face = id === player.id ? record.face : faceOf(record);
    return worth ? { uid: id, name, son_name, face, ...worth } : [];
  });
}

export const hasName = ({ name, son_name }: Readonly<PlayerRecord>): boolean => Boolean(name || son_name);

function worthOf(context: Context, player: Player, type: Ranking): Worth {
  switch (type) {
    case RankType.World:
      return { point: levelsOf(context, player.record), card: 0, out_card: 0 };
    case RankType.Clothes:
      return { point: outfitsOf(player), card: 0, out_card: 0 };
    case RankType.Collect:
      return { point: 0, card: cardsOf(player), out_card: photosOf(context, player) };
  }
}

/** The five levels in one number. */
function levelsOf({ tables }: Context, record: PlayerRecord): number {
  const levels = ATTRIBUTES.map((type) => {
    const rows = tables.train_type.filter((row) => row.type === type);
    return attrLevel(rows, record[attributeNames[type]!]).lv;
  });
  return levels.reduce((sum, level) => sum + level, 0);
}

function cardsOf(player: Player): number {
  return cardState.of(player).filter(({ type, num }) => type === CardKind.Normal && num > 0).length;
}

function outfitsOf(player: Player): number {
  if (isFamily(player.id)) return outfitsOfFamily(player);
  return wardrobeState.of(player).filter(({ own }) => own).length;
}

function photosOf({ tables }: Context, player: Player): number {
  if (isFamily(player.id)) return photosOfFamily(player);
  const posts = new Set(eventState.of(player).flatMap(({ event_id, completed }) => (completed ? event_id : [])));
  return tables.illustration_type.filter((photo) => posts.has(photo.event_friends_id)).length;
}
