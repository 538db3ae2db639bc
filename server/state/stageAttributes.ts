import type { StageAttributes } from '#protocol/routes/attrHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';

/**
 * With what the child has left each stage of life, by the number of the stage. The second five are what classes have
 * brought in the stage after it.
 */
const stageAttributeState = playerState('stageAttributes', (): Record<string, StageAttributes> => ({}));

const noClasses = { de_b: 0, zhi_b: 0, ti_b: 0, mei_b: 0, lao_b: 0 };

/** Remembers with what the child leaves a stage. */
export function keepStageAttributes({ player }: Context): void {
  const { stage, morality: de, wisdom: zhi, physical: ti, taste: mei, labour: lao } = player.record;
  stageAttributeState.of(player)[stage] = { de, zhi, ti, mei, lao, ...noClasses };
}

export const stageAttributesOf = ({ player }: Context) => stageAttributeState.of(player);

/** What he knew when his present stage began. Whoever was put there by the test panel knew nothing. */
export function attributesBefore(context: Context): StageAttributes {
  const all = stageAttributesOf(context);
  const before = context.player.record.stage - 1;
  all[before] ??= { de: 0, zhi: 0, ti: 0, mei: 0, lao: 0, ...noClasses };
  return all[before];
}
