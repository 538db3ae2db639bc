import type { Tables } from '#content/table';
import { MoodState } from '#protocol/enums/MoodState';
import { MotionCategory } from '#protocol/enums/MotionCategory';

type Motion = Tables['motion_type'];

/** What decides on the child's motion. */
export interface ChildState {
  stage: number;
  /** Motion of the running study, 0 for none. */
  study: number;
  isResting: boolean;
  mood: MoodState;
  /** Motion of the running outing, 0 for none. */
  outing: number;
  levelOf(build: number): number;
}

/** A study comes first, then sleep, then an outing. Else he does whatever he likes. */
export function chooseMotion(motions: readonly Motion[], child: ChildState, chance: () => number): Motion | undefined {
  const byId = (id: number) => (id ? motions.find((motion) => motion.id === id) : undefined);
  const own = motions.filter((motion) => motion.stage_id === child.stage);
  const rest = () => (child.isResting ? own.findLast((motion) => motion.type === MotionCategory.Rest) : undefined);
  const leisure = () => {
    const possible = pastimesOf(motions, child);
    return possible[Math.floor(chance() * possible.length)];
  };
  return byId(child.study) ?? rest() ?? byId(child.outing) ?? leisure();
}

/** What he goes on with by and by. A pastime is only what he begins with: nobody plays with his ball for an hour. */
export function nextPastimes(motion: Motion, motions: readonly Motion[], child: ChildState): Motion[] {
  return motion.type === MotionCategory.Leisure ? pastimesOf(motions, child) : [];
}

/** What he can do when nobody asks anything of him. */
function pastimesOf(motions: readonly Motion[], child: ChildState): Motion[] {
  return motions.filter(
    (motion) => motion.type === MotionCategory.Leisure && motion.stage_id === child.stage && isPossible(motion, child),
  );
}

/** What a guest finds him doing: learning, else a pastime, or asleep. */
export function chooseForGuest(
  motions: readonly Motion[],
  child: ChildState,
  chance: () => number,
): Motion | undefined {
  const asleep = motions.filter(({ type, stage_id }) => type === MotionCategory.Rest && stage_id === child.stage);
  const possible = [...pastimesOf(motions, child), ...asleep];
  const study = child.study ? motions.find(({ id }) => id === child.study) : undefined;
  return study ?? possible[Math.floor(chance() * possible.length)];
}

/** Nobody sulks in high spirits, and some pastimes need a thing in the room, "build:level". */
function isPossible({ motion, build_id }: Motion, { mood, levelOf }: ChildState): boolean {
  if (motion === 'sulk' && mood === MoodState.GOOD) return false;
  if (!build_id) return true;
  const [build = 0, level = 0] = build_id.split(':').map(Number);
  return levelOf(build) >= level;
}
