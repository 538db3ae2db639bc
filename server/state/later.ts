import { isDeepStrictEqual } from 'node:util';
import type { Context } from '../handler';
import { eachRequest } from './moments';
import { playerState } from './playerState';

/**
 * Names something that happens to a player after a while, and gives the function that plans it:
 *
 *     const answerLater = later('partnerAnswers', (context, { npc_id }: { npc_id: number }) => { ... });
 *     answerLater(context, 5 * 60, { npc_id });
 *
 * It happens with the player's first request from that second on: a playing client sends one every few seconds, and who
 * is away finds it done at the next login. What is planned already isn't planned a second time. A new life forgets what
 * was planned, unless it is `kept`.
 */
export function later<Data>(
  name: string,
  happen: (context: Context, data: Data) => void,
  options?: { kept?: boolean },
): (context: Context, seconds: number, data: Data) => void {
  const plans = playerState(name, (): { at: number; delay?: number; data: Data }[] => [], options);
  eachRequest((context) => {
    const { player, seconds } = context;
    // What was planned while the clock was ahead comes no later than it would from now on.
    for (const plan of plans.of(player)) if (plan.delay) plan.at = Math.min(plan.at, seconds + plan.delay);
    const due = plans.of(player).filter(({ at }) => at <= seconds);
    if (due.length === 0) return;
    plans.set(
      player,
      plans.of(player).filter(({ at }) => at > seconds),
    );
    for (const { data } of due.sort((one, other) => one.at - other.at)) happen(context, data);
  });
  return ({ player, seconds }, delay, data) => {
    const all = plans.of(player);
    if (!all.some((plan) => isDeepStrictEqual(plan.data, data))) all.push({ at: seconds + delay, delay, data });
  };
}
