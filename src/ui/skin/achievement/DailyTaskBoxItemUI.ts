/*
 * Gives a daily task the common row from taskRow, under its own name.
 */
import { widget } from '#engine';
import { taskRow, taskRowSize } from './taskRow';

export const DailyTaskBoxItemUI = widget('DailyTaskBoxItem', taskRowSize, taskRow);
