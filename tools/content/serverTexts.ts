import { tables } from '#content/tables';
import { codeTexts, sourceFiles } from './codeTexts';

/** What nobody may say, and what only tests say. */
const unsaid = /^server\/(text|testing|testDoor)\//;
const contentRead = /'#(content\/(?:items|economy)\/.+)'/g;

/**
 * What the server itself says to players, always in simplified Chinese: texts in its code and in the content files that
 * it reads, such as the families of the yard, and the names of those who draw for the contest.
 */
export function serverTexts(): string[] {
  const server = sourceFiles('server').filter(({ file }) => !unsaid.test(file));
  const read = new Set(server.flatMap(({ code }) => [...code.matchAll(contentRead)].map(([, path]) => `${path}.ts`)));
  const content = sourceFiles('content').filter(({ file }) => read.has(file));
  const painters = tables.fan_works.map(({ player_name }) => player_name);
  return [...[...server, ...content].flatMap(codeTexts).map(({ text }) => text), ...painters];
}
