import type { AllTables } from '#content/tables';
import type { SourceFile } from '../codeTexts';

/** How code names a row of the config table. */
const configRow = /ConfigTable\.CONFIG, (\d+)\b/g;

/** Numbers in the code of a file that stand for a row that nobody has written. */
export function unknownNumbers({ file, code }: SourceFile, { config }: AllTables): string[] {
  return [...code.matchAll(configRow)]
    .filter(([, number]) => !config.get(Number(number)))
    .map((match) => {
      const line = code.slice(0, match.index).split('\n').length;
      return `${file}:${line}: there is no config ${match[1]}.`;
    });
}
