import { expect, test } from 'vitest';
import { codeTexts, sourceFiles } from './codeTexts';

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

test('a text that code gives to a control comes in the script of the player', () => {
  const untranslated =
    /(?:\.(?:text|html|prompt) = |\bflyTips\()(?:(?!tr\()[^;\n])*['`][^'`\n]*[\u4e00-\u9fff][^;\n]*;/g;
  const found = sourceFiles().flatMap(({ file, code }) =>
    (code.match(untranslated) ?? []).map((at) => `${file}: ${at}`),
  );
  expect(found).toEqual([]);
});
