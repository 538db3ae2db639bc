/*
 * Gives a story task the same row as a daily one.
 */
import { widget } from '#engine';
import { taskRow, taskRowSize } from './taskRow';

export const StoryTaskBoxItemUI = widget('StoryTaskBoxItem', taskRowSize, taskRow);
