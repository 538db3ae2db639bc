import { DAYS_PER_YEAR } from '#protocol/constants';
import type { YearRecord } from '#protocol/routes/sumHandler';
import type { Context } from '../handler';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { eventState } from './events';
import { friendState } from './friends';
import { playerState } from './playerState';
import { admittingSchools } from './schools';
import { talentState } from './talents';

/** What the finished years of this life came to, by age. */
export const yearState = playerState('years', (): Record<string, YearRecord> => ({}));

/** What has happened since the last birthday, by the names it has in the year's summary. */
const nothingYet = () => ({
  learn: 0,
  /** Levels of work. */
  work: 0,
  flower: 0,
  out_num: 0,
  /** Levels of furniture. */
  build: 0,
  clothes: 0,
  pk: 0,
  give_num: 0,
  get_num: 0,
  /** Gifts from the cat. */
  cat: 0,
});

const thisYear = playerState('thisYear', nothingYet);

/** Tells the year that something it is judged by has happened. */
export function countForYear(player: Player, what: keyof ReturnType<typeof nothingYet>, times = 1): void {
  thisYear.of(player)[what] += times;
}

/** On a birthday: puts down what the year came to, and begins to count the next. */
export function sumUpYear(context: Context): YearRecord {
  const { player } = context;
  const { id, exp, morality, wisdom, physical, taste, labour } = player.record;
  const year: YearRecord = {
    uid: id,
    age: exp / DAYS_PER_YEAR - 1,
    de: morality,
    zhi: wisdom,
    ti: physical,
    mei: taste,
    lao: labour,
    ...thisYear.of(player),
    event: photosOfStage(context),
    genius: bestTalent(player),
    school: admittingSchools(context).join('_'),
    ...companions(context),
  };
  yearState.of(player)[year.age] = year;
  thisYear.set(player, nothingYet());
  return year;
}

function photosOfStage({ player, tables }: Context): number {
  const done = new Set(eventState.of(player).flatMap((event) => (event.completed ? event.event_id : [])));
  const photos = tables.illustration_type.filter((photo) => photo.illustration_type === player.record.stage);
  return photos.filter((photo) => done.has(photo.event_friends_id)).length;
}

function bestTalent(player: Player): string {
  const best = talentState.of(player).toSorted((one, other) => other.lv - one.lv)[0];
  return best ? `${best.sid}_${best.lv}` : '';
}

/** Other parents, who keep those company that have few friends. */
const PARENTS = [
  { name: '新晋家长代表', face: 'common/jz.jpg' },
  { name: '模范家长代表', face: 'common/cy.jpg' },
  { name: '优秀家长代表', face: 'common/fnl.jpg' },
];

/** The three who belonged to the year: friends first, those with the most gifts before the others. */
function companions({ player, players }: Context) {
  const friends = friendState
    .of(player)
    .friends.toSorted((one, other) => other.get_gift + other.give_gift - one.get_gift - one.give_gift)
    .flatMap(({ friend_id }) => {
      const friend = players.byId(friend_id);
      return friend ? { name: friend.record.name, face: faceOf(friend.record) } : [];
    });
  const [first, second, third] = [...friends, ...PARENTS];
  return {
    name1: first!.name,
    face1: first!.face,
    name2: second!.name,
    face2: second!.face,
    name3: third!.name,
    face3: third!.face,
  };
}
