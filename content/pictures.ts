import type { Rows, TableName, Tables } from './table';
import { type AllTables, tables as allTables } from './tables';

/** A picture that a table names, by its path in the game. */
export interface NamedPicture {
  path: string;
  /** Table, key and column, for messages. */
  place: string;
}

/** Every picture that the tables name, whole and with its folder. */
export function tablePictures(tables: AllTables = allTables): NamedPicture[] {
  return sources.flatMap((source) => source(tables));
}

type Source = (tables: AllTables) => NamedPicture[];

const sources: readonly Source[] = [
  pictures('box', ['pic'], () => 'home/'),
  pictures('card_type', ['icon'], () => 'card/'),
  pictures('cash_task', ['pic'], () => 'redbag/'),
  pictures('cat_emoji', ['cat_emoji'], () => 'emoji/', '.png'),
  pictures('cat_inter', ['img_inter'], () => 'petIcon/', '.png'),
  pictures('circle_of_friends', ['image'], () => 'circleImg/'),
  pictures('clean_type', ['image'], (row) => `smallIcon/garbage_${row.stage_id}/`),
  pictures('climb_map', ['img_cell'], () => 'babyRun/'),
  pictures('clothes_type', ['icon'], () => 'clothesIcon/'),
  pictures('clothes_type', ['try_img'], (row) => `stage${row.stage_id}/action/`),
  pictures('cram_school_course', ['teacher_pic'], () => 'npc/'),
  pictures('decorate_type', ['icon'], (row) => `smallIcon/smallIcon_${row.stage_id}/`),
  pictures('decorate_type', ['img'], (row) => `stage${row.stage_id}/bigIcon/`),
  pictures('friend_shop', ['icon'], () => 'common/'),
  pictures('lianliankan', ['pic'], () => 'npc/'),
  pictures('map_type', ['img'], () => 'NpcScene/'),
  pictures('notice', ['pic1', 'pic2'], () => 'notice/'),
  pictures('npc_type', ['npc_icon_normal', 'npc_icon_injured'], () => 'npc/'),
  pictures('out_item', ['icon'], (row) => `outItem/stage_${row.stage_id}/`),
  pictures('partner_eat', ['icon'], () => 'npcDinner/'),
  pictures('partner_illustrated', ['img'], () => 'NpcStudy/'),
  pictures('partner_npc_type', ['study_img', 'movie_img', 'eat_img'], () => 'NpcStudy/'),
  pictures('pay_gasbag', ['icon'], () => 'cz/'),
  pictures('pay_recharge', ['icon'], () => 'cz/'),
  pictures('puzzle_activity', ['img_puzzle'], () => 'circleImg/'),
  pictures('puzzle_activity', ['fragment'], () => 'springPuzzle/'),
  pictures('redpacket_talk', ['icon'], () => 'npc/'),
  pictures('redpacket_visit', ['icon'], () => 'npc/'),
  pictures('room_type', ['img'], (row) => `stage${row.id}/bigIcon/`),
  pictures('school_type', ['teacher_normal', 'teacher_correct'], () => 'npc/'),
  pictures('sign_in_type', ['icon'], () => 'home/'),
  pictures('specialty_type', ['icon'], () => 'geniusIcon/'),
  pictures('stage_evaluation', ['icon'], () => 'head/'),
  pictures('weekend_exchange', ['tag'], () => 'weekend/', '.png'),
  pictures('weekend_puzzle_activity', ['fragment'], () => 'springPuzzle/'),
  pictures('work_image', ['image'], (row) => `stage${row.stage_id}/work/`),
];

/** Cells may hold several names, separated by ",". */
function pictures<Name extends TableName>(
  table: Name,
  columns: readonly (keyof Tables[Name] & string)[],
  folder: (row: Tables[Name]) => string,
  ending = '',
): Source {
  return (tables) =>
    (tables[table] as Rows<Tables[Name]>).flatMap((row) =>
      columns.flatMap((column) => {
        const names = String(row[column] ?? '')
          .split(',')
          .filter(Boolean);
        const [key] = Object.values(row);
        return names.map((name) => ({ path: `${folder(row)}${name}${ending}`, place: `${table} ${key}, ${column}` }));
      }),
    );
}
