import type { StageAttributes } from '#protocol/routes/attrHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** What each stage of life has brought, by the number of the stage. */
export const stageAttributeState = playerState('stageAttributes', (): Record<string, StageAttributes> => ({}));

/** Remembers with what the child leaves a stage. */
export function keepStageAttributes({ player }: Context): void {
  const { stage, morality: de, wisdom: zhi, physical: ti, taste: mei, labour: lao } = player.record;
  stageAttributeState.of(player)[stage] = { de, zhi, ti, mei, lao, de_b: 0, zhi_b: 0, ti_b: 0, mei_b: 0, lao_b: 0 };
}
