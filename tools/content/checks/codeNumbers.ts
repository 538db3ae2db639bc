import type { AllTables } from '#content/tables';
import type { SourceFile } from '../codeTexts';

/** How code names a text of the dictionary or a row of the config table. */
const named: readonly { pattern: RegExp; table: 'dictionary' | 'config' }[] = [
  { pattern: /ByKey\((?:[\w.]+, )?(\d+)\b/g, table: 'dictionary' },
  { pattern: /ByKey\([^?\n]* \? (\d+) : (\d+)\b/g, table: 'dictionary' },
  { pattern: /ConfigTable\.CONFIG, (\d+)\b/g, table: 'config' },
];

/** Numbers in the code of a file that stand for a text or a row that nobody has written. */
export function unknownNumbers({ file, code }: SourceFile, tables: AllTables): string[] {
  return named.flatMap(({ pattern, table }) =>
    [...code.matchAll(pattern)].flatMap((match) => {
      const missing = match.slice(1).filter((number) => !tables[table].get(Number(number)));
      const line = code.slice(0, match.index).split('\n').length;
      return missing.map((number) => `${file}:${line}: there is no ${table} ${number}.`);
    }),
  );
}
