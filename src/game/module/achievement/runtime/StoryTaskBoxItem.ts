import { baseOf } from '#engine';
import { TaskState } from '#protocol/enums/TaskState';
import { StoryTaskBoxItemUI } from '#ui/skin/achievement/StoryTaskBoxItemUI';
import { showTask, type Task } from './showTask';

export interface StoryTask extends Task {
  /** Fetches the reward. */
  claim(): void;
}

/** Something that a story asks of the player. */
export class StoryTaskBoxItem extends baseOf(() => StoryTaskBoxItemUI) {
  private task?: StoryTask;

  constructor() {
    super();
    this.btnGet.onTap(() => {
      if (this.task?.state === TaskState.Available) this.task.claim();
    });
  }

  show(task: StoryTask): void {
    this.task = task;
    showTask(this, task);
  }
}
