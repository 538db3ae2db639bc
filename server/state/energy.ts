import { energyPerSecond } from '#game/module/home/recoveryRules';
import { EnergyState } from '#protocol/enums/EnergyState';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { Context } from '../handler';
import { eachLogin } from './moments';
import { talentOf } from './talents';

const BASE_MAXIMUM = 100;

export function energyMaximum(context: Context): number {
  return BASE_MAXIMUM + talentOf(context, SpecialtyId.EnergyMax);
}

/**
 * Adds what has come back since the energy was last looked at; who has slept his fill wakes up. Call it before energy is
 * read, spent or given.
 */
export function recoverEnergy(context: Context): void {
  const { record } = context.player;
  const rate = energyPerSecond(record.energy_state, context.tables.config, talentOf(context, SpecialtyId.EnergyAdd));
  const seconds = Math.max(0, context.seconds - record.energy_time);
  record.energy_num = Math.min(energyMaximum(context), record.energy_num + seconds * rate);
  record.energy_time = context.seconds;
  if (isRested(context)) record.energy_state = EnergyState.No;
}

export const isRested = (context: Context): boolean => context.player.record.energy_num >= energyMaximum(context);

eachLogin(recoverEnergy);
