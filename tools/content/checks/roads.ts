import type { AllTables } from '#content/tables';
import { presentOf } from '#game/module/daily/signRules';
import { PlayWay } from '#game/module/pet/petRules';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { readRewards } from '#protocol/rewards';
import { rewardsIn } from './rewards';

const { ByDefault, ByWeekend } = ClothesPurchaseType;
/** These photos are taken as he grows up. */
const GREAT_DAYS = 100;

/** What nobody could ever get: it isn't sold, and nothing brings it. */
export function deadEnds(tables: AllTables): string[] {
  const gifts = giftsIn(tables);
  const photos = photosIn(tables);
  const worn = tables.clothes_type.filter(({ purchase_type: way }) => way !== ByDefault && way !== ByWeekend);
  return [
    ...tables.cat_inter
      .filter(({ id, way }) => way === PlayWay.Reward && !gifts.has(`${ItemType.PetInterAction}:${id}`))
      .map(({ id, inter_name }) => `cat_inter ${id}: nothing brings ${inter_name}.`),
    ...tables.clothes_type
      .filter(({ id, purchase_type: way }) => way === ByWeekend && !gifts.has(`${ItemType.CLOTHES}:${id}`))
      .map(({ id, name }) => `clothes_type ${id}: nothing brings ${name}.`),
    ...tables.illustration_type
      .filter(({ id, illustration_type: album }) => album !== GREAT_DAYS && !photos.has(id))
      .map(({ id }) => `illustration_type ${id}: no outing, outfit or puzzle brings this photo.`),
    ...tables.mainline_task
      .filter(({ type }) => type === MainTaskType.CHANGE_CLOTHES)
      .filter(({ stage_id }) => !worn.some((outfit) => outfit.stage_id === stage_id))
      .map(({ id, stage_id }) => `mainline_task ${id}: in stage ${stage_id} there is nothing else to wear.`),
  ];
}

/** Kind and number of all that players are given, joined by ":". */
function giftsIn(tables: AllTables): Set<string> {
  const rewards = [
    ...rewardsIn(tables).flatMap(({ reward }) => readRewards(reward)),
    ...tables.sign_in_type.map(presentOf),
  ];
  const prizes = [...tables.cat_repay, ...tables.turntable, ...tables.weekend_exchange];
  return new Set([
    ...rewards.map(({ type, id }) => `${type}:${id}`),
    ...prizes.map(({ type, item_id }) => `${type}:${item_id}`),
  ]);
}

function photosIn({ out_type, clothes_type, puzzle_activity, weekend_puzzle_activity }: AllTables): Set<number> {
  const sources = [...out_type, ...clothes_type, ...puzzle_activity, ...weekend_puzzle_activity];
  return new Set(sources.map(({ illustration_id }) => illustration_id));
}
