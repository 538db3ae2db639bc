import { LocalisedConfigFields } from '#content/localisedConfigFields';
import type { AllTables } from '#content/tables';
import type { Texts } from '#content/texts/texts';
import { textIn } from '../archive';
import { toTraditional } from '../traditional';
import { place } from './references';

/** Most characters that a screen has room for; two digits or Latin letters count as one. */
const longest: Readonly<Record<string, number>> = {
  'clothes_type.desc': 32,
  'clothes_type.name': 8,
  'decorate_train_type.desc': 32,
  'decorate_train_type.name': 7,
  'decorate_type.name': 9,
  'friend_shop.desc': 18,
  'gift_type.desc': 32,
  'gift_type.name': 7,
  'grow_task.context': 22,
  'map_type.name': 7,
  'npc_type.npc_name': 5,
  'out_item.name': 7,
  'partner_npc_type.name': 5,
  'stage_evaluation.evaluation': 6,
  'tips.content': 34,
  'work_image.name': 3,
};

/** Columns that hold several texts, separated by "|". */
const severalTexts = new Set([
  'card_type.talk',
  'circle_of_friends.reply',
  'config.string1',
  'decorate_train_type.purchase_explain',
  'decorate_train_type.use_explain',
]);

/** All that rich text understands. */
const markup = /<br\/?>|<\/?b>|<\/?span[^<>]*>|<\/?img[^<>]*>|&nbsp;/g;

export function brokenTexts(tables: AllTables, dictionary: Texts): string[] {
  const inTables = Object.entries(LocalisedConfigFields).flatMap(([name, columns]) =>
    columns.flatMap((column) =>
      (tables[name as keyof AllTables] ?? []).flatMap((row) => {
        const text = textIn(row, column);
        const mistakes = [...mistakesIn(text, `${name}.${column}`), ...strayMarks(text)];
        return mistakes.map((mistake) => `${place(name, row, column)}: ${mistake} "${text}"`);
      }),
    ),
  );
  const inDictionary = Object.entries(dictionary).flatMap(([id, entry]) => {
    const [simplified, traditional] = typeof entry === 'string' ? [entry, toTraditional(entry)] : entry;
    const mistakes = mistakesIn(simplified, 'dictionary.value');
    if (placeholders(simplified) !== placeholders(traditional)) mistakes.push('the languages have other placeholders.');
    return mistakes.map((mistake) => `dictionary ${id}: ${mistake} "${simplified}"`);
  });
  return [...inTables, ...inDictionary];
}

function mistakesIn(text: string, column: string): string[] {
  const mistakes: string[] = [];
  const plain = text.replace(markup, '');
  if (/[<>&\t]/.test(plain)) mistakes.push('markup that no screen understands.');
  if (/\p{Extended_Pictographic}/u.test(plain)) mistakes.push('a picture character, which the fonts lack.');
  if (plain.includes('|') && !severalTexts.has(column)) mistakes.push('"|" separates texts.');
  const room = longest[column];
  if (room && widthOf(plain) > room) mistakes.push(`longer than ${room} characters.`);
  return mistakes;
}

/** Habits of the game's own texts, which some of the older ones in the dictionary don't keep. */
function strayMarks(text: string): string[] {
  const mistakes: string[] = [];
  if (/[\u4e00-\u9fff][,!?;:]/.test(text)) mistakes.push('marks are full width.');
  if (/！！|~~|。。/.test(text)) mistakes.push('one mark is enough.');
  if (/[\u4e00-\u9fff] +\d|\d +[\u4e00-\u9fff]/.test(text)) mistakes.push('no blanks beside digits.');
  return mistakes;
}

const placeholders = (text: string): string => (text.match(/\{\w+\}/g) ?? []).sort().join(' ');

const widthOf = (text: string): number =>
  [...text].reduce((sum, character) => sum + (character < '\u2000' ? 0.5 : 1), 0);
