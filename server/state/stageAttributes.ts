import type { StageAttributes } from '#protocol/routes/attrHandler';
import { playerState } from './playerState';

/** What each stage of life has brought, by the number of the stage. */
export const stageAttributeState = playerState('stageAttributes', (): Record<string, StageAttributes> => ({}));
