import type { Tables } from './table';

/**
 * What the start and the home read. All other tables travel in a second archive, which comes when the home stands.
 * Every byte in here is one that each player waits for.
 */
export const firstTables: readonly (keyof Tables)[] = [
  'achievement_type',
  'activity_time',
  'ad_type',
  'age_exp',
  'age_type',
  'cat',
  'cat_emoji',
  'cat_inter',
  'cat_motion_type',
  'clean_type',
  'clothes_type',
  'config',
  'daily_task_type',
  'decorate_part',
  'decorate_train_type',
  'decorate_type',
  'gift_type',
  'grow_task',
  'mainline_task',
  'motion_type',
  'notice',
  'npc_type',
  'out_item',
  'out_type',
  'redpacket',
  'room_type',
  'shop_type',
  'sign_in_type',
  'specialty_train',
  'stage_evaluation',
  'train_type',
  'work_type',
];
