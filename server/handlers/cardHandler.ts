import { drawCards, NORMAL_CARDS } from '#game/module/battle/battleRules';
import { CardKind } from '#protocol/enums/CardKind';
import { ResultCode } from '#protocol/ResultCode';
import type { CardInfo } from '#protocol/routes/cardHandler';
import { type Context, type Handler, Refusal, refuse } from '../handler';
import type { Player } from '../player/Player';
import { rewardedAchievementState } from '../state/achievements';
import { addCard, cardState } from '../state/cards';
import { beginChallenge, challengeState, endChallenge, isUnderWay, settleChallenge } from '../state/challenges';
import '../families/challengers';

export const reqCardData: Handler<'game.cardHandler.reqCardData'> = (_body, context) => {
  addEarnedCards(context);
  const { player } = context;
  return { data: cardState.of(player), battle: { all: Object.fromEntries(challengeState.of(player).entries()) } };
};

/** Whoever was rewarded before an achievement had its card finds the card in his album. */
function addEarnedCards(context: Context): void {
  const owned = new Set(cardState.of(context.player).map(({ card_id }) => card_id));
  for (const achievement of rewardedAchievementState.of(context.player)) {
    const card = context.tables.achievement_type.get(achievement)?.card_id;
    if (card && !owned.has(card)) addCard(context, card, 1);
  }
}

/** A trick that is used up stays known, with none left. */
export const reqUseCard: Handler<'game.cardHandler.reqUseCard'> = ({ card_id }, { player }) => {
  const card = cardState.of(player).find((owned) => owned.card_id === card_id && owned.type === CardKind.Feature);
  if (!card || card.num < 1) return refuse(ResultCode.NumNotEnough);
  card.num--;
  return { cur_road_blocks: { ...card } };
};

export const reqBeginPK: Handler<'game.cardHandler.reqBeginPK'> = ({ id, again }, context) => {
  const opponent = context.players.byId(id);
  const refusal = again && isUnderWay(context, id) ? undefined : beginChallenge(context, opponent);
  if (refusal || !opponent) return refusal ?? refuse();
  const { fight_num, flower } = context.player.record;
  const { exp, sex } = opponent.record;
  return { fight_num, flower, cur_road_blocks: handOf(opponent, context), exp, sex };
};

/** What the opponent plays of some hundred cards; nobody sees the others. */
function handOf(opponent: Player, { player, tables, chance }: Context): CardInfo[] {
  const cards = cardState.of(opponent).filter(({ type, num }) => type === CardKind.Normal && num > 0);
  const rows = cards.flatMap(({ card_id }) => tables.card_type.get(card_id) ?? []);
  const hand = drawCards(rows, NORMAL_CARDS, player.record.stage, chance);
  return cards.filter(({ card_id }) => hand.includes(card_id));
}

export const reqWinPK: Handler<'game.cardHandler.reqWinPK'> = ({ bid, type, double }, context) => {
  const outcome = endChallenge(context, bid, type, double);
  if (outcome instanceof Refusal) return outcome;
  const { result, add } = outcome;
  const card = cardState.of(context.player).find(({ card_id }) => card_id === result[0]?.id);
  return { result, add, chip: context.player.record.chip, ...(card && { card: { ...card } }) };
};

export const delBattle: Handler<'game.cardHandler.delBattle'> = ({ bid, time }, context) => {
  const refusal = settleChallenge(context, bid, time);
  const { battle_reward, flower } = context.player.record;
  return refusal ?? { battle_reward, flower };
};
