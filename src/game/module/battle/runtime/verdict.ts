import { StringUtil } from '#app/common/StringUtil';
import { tr } from '#app/language/tr';
import { CardController } from '#game/module/card/CardController';
import { AttackTarget } from '#protocol/enums/AttackTarget';
import { CardEffect } from '#protocol/enums/CardEffect';
import { RoundResult } from '#protocol/enums/RoundResult';
import type { BattleDirector } from '../BattleDirector';
import { RoundReason } from '../battleRules';

const tones = {
  [RoundResult.Win]: 'mint',
  [RoundResult.Lose]: 'coral',
  [RoundResult.Draw]: 'honey',
} as const;

export interface Verdict {
  text: string;
  tone: (typeof tones)[RoundResult];
}

/** Tells in a few words why the match ended as it did. */
export function finalVerdict(hasWon: boolean, ownHp: number, enemyHp: number): Verdict {
  const tone = tones[hasWon ? RoundResult.Win : RoundResult.Lose];
  if (ownHp === enemyHp) return { text: tr('还剩一样多，算赢！'), tone };
  const text = hasWon ? tr('还剩{0}比{1}，赢！') : tr('还剩{0}比{1}，输了');
  return { text: StringUtil.getInstance().getStringFormat(text, Math.max(0, ownHp), Math.max(0, enemyHp)), tone };
}

/** Tells in a few words why a round ended as it did. */
export function verdictOf(director: BattleDirector, ownAttack: number, enemyAttack: number): Verdict {
  const result = director.getRoundResult();
  // Whoever has his own words thrown back has been hit by them.
  const felt = director.getAttackedTarget() === AttackTarget.Enemy ? RoundResult.Win : result;
  return { text: words(director, result, ownAttack, enemyAttack), tone: tones[felt] };
}

function words(director: BattleDirector, result: RoundResult, ownAttack: number, enemyAttack: number): string {
  switch (director.getRoundReason()) {
    case RoundReason.Theme:
      return result === RoundResult.Win ? tr('切题，赢！') : tr('对方更切题');
    case RoundReason.Attack:
      return StringUtil.getInstance().getStringFormat(compared(result), ownAttack, enemyAttack);
    case RoundReason.Trick:
      return trickWords(director.getSelfBattleCard());
    default:
      return tr('一时没词了');
  }
}

function compared(result: RoundResult): string {
  if (result === RoundResult.Draw) return tr('{0}比{1}，打平');
  return result === RoundResult.Win ? tr('{0}比{1}，赢！') : tr('{0}比{1}，输了');
}

function trickWords(card: number): string {
  switch (CardController.getInstance().getModel().getCardCfgById(card)?.effect) {
    case CardEffect.IgnoreAttack:
      return tr('谁也没输');
    case CardEffect.ReboundAttack:
      return tr('原样奉还！');
    default:
      return tr('先让对方说');
  }
}
