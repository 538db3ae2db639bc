import { livesWithCat } from '#game/module/pet/petRules';
import { CHALLENGES_KEPT, pkPrice } from '#game/module/pk/pkRules';
import { drawByWeight } from '#protocol/drawByWeight';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { PkRefusal } from '#protocol/ResultCode';
import type { Reward } from '#protocol/rewards';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import { add, give, pay, withIncome } from '../economy/goods';
import { isFamily } from '../families/isFamily';
import { type Context, isCount, type Refusal, refuse } from '../handler';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { addCard, anyTrick } from './cards';
import { countDailyTask } from './dailyTasks';
import { progressMainTasks } from './mainTasks';
import { eachDay } from './moments';
import { playerState } from './playerState';
import { talentOf } from './talents';
import { countForYear } from './years';

/** Challenges that other players have fought against this one. */
export const challengeState = playerState('challenges', (): ChallengeRecord[] => []);

interface Outcome {
  type: number;
  double: number;
  result: Reward[];
  add: number;
}

/** The challenge begun last, its first second, and how it ended: that is told again and again until the answer arrives. */
const lastChallenge = playerState('challenge', () => ({ bid: 0, begun: 0, outcome: null as Outcome | null }));

/** Players whose children have lost here today. A second defence against the same one brings nothing. */
const beatenToday = playerState('beatenToday', (): number[] => [], { kept: true });
eachDay(({ player }) => beatenToday.set(player, []));

// ---- challenging others ----

/** Counts and charges a challenge. One that can't be fought costs nothing. */
export function beginChallenge(context: Context, opponent: Player | undefined): Refusal | undefined {
  const { player, seconds, tables } = context;
  if (!opponent || opponent === player) return refuse(PkRefusal.NoOpponent);
  const limit = (tables.config.get(2)?.data1 ?? 0) + talentOf(context, SpecialtyId.PkTimes);
  const left = limit - player.record.fight_num;
  if (left <= 0) return refuse(PkRefusal.NoneLeftToday);
  const price = pkPrice(left, (id) => tables.config.get(id));
  if (!pay(context, ItemType.FLOWER, price)) return refuse(PkRefusal.TooFewFlowers);
  player.record.fight_num++;
  lastChallenge.set(player, { bid: opponent.id, begun: seconds, outcome: null });
  return undefined;
}

/** Whether the challenge begun last is one of this player that hasn't ended. */
export function isUnderWay({ player }: Context, opponent: number): boolean {
  const { bid, outcome } = lastChallenge.of(player);
  return bid === opponent && !outcome;
}

const WON = 1;
const SHARED = 2;
/** Seconds that the cards need for a first blow. A whole match takes most of a minute. */
const SHORTEST_MATCH = 10;

/** Each challenge ends once. Its result may be told again, but not changed. */
export function endChallenge(context: Context, bid: number, type: number, double: number): Outcome | Refusal {
  const last = lastChallenge.of(context.player);
  if (!last.bid || last.bid !== bid) return refuse(PkRefusal.NoOpponent);
  if (!isCount(type, 0, WON) || !isCount(double, 1, SHARED)) return refuse();
  if (last.outcome) return last.outcome.type === type && last.outcome.double === double ? last.outcome : refuse();

  const hasWon = type === WON;
  const passed = context.seconds - last.begun;
  // Testers end a match when they like.
  if (hasWon && !context.isTesting && passed >= 0 && passed < SHORTEST_MATCH) return refuse();
  const prize = hasWon ? prizeOf(context, double) : undefined;
  last.outcome = { type, double, result: prize ? [prize] : [], add: prize ? catsShare(context, prize) : 0 };
  if (prize) hand(context, { ...prize, num: prize.num + last.outcome.add });
  countForYear(context.player, 'pk');
  countDailyTask(context, DailyTaskType.PlayerPkTimes);
  progressMainTasks(context, MainTaskType.PK_TIMES);
  const opponent = context.players.byId(bid);
  if (opponent && !isFamily(bid)) receiveChallenge(context.as(opponent), context.player, hasWon);
  return last.outcome;
}

/** What a victory may bring, with how often it does so among a hundred. Coins are given in seconds of work. */
const prizes = [
  { type: ItemType.FLOWER, often: 15, num: () => 5 },
  { type: ItemType.ClothingChip, often: 30, num: () => 3 },
  { type: ItemType.FEATURE_CARD, often: 10, num: () => 1 },
  { type: undefined, often: 25, num: (stage: number) => 10 + 5 * stage },
  { type: ItemType.MONEY, often: 20, num: () => 60 },
];

/** What every child trains from his first day on. */
const ATTRIBUTES = [ItemType.ZHI, ItemType.TI, ItemType.MEI];

function prizeOf(context: Context, double: number): Reward {
  const { player, chance } = context;
  const { type, num } = drawByWeight(prizes, ({ often }) => often, chance())!;
  return {
    type: type ?? ATTRIBUTES[Math.floor(chance() * ATTRIBUTES.length)]!,
    num: num(player.record.stage) * double,
    ...(type === ItemType.FEATURE_CARD && { id: anyTrick(context) }),
  };
}

/** The cat has watched from the fence, and is proud of whatever he has got better at. */
function catsShare({ player }: Context, { type, num }: Reward): number {
  return ATTRIBUTES.includes(type) && livesWithCat(player.record.stage) ? Math.ceil(num / 10) : 0;
}

/** Clothes chips and cards are told by the reply: their pushes would open a screen that says the same as the result. */
function hand(context: Context, prize: Reward): void {
  if (prize.type === ItemType.ClothingChip) add(context, prize.type, prize.num);
  else if (prize.type === ItemType.FEATURE_CARD) addCard(context, prize.id!, prize.num);
  else give(beforeReply(context), withIncome(context, [prize]));
}

/** The result shows how his levels grow: what was won must be in the record by then. */
const beforeReply = (context: Context): Context => ({ ...context, push: context.pushFirst });

// ---- being challenged ----

/** Each login shows the newest of them. The others make up for those that are put away meanwhile. */
const MOST_STORED = 2 * CHALLENGES_KEPT;

/** Tells a player that somebody has compared children with him while he was busy. */
export function receiveChallenge(context: Context, challenger: Player, hasWon: boolean): void {
  const { player, seconds } = context;
  const records = challengeState.of(player);
  if (!hasWon) {
    const beaten = beatenToday.of(player);
    if (beaten.includes(challenger.id)) return;
    beaten.push(challenger.id);
  }
  const { id, name } = challenger.record;
  // Number and time together name a record.
  const known = records.filter(({ bid }) => bid === id).map(({ time }) => time);
  const time = Math.max(seconds, ...known.map((last) => last + 1));
  const record = { bid: id, bname: name, bface: faceOf(challenger.record), flag: Number(hasWon), time };
  records.push(record);
  if (records.length > MOST_STORED) records.shift();
  context.push('onBattle', record);
}

/** Pays for a defence; a lost one is only put away. What the day has no reward left for stays. */
export function settleChallenge(context: Context, bid: number, time: number): Refusal | undefined {
  const { player, tables } = context;
  const records = challengeState.of(player);
  const place = records.findIndex((record) => record.bid === bid && record.time === time);
  if (place < 0) return refuse(PkRefusal.NoOpponent);
  if (records[place]!.flag === 0) {
    const { data1: flowers = 0, data2: most = 0 } = tables.config.get(137) ?? {};
    if (player.record.battle_reward >= most) return refuse(PkRefusal.RewardsAreOver);
    player.record.battle_reward++;
    add(context, ItemType.FLOWER, flowers);
  }
  records.splice(place, 1);
  return undefined;
}
