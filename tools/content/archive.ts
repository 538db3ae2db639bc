import { strToU8, zipSync } from 'fflate';
import { numberTexts } from './textNumbers';

export type AnyTables = Readonly<Record<string, readonly object[]>>;
type TextColumns = Readonly<Record<string, readonly string[]>>;

export interface Content {
  /** Rows by table, their texts in simplified Chinese. */
  tables: AnyTables;
  /** Columns that hold texts, by table. */
  textColumns: TextColumns;
}

/** What an archive is made for: the name of the language, its wording of a text, and the texts that code asks for. */
export interface Edition {
  language: string;
  wording: (simplified: string) => string;
  dictionary?: readonly { id: number; value: string }[];
}

/** The archive that the game loads: a JSON file for each table, and the language dictionary its text columns point to. */
export function packContent({ tables, textColumns }: Content, { language, wording, dictionary }: Edition): Uint8Array {
  const numbers = numberTexts(Object.keys(tables).flatMap((name) => textsOf(tables[name]!, textColumns[name])));
  const files: Record<string, readonly object[]> = {
    [`config_dictionary_${language}`]: [...numbers].map(([text, id]) => ({ id, desc: wording(text) })),
  };
  for (const [name, rows] of Object.entries(tables)) files[name] = numbered(rows, textColumns[name], numbers);
  if (dictionary) files.dictionary = dictionary;
  return zipSync(
    Object.fromEntries(
      Object.entries(files).map(([name, rows]) => [`${name}.json`, strToU8(JSON.stringify({ [name]: rows }))]),
    ),
    // The same content must give the same file, whenever it is packed.
    { level: 9, mtime: new Date(2000, 0, 1) },
  );
}

function textsOf(rows: readonly object[], columns: readonly string[] = []): string[] {
  return rows.flatMap((row) => columns.map((column) => textIn(row, column)).filter(Boolean));
}

/** The rows with the texts' numbers in place of the texts. */
function numbered(
  rows: readonly object[],
  columns: readonly string[] = [],
  numbers: ReadonlyMap<string, number>,
): readonly object[] {
  return rows.map((row) => {
    const filled = columns.filter((column) => textIn(row, column));
    return { ...row, ...Object.fromEntries(filled.map((column) => [column, numbers.get(textIn(row, column))])) };
  });
}

export const textIn = (row: object, column: string): string => (row as Record<string, string>)[column] ?? '';
