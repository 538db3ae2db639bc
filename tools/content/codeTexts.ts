import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export interface CodeText {
  text: string;
  /** File and line, for messages. */
  place: string;
}

/** Comments come first, so that an apostrophe in one doesn't begin a text. */
const token = /\/\*[\s\S]*?\*\/|\/\/[^\n]*|'((?:\\.|[^'\\\n])*)'|"((?:\\.|[^"\\\n])*)"|`((?:\\.|[^`\\])*)`/g;
const chinese = /[\u3400-\u9fff\uff00-\uffef\u3000-\u303f]/;

export interface SourceFile {
  file: string;
  code: string;
}

/** The game's own code, without its tests. */
export function sourceFiles(folder = 'src'): SourceFile[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .sort()
    .map((name) => ({ file: join(folder, name), code: readFileSync(join(folder, name), 'utf8') }));
}

/** Every text in Chinese that stands in the code itself, in layouts and in `tr('...')`, as the game shows it. */
export function codeTexts({ file, code }: SourceFile): CodeText[] {
  if (!chinese.test(code)) return [];
  return [...code.matchAll(token)].flatMap((match) => {
    const written = match[1] ?? match[2] ?? match[3];
    if (!written || !chinese.test(written)) return [];
    const line = code.slice(0, match.index).split('\n').length;
    return [{ text: unescaped(written), place: `${file}:${line}` }];
  });
}

function unescaped(written: string): string {
  return written.replace(/\\(u[\da-f]{4}|.)/gi, (_, code: string) => {
    if (code.length > 1) return String.fromCharCode(Number.parseInt(code.slice(1), 16));
    return { n: '\n', t: '\t' }[code] ?? code;
  });
}
