import { EnergyState } from '#protocol/enums/EnergyState';

/** Looks up a row of tuning values. */
type ConfigRows = { get(id: number): { data1: number } | undefined };

/** Energy that comes back each second; a talent speeds up any rest, but not the waking hours. */
export function energyPerSecond(state: EnergyState, config: ConfigRows, talentPercent: number): number {
  if (state === EnergyState.No) return config.get(83)?.data1 || 0.0056;
  const atRest = state === EnergyState.NormalRecover ? config.get(28)?.data1 || 0.167 : config.get(29)?.data1 || 20;
  return atRest * (1 + talentPercent / 100);
}

/** Outside, the mood gains a point every so many seconds. Gives the new mood and up to when it has been counted. */
export function moodOutside(mood: number, since: number, now: number, secondsForOne: number) {
  const points = Math.max(0, Math.floor((now - since) / secondsForOne));
  return { mood: mood + points, since: since + points * secondsForOne };
}
