import type { Tables } from '#content/table';

/** What to study with and how often; zeros for an achievement that asks for a level. */
export function studyGoal({ learn_num }: Pick<Tables['achievement_type'], 'learn_num'>): {
  build: number;
  times: number;
} {
  const [build = 0, times = 0] = learn_num.split(':').map(Number);
  return { build, times };
}
