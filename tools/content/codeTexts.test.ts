import { expect, test } from 'vitest';
import { codeTexts } from './codeTexts';

test('finds the texts that the game shows, as it shows them, and no comments', () => {
  const code = [
    "// it's a note about 睡觉",
    "label({ text: '第一行\\n第二行' }); /* '不是' */",
    `tr("他说'好'"); rich({ html: \`第三\` });`,
    "const path = 'home/a.png'; // '注释'",
  ].join('\n');
  expect(codeTexts({ file: 'a.ts', code })).toEqual([
    { text: '第一行\n第二行', place: 'a.ts:2' },
    { text: "他说'好'", place: 'a.ts:3' },
    { text: '第三', place: 'a.ts:3' },
  ]);
});
