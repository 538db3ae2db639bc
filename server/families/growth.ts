import { firstDay, stages } from '#content/economy/stages';
import { usualCards } from '#content/items/cards/usualCards';
import { type Family, families } from '#content/items/families';
import { tables } from '#content/tables';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { CardKind } from '#protocol/enums/CardKind';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { CardInfo } from '#protocol/routes/cardHandler';
import type { AllPlayers } from '../player/AllPlayers';
import { isFamily } from './isFamily';

/** Level of his best attributes when a stage begins, and in the end. Whoever plays a little every day has the same. */
const LEVELS = [1, 11, 16, 24, 33, 43, 52, 62, 76];
const LAST_DAY = stages.at(-1)!.lastDay - 1;
/** Further families share the ages of these: no friend's child turns younger because another one moves in. */
const AGES = 24;
const HOUR = 3600;

/**
 * The families' children grow up with the eldest child of the players: most are about as old, some much younger. Nothing
 * of it is written down, since it can be worked out again.
 */
export function letFamiliesGrow(players: AllPlayers, now: number): void {
  const ages = Array.from(players.all(), ({ id, record }) => (isFamily(id) ? 0 : record.exp));
  const eldest = Math.max(0, ...ages);
  families.forEach((family, place) => {
    const player = players.byId(family.home) ?? players.settle(family.home);
    const record = recordOf(family, place, ageOf(place, eldest), Math.floor(now / 1000));
    Object.assign(player.record, record);
    player.sections.cards = cardsOf(place, record.exp);
    player.commit();
  });
}

/**
 * In days. Some are a little older than the eldest player's child, some a little younger. A third are spread over the
 * years before, so that a second player finds children of his age, too. These begin as the oldest: whom a newborn gets to
 * know first, since they are nearest in age, grows up with him.
 */
function ageOf(place: number, eldest: number): number {
  const order = (place * 7 + AGES - 1) % AGES;
  const young = AGES / 3;
  const share = order < young ? (order / young) * 0.75 : 0.75 + ((order - young) / (AGES - young)) * 0.37;
  return Math.min(LAST_DAY, Math.round(eldest * share) + 15 + (AGES - 1 - order) * 6);
}

function recordOf({ name, head, signature, sex }: Family, place: number, exp: number, seconds: number) {
  const { id: stage, lastDay } = stages.find((one) => exp < one.lastDay)!;
  const progress = (exp - firstDay(stage)) / (lastDay - firstDay(stage));
  const outfits = tables.clothes_type.filter(({ stage_id }) => stage_id === stage);
  const rhythm = (3 + (place % 7)) * HOUR;
  const login_time = seconds - ((seconds + place * 2711) % rhythm);
  return {
    name,
    signature,
    sex,
    face: `swfhead/profile${String(head).padStart(2, '0')}.jpg`,
    stage,
    exp,
    ...attributesOf(place, stage, progress),
    clothes_id: outfits[place % outfits.length]?.id ?? 0,
    garbage_num: (place + Math.floor(seconds / rhythm)) % 5,
    close: tables.cat[stage - 1]?.initial_close ?? 0,
    flower: 20 + ((place * 37) % 90),
    login_time,
    logout_time: login_time + 900,
  } satisfies Partial<PlayerRecord>;
}

/** Each is best at something else, and some take it easy. Morality and labour begin in the second stage. */
function attributesOf(place: number, stage: number, progress: number): Partial<PlayerRecord> {
  const from = LEVELS[stage - 1]!;
  const diligence = 1 - 0.02 * (place % 9);
  const best = (from + (LEVELS[stage]! - from) * progress) * diligence;
  const points = ATTRIBUTES.map((type, index) => {
    const level = Math.max(1, Math.floor(best * ((index + place) % 5 < 2 ? 1 : 0.85)));
    const isTooYoung = stage === 1 && (index === 0 || index === 4);
    return [
      attributeNames[type],
      isTooYoung ? 0 : (tables.train_type.find((row) => row.type === type && row.lv === level)?.exp ?? 0),
    ];
  });
  return Object.fromEntries(points);
}

/** What a child of that age can do; each has missed something else. */
function cardsOf(place: number, age: number): CardInfo[] {
  return usualCards(age)
    .filter(({ isOwned }, index) => isOwned || (index + place) % 4 > 0)
    .map(({ id, attribute }) => ({ card_id: id, num: 1, type: CardKind.Normal, train: attribute }));
}
