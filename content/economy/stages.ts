/** The eight stages of a childhood and their growth clock, which only runs while the game is open. */
export interface Stage {
  id: number;
  firstAge: number;
  /** Growth day on which the next stage begins. */
  lastDay: number;
  /** The same for all ages of a stage, because the countdown to an exam counts by the stage's first age. */
  secondsADay: number;
  /** How much dearer things are than in stage 1, measured in the stage's own income: later stages last longer. */
  priceStretch: number;
}

const stage = (id: number, firstAge: number, lastDay: number, secondsADay: number, priceStretch: number): Stage => ({
  id,
  firstAge,
  lastDay,
  secondsADay,
  priceStretch,
});

export const stages: readonly Stage[] = [
  stage(1, 0, 730, 18, 1),
  stage(2, 2, 1460, 23, 0.85),
  stage(3, 4, 2555, 27, 1.45),
  stage(4, 7, 3650, 31, 1.8),
  stage(5, 10, 4745, 35, 2.05),
  stage(6, 13, 5840, 40, 2.1),
  stage(7, 16, 6935, 45, 2.4),
  stage(8, 19, 8395, 45, 3.2),
];

export function stageAt(id: number): Stage {
  const found = stages[id - 1];
  if (!found) throw new Error(`There is no stage ${id}.`);
  return found;
}

/** Growth day on which a stage begins. */
export const firstDay = (id: number): number => (id === 1 ? 0 : stageAt(id - 1).lastDay);
