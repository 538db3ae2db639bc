import { afterEach, expect, test, vi } from 'vitest';
import { formatAtlasUrl } from '#app/resource/formatPath';
import { chooseLanguage } from './chooseLanguage';
import { LanguageCode, LanguagePath } from './LanguagePath';

afterEach(() => vi.unstubAllGlobals());

function storageWith(language: string | null) {
  const kept = new Map(language ? [['LANGUAGE_TYPE', language]] : []);
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  });
  return kept;
}

test.each([
  { name: 'the stored choice wins over the address', stored: 'en', query: 'cn', language: 'en' },
  { name: 'the address counts on the first run', stored: null, query: 'cn', language: 'cn' },
  { name: 'an unknown language gives way to the default', stored: null, query: 'jp', language: 'cht' },
  { name: 'also when it was stored', stored: 'jp', query: 'cn', language: 'cht' },
  { name: 'nothing is the default, too', stored: null, query: undefined, language: 'cht' },
])('$name', ({ stored, query, language }) => {
  const kept = storageWith(stored);
  chooseLanguage(query);
  expect(LanguagePath.lan).toBe(language);
  expect(kept.get('LANGUAGE_TYPE')).toBe(language);
});

test.each([
  { path: 'home/a.png', formatted: 'cht/res/atlas/home/a.png' },
  { path: 'cht/res/atlas/home/a.png', formatted: 'cht/res/atlas/home/a.png' },
  { path: 'skin/effect/ds.ani', formatted: 'skin/effect_cht/ds.ani' },
  { path: 'https://example.org/face.png', formatted: 'https://example.org/face.png' },
  { path: '', formatted: '' },
])('"$path" leads to "$formatted"', ({ path, formatted }) => {
  LanguagePath.lan = LanguageCode.lan_cht;
  expect(formatAtlasUrl(path)).toBe(formatted);
});
