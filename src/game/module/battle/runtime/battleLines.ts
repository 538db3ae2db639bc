import { GameUtil } from '#app/common/GameUtil';
import type { CardRow } from '#game/module/card/cardRules';
import { BattleType } from '#protocol/enums/BattleType';
import type { BattleModel } from '../BattleModel';

interface Lines {
  self: string;
  enemy: string;
}

/** What is said when a card is played. */
export const cardLine = (card: CardRow | null): string =>
  card ? GameUtil.getRandomElementFromArr(card.talk.split('|')) : '';

export function openingLines(battle: BattleModel): Lines {
  const match = battle.getBattleCfgData();
  if (battle.getBattleType() === BattleType.Npc && match) {
    return { self: match.pre_war_talk_mine, enemy: match.pre_war_talk };
  }
  return { self: battle.getPlayerPreTalkMine(), enemy: battle.getPlayerPreTalk() };
}

export function closingLines(battle: BattleModel, hasWon: boolean): Lines {
  const match = battle.getBattleCfgData();
  if (battle.getBattleType() === BattleType.Npc && match) {
    return hasWon
      ? { self: match.win_talk_mine, enemy: match.lose_talk }
      : { self: match.lose_talk_mine, enemy: match.win_talk };
  }
  const [win, lose] = [battle.getPlayerWin(), battle.getPlayeLose()];
  return hasWon ? { self: win, enemy: lose } : { self: lose, enemy: win };
}
