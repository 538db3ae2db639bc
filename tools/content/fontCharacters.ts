import { LocalisedConfigFields } from '#content/localisedConfigFields';
import { tables } from '#content/tables';
import { dictionary } from '#content/tables/dictionary';
import { textIn } from './archive';
import { codeTexts, sourceFiles } from './codeTexts';
import { commonCharacters, commonTraditional } from './commonCharacters';
import { serverTexts } from './serverTexts';
import { toTraditional } from './traditional';

/** Tables that nobody reads before the home screen stands. Their characters come with the second font files. */
const laterTables = new Set([
  'achievement_type',
  'age_index',
  'card_type',
  'circle_of_friends',
  'clothes_type',
  'cram_school_course',
  'event_pk',
  'gift_type',
  'illustration_type',
  'out_item',
  'partner_fetter',
  'partner_gift',
  'partner_lost_item',
  'partner_movie',
  'partner_npc_type',
  'partner_talk',
  'partner_topic',
  'redpacket_talk',
  'school_question_type',
  'school_type',
  'specialty_type',
  'stage_evaluation',
  'story_type',
]);

/** Dialogs and cards of other hosts, which write them with letters of their own. */
const HOST_TEXTS = 'src/platform/miniGame/';

export interface FontCharacters {
  /** In the files that the game waits for before its first text. */
  first: string;
  /** In the files that follow once the home screen stands. */
  later: string;
}

const keys = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join('');
const marks = '，。！？：；、（）《》【】“”‘’「」『』…—～·×￥％＋－／　';

/** The characters of each language: first those of the early screens, then all others that it shows or players type. */
export function editionCharacters(): Record<'cn' | 'cht', FontCharacters> {
  const pairs = Object.values(dictionary).map((text) =>
    typeof text === 'string' ? [text, toTraditional(text)] : text,
  );
  const code = sourceFiles()
    .filter(({ file }) => !file.startsWith(HOST_TEXTS))
    .flatMap(codeTexts)
    .map(({ text }) => text);
  const early = code.join('') + tableTexts((name) => !laterTables.has(name));
  const late = tableTexts((name) => laterTables.has(name)) + serverTexts().join('') + commonCharacters();
  return {
    cn: split(pairs.map(([simplified]) => simplified).join('') + early, late),
    cht: split(
      pairs.map(([, traditional]) => traditional).join('') + toTraditional(early),
      toTraditional(late) + commonTraditional(),
    ),
  };
}

function tableTexts(isWanted: (table: string) => boolean): string {
  return Object.entries(tables)
    .filter(([name]) => isWanted(name))
    .flatMap(([name, rows]) =>
      (LocalisedConfigFields[name] ?? []).flatMap((column) => rows.map((row) => textIn(row, column))),
    )
    .join('');
}

function split(early: string, late: string): FontCharacters {
  const first = distinct(keys + marks + early);
  const isFirst = new Set(first);
  return { first, later: distinct(late).replace(/./gu, (character) => (isFirst.has(character) ? '' : character)) };
}

/** The characters of a text, each once and in a fixed order, without line breaks and the like. */
function distinct(text: string): string {
  return [...new Set(text)]
    .filter((character) => character >= ' ')
    .sort()
    .join('');
}
