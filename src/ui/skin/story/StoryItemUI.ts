import { label } from '#engine';
import { colours } from '#ui/kit';
import { storyBox, storyText } from './storyBox';

export const StoryItemUI = storyBox('StoryItem', label({ ...storyText, color: colours.ink }));
