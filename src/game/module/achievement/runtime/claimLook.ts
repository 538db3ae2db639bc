import { tr } from '#app/language/tr';
import type { View } from '#engine';
import { TaskState } from '#protocol/enums/TaskState';
import type { DailyTaskBoxItemUI } from '#ui/skin/achievement/DailyTaskBoxItemUI';

type Claim = Pick<View<typeof DailyTaskBoxItemUI>, 'btnGet' | 'imgCompleted'>;

/** Shows whether a reward can be had, is yet to be earned or was taken. */
export function showClaim({ btnGet, imgCompleted }: Claim, state: TaskState): void {
  const isAvailable = state === TaskState.Available;
  btnGet.visible = state !== TaskState.Received;
  btnGet.tone = isAvailable ? 'mint' : 'grey';
  btnGet.text = isAvailable ? tr('领取') : tr('进行中');
  btnGet.red.visible = isAvailable;
  imgCompleted.visible = !btnGet.visible;
}

const ranks: Partial<Record<TaskState, number>> = {
  [TaskState.Available]: 3,
  [TaskState.Process]: 2,
  [TaskState.Received]: 1,
};

/** What can be claimed comes first, what was claimed last. Sorts the list itself, so that the rest keeps its order. */
export function sortByState<Item extends { state: TaskState }>(items: Item[]): Item[] {
  return items.sort((a, b) => (ranks[b.state] ?? 0) - (ranks[a.state] ?? 0));
}
