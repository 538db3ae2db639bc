import { linkMatchReward, mostCoins } from '#game/module/gameHall/gameHallRules';
import { raised } from '#game/module/specialty/talentRules';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { type Reward, readRewards } from '#protocol/rewards';
import { give } from '../../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../../handler';
import { winHolidayPiece } from '../../state/photoPieces';
import { playerState } from '../../state/playerState';
import { talentOf } from '../../state/talents';
import { payWork, workIncome } from '../../state/work';

/** When the last game of the hall ended. */
const lastEnd = playerState('hall', () => 0, { kept: true });
/** Each of them begins with a countdown that takes longer. */
const COUNTDOWN_MS = 3500;

export const endGame: Handler<'game.userHandler.endGame'> = ({ type, num, mul }, context) => {
  const { record } = context.player;
  const since = context.now - lastEnd.of(context.player);
  // Who has only just ended one can't have begun another.
  if (since >= 0 && since < COUNTDOWN_MS) return refuse();
  let arr: Reward[] = [];
  if (type === MiniGameType.LinkLink && isPlayLeft(context, record.llk_num, 45)) {
    const won = linkMatchPrize(context, num, mul);
    if (!won) return refuse();
    record.llk_num++;
    arr = won.num > 0 ? [won] : [];
    const flowers = raised(won.num, talentOf(context, SpecialtyId.LLK));
    // Whoever doesn't clear the board in time has played longer.
    if (num < (context.tables.config.get(71)?.data1 ?? 0)) winHolidayPiece(context);
    if (flowers > 0) give(context, [{ ...won, num: flowers }]);
  } else if (type === MiniGameType.CoinRain && isPlayLeft(context, record.qgr_num, 46)) {
    if (!(num >= 0 && num <= mostCaught(context))) return refuse();
    record.qgr_num++;
    payWork(context);
    record.money += Math.floor(num);
  } else {
    return refuse();
  }
  lastEnd.set(context.player, context.now);
  const { llk_num, qgr_num, money, flower } = record;
  return {
    llk_num,
    qgr_num,
    money,
    flower,
    arr: arr.map(({ type: kind, num: count, id = 0 }) => ({ type: kind, id, num: count })),
  };
};

const isPlayLeft = ({ tables }: Context, played: number, row: number) => played < (tables.config.get(row)?.data2 ?? 0);

/** None for a game that can't have been played like this. */
function linkMatchPrize({ player, tables, now, dateAt }: Context, seconds: number, share: number): Reward | undefined {
  const { data1: length = 0, data2: fullWithin = 0 } = tables.config.get(71) ?? {};
  if (!isCount(seconds, 1, length + 1) || !(share >= 0 && share <= 1)) return undefined;
  const day = dateAt(now).getDay() || 7;
  const row = tables.lianliankan_reward.find(({ stage_id, day: on }) => stage_id === player.record.stage && on === day);
  if (!row) return undefined;
  const [[full], [least]] = [readRewards(row.reward), readRewards(row.reward2)];
  return { ...full, num: linkMatchReward({ full: full.num, least: least.num, fullWithin, length }, seconds, share) };
}

function mostCaught(context: Context): number {
  const { tables } = context;
  const { data1: small = 0, data2: big = 0 } = tables.config.get(48) ?? {};
  const income = workIncome(context);
  const worth = (seconds: number) => raised(seconds * income, talentOf(context, SpecialtyId.CoinRain));
  return mostCoins(tables.config.get(47)?.data1 ?? 0, worth(small), worth(big));
}
