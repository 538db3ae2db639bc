import type { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';

/** Whose room it is: what a room has to know of him. */
export interface RoomOwner {
  readonly stage: number;
  readonly builds: readonly BuildRecord[];
  studyState(buildId: number): StudyBuildState;
  /** What the child has in his hands just now, and what is therefore not to be seen in its place. */
  readonly inHand: number;
  /** Something to learn with was tapped. */
  openStudy(buildId: number): void;
}
