import { ItemType } from '#protocol/enums/ItemType';
import { PushFlag } from '#protocol/enums/PushFlag';
import { RankType } from '#protocol/enums/RankType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { GIFT_CODE_USED, ResultCode } from '#protocol/ResultCode';
import { readRewards } from '#protocol/rewards';
import type { Opponent } from '#protocol/routes/matchHandler';
import { giftCodes } from '../economy/giftCodes';
import { give, pay } from '../economy/goods';
import { isFamily } from '../families/isFamily';
import { type Handler, isCount, type Refusal, refuse, type SeenPlayer } from '../handler';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { likedDrawings, votesFor } from '../state/drawings';
import { flowerBoard } from '../state/flowerBoard';
import { friendOf } from '../state/friends';
import { cheersOf } from '../state/letters';
import { playerState } from '../state/playerState';
import { hasName, isRanked, rankingOf } from '../state/rankings';

/** Whether the player wants notices. Nobody sends any from here, so the device's token isn't kept. */
const notices = playerState('notices', () => PushFlag.UN_TOKEN, { kept: true });

const usedCodes = playerState('usedCodes', (): string[] => [], { kept: true });

/** Those about as old, whom a child is compared with. New friends are found among them, too. */
const OPPONENTS = 12;
const STRANGERS = 8;
/** So many of those who are played by somebody come in any case, whatever their children's age. */
const PEOPLE = 4;

export const reqPK: Handler<'match.matchHandler.reqPK'> = (_body, { player, players }) => {
  const distance = ({ record }: SeenPlayer) => Math.abs(record.exp - player.record.exp);
  const others = [...players.all()].filter(({ id, record }) => id !== player.id && hasName(record));
  others.sort((one, other) => distance(one) - distance(other));
  const strangers = others.filter(({ id }) => !friendOf(player, id));
  const people = [others, strangers].flatMap((all) => all.filter(({ id }) => !isFamily(id)).slice(0, PEOPLE));
  const shown = new Set([...others.slice(0, OPPONENTS), ...strangers.slice(0, STRANGERS), ...people]);
  return { list: { list: others.filter((other) => shown.has(other)).map(({ record }) => opponentOf(record)) } };
};

function opponentOf(record: Readonly<PlayerRecord>): Opponent {
  const { id, name, son_name, exp, flower, stage, sex } = record;
  const { morality, wisdom, physical, taste, labour } = record;
  const face = faceOf(record);
  return { id, name, son_name, exp, face, flower, stage, sex, morality, wisdom, physical, taste, labour };
}

export const checkExchange: Handler<'match.matchHandler.checkExchange'> = ({ ex_key }, { player }) => {
  const goods = giftFor(player, ex_key);
  return typeof goods === 'string' ? {} : goods;
};

export const exchange: Handler<'match.matchHandler.exchange'> = ({ ex_key }, context) => {
  const goods = giftFor(context.player, ex_key);
  if (typeof goods !== 'string') return goods;
  usedCodes.of(context.player).push(ex_key);
  give(context, readRewards(goods));
  return {};
};

export const checkPush: Handler<'match.matchHandler.checkPush'> = (_body, { player }) => ({ flag: notices.of(player) });

export const addPush: Handler<'match.matchHandler.addPush'> = ({ flag }, { player }) => {
  if (flag !== PushFlag.OPEN_AND_TOKEN && flag !== PushFlag.CLOSE_AND_TOKEN) return refuse();
  notices.set(player, flag);
  return { flag };
};

export const reqMatchList: Handler<'match.matchHandler.reqMatchList'> = ({ type }, context) => {
  if (type === RankType.Npc) return { type, list: flowerBoard(context) };
  return isRanked(type) ? { type, list: rankingOf(context, type) } : refuse();
};

export const addDraw: Handler<'match.matchHandler.addDraw'> = ({ id }, context) => {
  const { record } = context.player;
  const data = votesFor(context, id);
  const liked = likedDrawings.of(context.player);
  if (!data || record.like_num <= 0 || liked.includes(id)) return refuse();
  liked.push(id);
  record.like_num--;
  data.num++;
  data.cur_time = context.seconds;
  return { data, like_num: record.like_num };
};

export const addNpcMatch: Handler<'match.matchHandler.addNpcMatch'> = ({ id, num }, context) => {
  const entry = flowerBoard(context).find((one) => one.id === id);
  if (!entry || !isCount(num) || !pay(context, ItemType.FLOWER, num)) return refuse();
  entry.point += num;
  entry.time = context.seconds;
  return { list: entry, flower: context.player.record.flower };
};

export const reqNoticeData: Handler<'match.matchHandler.reqNoticeData'> = (_body, context) => ({
  data: cheersOf(context),
});

/** Value of `type` for letters that are still being written. */
const AWAITED = 1;

export const addNotice: Handler<'match.matchHandler.addNotice'> = ({ id }, context) => {
  const { player, tables } = context;
  if (tables.notice.get(id)?.type !== AWAITED) return refuse();
  if (!pay(context, ItemType.FLOWER, tables.config.get(132)?.data1 ?? 0)) return refuse(ResultCode.MoneyNotEnough);
  const data = cheersOf(context);
  data[id] = { num: (data[id]?.num ?? 0) + 1 };
  return { data, flower: player.record.flower };
};

function giftFor(player: Player, code: string): string | Refusal {
  if (!Object.hasOwn(giftCodes, code)) return refuse();
  return usedCodes.of(player).includes(code) ? refuse(GIFT_CODE_USED) : giftCodes[code]!;
}
