import { afterEach, expect, test } from 'vitest';
import { putIntoOwnScript, useServerTexts } from './serverTexts';

afterEach(() => useServerTexts({}));

test('what the server says comes in the script of the player, what players write as they wrote it', () => {
  useServerTexts({ 慢慢来: '慢慢來' });
  const message = {
    name: '慢慢来',
    face: null,
    notes: [{ time: 5, text: '慢慢来吧' }, { text: '慢慢来' }],
    flag: true,
  };
  putIntoOwnScript(message);
  expect(message).toEqual({
    name: '慢慢來',
    face: null,
    notes: [{ time: 5, text: '慢慢来吧' }, { text: '慢慢來' }],
    flag: true,
  });
});
