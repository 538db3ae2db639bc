import type { Held, Motion } from './rig';

/** The motion as he does it with a thing that he learns with. */
export function withThing(motion: Motion, held: Held): Motion {
  const change = motion.things?.[held];
  if (!change) throw new Error(`This motion has no place for a thing "${held}": name one in its "things".`);
  return {
    ...motion,
    hide: [...(motion.hide ?? []), ...(change.hide ?? [])],
    parts: merged(motion.parts, change.parts),
    hold: { ...motion.hold, ...change.hold },
    keys: merged(motion.keys, change.keys),
  };
}

function merged<Value extends object>(
  before: Record<string, Value> = {},
  changes: Record<string, Value> = {},
): Record<string, Value> {
  const all = { ...before };
  for (const [name, change] of Object.entries(changes)) all[name] = { ...all[name], ...change };
  return all;
}
