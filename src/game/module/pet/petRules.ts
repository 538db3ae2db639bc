import type { Tables } from '#content/table';
import { drawByWeight } from '#protocol/drawByWeight';
import type { PetItem } from '#protocol/routes/actHandler';

type Cat = Tables['cat'];
type Play = Tables['cat_inter'];

const FIRST_STAGE = 3;
const LAST_STAGE = 7;

/** How something to do with the cat can be had. */
export enum PlayWay {
  Coins = 1,
  Advert = 2,
  /** Only as a reward elsewhere. */
  Reward = 3,
  Flowers = 4,
}

export const livesWithCat = (stage: number): boolean => stage >= FIRST_STAGE && stage <= LAST_STAGE;

export const isCatHome = (cat: Cat, closeness: number): boolean => closeness >= cat.away_close;

export const hasCatGift = (cat: Cat, mood: number): boolean => mood >= cat.repay_mood;

interface OtherWay {
  percent: number;
  way: PlayWay;
  flowers: number;
}

function otherWayOf({ way2 }: Play): OtherWay | undefined {
  if (!way2) return undefined;
  const [percent = 0, way = 0, flowers = 0] = way2.split(':').map(Number);
  return { percent, way, flowers };
}

/** The price in flowers, or nothing when it isn't sold for flowers at all. */
export function flowerPriceOf(play: Play): number | undefined {
  const other = otherWayOf(play);
  if (play.way !== PlayWay.Flowers && other?.way !== PlayWay.Flowers) return undefined;
  return other?.flowers ?? 0;
}

/** What it costs by the way it is offered this time; `luck` lies between 0 and 1. */
export function offerOf(play: Play, luck: number): PlayWay {
  const other = otherWayOf(play);
  return other && luck * 100 <= other.percent ? other.way : play.way;
}

/** Nobody feeds a cat all day long. */
export const isUsedUp = (play: Play, item: PetItem | undefined): boolean => (item?.act_use ?? 0) >= play.max_inter_num;

/**
 * What the cat may wish for today. Things that can't be bought are wished for only by the cat of somebody who has one.
 */
export function wishesOf(plays: readonly Play[], stage: number, itemOf: (id: number) => PetItem | undefined): Play[] {
  return plays.filter((play) => {
    const item = itemOf(play.id);
    const isToBeHad = play.way !== PlayWay.Reward || (item?.act_num ?? 0) > 0;
    return play.stage_id === stage && isToBeHad && !isUsedUp(play, item);
  });
}

/** What it thinks when it is so close. */
export function thoughtsAt(rows: readonly Tables['cat_emoji'][], closeness: number, most: number) {
  return rows.find((row) => closeness <= (most * row.close_per) / 100);
}

/** What the cat brings; `luck` runs from 0 up to 1, and each gift is as likely as its share of the stage's chances. */
export function drawGift(rows: readonly Tables['cat_repay'][], stage: number, luck: number) {
  const gifts = rows.filter((row) => row.stage_id === stage);
  return drawByWeight(gifts, (gift) => gift.reward_chance, luck);
}
