import { RandomUtil } from '#app/common/RandomUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { ownPlayer } from '#session/ownPlayer';
import { NpcController } from '../NpcController';

const OFFERED = 3;
const FILMS = 5;
const LOST = 3;

/** Places on the town's map where something lost can lie. */
const LOST_POSIT: readonly (readonly [x: number, y: number])[] = [
  [71, 310],
  [425, 804],
  [107, 503],
  [606, 287],
  [636, 725],
  [177, 733],
  [385, 239],
  [674, 509],
  [259, 865],
  [562, 862],
];

/** Some of them in the order in which they are drawn, none twice. Where there are fewer, all of them. */
export function drawSome<Item>(items: readonly Item[], count: number): Item[] {
  const left = [...items];
  const drawn: Item[] = [];
  while (drawn.length < count && left.length > 0) {
    drawn.push(...left.splice(RandomUtil.getRandomNum(0, left.length - 1), 1));
  }
  return drawn;
}

/** What he could begin a talk with: one or two things that she likes, the others not. */
export function getTopic(stage: number, partner: number): Tables['partner_topic'][] {
  const topics = rowsOfStage(ConfigTable.PARTNER_TOPIC, stage).filter(({ partner_id }) => partner_id === partner);
  const pleasing = RandomUtil.getRandomNum(1, 2);
  return [
    ...drawSome(
      topics.filter(({ likability_effect }) => likability_effect >= 0),
      pleasing,
    ),
    ...drawSome(
      topics.filter(({ likability_effect }) => likability_effect < 0),
      OFFERED - pleasing,
    ),
  ];
}

export const getNpcGift = (stage: number): Tables['partner_gift'][] =>
  drawSome(rowsOfStage(ConfigTable.PARTNER_GIFT, stage), OFFERED);

/** Films of five different kinds. */
export function getMovieLst(): Tables['partner_movie'][] {
  const films = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PARTNER_MOVIE) ?? [];
  const kinds = new Set(films.map(({ type }) => type));
  return drawSome([...kinds], FILMS)
    .sort((one, other) => one - other)
    .flatMap((kind) =>
      drawSome(
        films.filter(({ type }) => type === kind),
        1,
      ),
    );
}

/** Where a place's sign stands on the map of the town. */
export function pointOf({ coordinate }: Pick<Tables['map_type'], 'coordinate'>): { x: number; y: number } {
  const [x = 0, y = 0] = coordinate.split(',').map(Number);
  return { x, y };
}

/** What lies in town today, and where: not behind those who wave. Some days there is less to be found. */
export function drawLostItems(): { row: Tables['partner_lost_item']; x: number; y: number }[] {
  const user = ownPlayer();
  const { lostItems } = NpcController.getInstance().getModel();
  const rows = rowsOfStage(ConfigTable.PARTNER_LOST, user.getStage());
  const found: Tables['partner_lost_item'][] = [];
  for (let looked = 0; looked < rows.length && found.length < LOST; ) {
    const row = RandomUtil.randomArray(rows)!;
    if (found.includes(row)) continue;
    looked++;
    if (user.getExp() >= row.exp && !lostItems.wasPicked(row.id)) found.push(row);
  }
  const meetings = rowsOfStage(ConfigTable.MAP_TYPE, user.getStage()).map(pointOf);
  const isInSight = ([x, y]: (typeof LOST_POSIT)[number]) =>
    meetings.every((sign) => Math.abs(x - sign.x) > 130 || Math.abs(y - sign.y + 70) > 115);
  const places = drawSome(LOST_POSIT.filter(isInSight), LOST);
  return found.map((row, index) => ({ row, x: places[index]![0], y: places[index]![1] }));
}

type OfStage = 'partner_topic' | 'partner_gift' | 'partner_lost_item' | 'map_type';

function rowsOfStage<Name extends OfStage>(table: Name, stage: number): Tables[Name][] {
  const rows = ConfigManager.getInstance().getDataByNameFromArray(table) ?? [];
  return rows.filter((row) => row.stage_id === stage) as Tables[Name][];
}
