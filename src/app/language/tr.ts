import { engineHooks } from '#engine';

/** A text written in code in simplified Chinese, in the player's script. For the few that show before the tables are there. */
export function tr(simplified: string): string {
  return engineHooks.text(simplified);
}
