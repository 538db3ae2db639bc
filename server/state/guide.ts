import { GuideStep } from '#protocol/enums/GuideStep';
import { COT, TOY_PHONE } from '#protocol/guideGoods';
import type { Player } from '../player/Player';
import { eachLogin } from './moments';
import { buildOf } from './room';
import { freeClothesState, giveOutfit } from './wardrobe';
import { workState } from './work';

/** What each step of the beginners' guide leads to. */
const deeds: readonly ((player: Player) => boolean)[] = [
  (player) => (buildOf(player, COT)?.lv ?? 0) > 0,
  (player) => (workState.of(player).slots[0]?.lv ?? 0) > 0,
  (player) => (buildOf(player, TOY_PHONE)?.buy ?? 0) > 0,
  (player) => (buildOf(player, TOY_PHONE)?.used ?? 0) > 0,
];

/**
 * Whoever left in the middle of a step may have done it without telling, or told without having done it. The guide goes
 * on after what was really done, so that it never asks for a second cot or a study without a toy.
 */
eachLogin(({ player }) => {
  if (player.record.guide >= GuideStep.GuideEnd) return;
  const next = deeds.findIndex((isDone) => !isDone(player));
  player.record.guide = next < 0 ? deeds.length : next;
});

/** A present that a guide has promised arrives, also when the player left before he could take it. */
eachLogin((context) => {
  for (const id of freeClothesState.of(context.player).splice(0)) giveOutfit(context, id);
});
