import type { Rows, TableName, Tables } from '#content/table';
import type { AllTables } from '#content/tables';

/** Finds the rows whose cell names something that isn't there. */
type Check = (tables: AllTables) => string[];

/** Reads the keys out of a cell; without it the cell is the key. Empty cells and 0 name nothing. */
type KeysOf = (cell: string) => string[];

const pairs: KeysOf = (cell) => cell.split(/[_|]/).map((pair) => pair.split(':')[0]!);
const firstOfPair: KeysOf = (cell) => [cell.split(':')[0]!];
const separated: KeysOf = (cell) => cell.split(/[,_]/);

const checks: readonly Check[] = [
  points('work_type', 'work_id', 'work_image'),
  points('work_addition', 'work_id', 'work_image'),
  points('work_addition', 'build_id', 'decorate_train_type', 'build_id'),
  points('decorate_type', 'decorate_id', 'decorate_type'),
  points('decorate_train_type', 'build_id', 'decorate_type', 'build_id'),
  points('decorate_train_type', 'motion_id', 'motion_type'),
  points('gift_type', 'build_id', 'decorate_type', 'build_id'),
  points('decorate_part', 'build_id', 'decorate_type', 'build_id'),
  points('motion_type', 'build_id', 'decorate_type', 'build_id', firstOfPair),
  points('motion_type', 'above_decorate_id', 'decorate_type'),
  points('motion_type', 'cat_motion_id', 'cat_motion_type'),
  points('cat_motion_type', 'above_decorate_id', 'decorate_type'),
  points('out_type', 'motion_id', 'motion_type'),
  points('out_type', 'out_item_id', 'out_item'),
  points('out_type', 'illustration_id', 'illustration_type'),
  points('clothes_type', 'illustration_id', 'illustration_type'),
  points('weekend_clothes', 'clothes_id', 'clothes_type'),
  points('achievement_type', 'card_id', 'card_type'),
  points('achievement_type', 'learn_num', 'decorate_train_type', 'build_id', firstOfPair),
  points('event_pk', 'npc_id', 'npc_type'),
  points('event_pk', 'cards', 'card_type', 'id', separated),
  points('event_pk', 'story_id', 'story_type', 'story_id'),
  points('event_coin', 'story_id', 'story_type', 'story_id'),
  points('illustration_type', 'story_id', 'story_type', 'story_id'),
  points('illustration_type', 'event_friends_id', 'event_condition'),
  points('puzzle_activity', 'activity_id', 'activity_time'),
  points('puzzle_activity', 'gift_package_id', 'gift_package_type'),
  points('puzzle_activity', 'illustration_id', 'illustration_type'),
  points('school_question_type', 'school_id', 'school_type'),
  points('specialty_train', 'specialty_id', 'specialty_type'),
  points('partner_event', 'partner_id', 'partner_npc_type'),
  points('partner_event', 'map_id', 'map_type'),
  points('partner_illustrated', 'story_id', 'story_type', 'story_id'),
  points('partner_topic', 'partner_id', 'partner_npc_type'),
  points('partner_topic', 'after_talk_id', 'partner_talk', 'talk_id'),
  points('partner_talk_condition', 'talk_id', 'partner_talk', 'talk_id'),
  points('partner_lost_item', 'partner_id', 'partner_npc_type'),
  points('partner_gift', 'like', 'partner_npc_type', 'id', separated),
  points('partner_gift', 'dislike', 'partner_npc_type', 'id', separated),
  points('partner_npc_type', 'ending_event_id', 'event_condition'),
  points('partner_npc_type', 'eat_like', 'partner_eat', 'id', separated),
  points('school_type', 'condition', 'train_type', 'type', pairs),
];

/** Every place where a table names a row of another one that isn't there. */
export const brokenReferences = (tables: AllTables): string[] => checks.flatMap((check) => check(tables));

function points<From extends TableName, To extends TableName>(
  from: From,
  column: keyof Tables[From] & string,
  to: To,
  key: keyof Tables[To] & string = 'id' as keyof Tables[To] & string,
  keysOf: KeysOf = (cell) => [cell],
): Check {
  return (tables) => {
    const targets = tables[to] as Rows<Tables[To]>;
    const known = new Set(targets.map((row) => String(row[key])));
    return (tables[from] as Rows<Tables[From]>).flatMap((row) => {
      const cell = row[column];
      if (!cell) return [];
      const missing = keysOf(String(cell)).filter((name) => !known.has(name));
      return missing.map((name) => `${place(from, row, column)}: there is no ${to} with ${key} ${name}.`);
    });
  };
}

/** Where a mistake is: table, key of the row and column. */
export function place(table: string, row: object, column: string): string {
  const id = 'id' in row ? row.id : Object.values(row)[0];
  return `${table} ${id}, ${column}`;
}
