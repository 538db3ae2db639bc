import { stories } from '../items/stories';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    story_type: StoryTypeRow;
  }
}

/** A line of a story; lines with one `story_id` follow one another. */
export interface StoryTypeRow {
  id: number;
  story_id: number;
  /** 0: the beginning, 1: after the first choice, 2: after the second. */
  type: number;
  name: string;
  /** Picture in the folder "npc". */
  icon: string;
  /** 0: nobody, 1: head on the left, 2: head on the right, 3 and 4: whole figure. */
  icon_place: number;
  text: string;
  option1: string;
  option2: string;
}

export default table(
  'story_type',
  Object.entries(stories).flatMap(([storyId, lines]) =>
    lines.map(
      ([{ name, icon, side }, text], index): StoryTypeRow => ({
        id: Number(storyId) * 100 + index + 1,
        story_id: Number(storyId),
        type: 0,
        name,
        icon,
        icon_place: side === 'left' ? 1 : 2,
        text,
        option1: '',
        option2: '',
      }),
    ),
  ),
);
