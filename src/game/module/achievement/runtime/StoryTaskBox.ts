import { baseOf } from '#engine';
import { StoryTaskBoxUI } from '#ui/skin/achievement/StoryTaskBoxUI';
import type { StoryTask } from './StoryTaskBoxItem';

/** What stories ask of the player. */
export class StoryTaskBox extends baseOf(() => StoryTaskBoxUI) {
  init(tasks: readonly StoryTask[]): void {
    this.listData.items = tasks;
    this.labNone.visible = tasks.length === 0;
  }
}
