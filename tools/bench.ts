// npm run bench: measures the built game and prints the figures beside their aims.
import { aims, measure, measureHosts, measureWarmVisit } from '../test/driver/measure';
import { measureGames } from '../test/driver/measureGames';
import { measureMemory } from '../test/driver/measureMemory';
import { measureOpenings } from '../test/driver/measureOpenings';
import { closeBrowser } from '../test/driver/startGame';

const figures = await measure();
const warmVisitMs = await measureWarmVisit();
const hosts = await measureHosts();
const games = await measureGames();
const openings = await measureOpenings();
const memoryBytes = await measureMemory();
await closeBrowser();

const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;
const megabytes = (bytes: number) => `${(bytes / 1e6).toFixed(2)} MB`;
const kilobytes = (bytes: number) => `${(bytes / 1e3).toFixed(0)} KB`;
const milliseconds = (ms: number) => `${ms.toFixed(2)} ms`;

const rows: [what: string, value: string, aim: string][] = [
  ['Home screen usable, first visit', seconds(warmVisitMs), seconds(aims.visitMs)],
  ['  in a browser just started', seconds(figures.coldVisitMs), ''],
  ['Home screen usable, second visit', seconds(figures.secondVisitMs), seconds(aims.visitMs)],
  ['Loaded until then', megabytes(figures.loadedBytes), megabytes(aims.loadedBytes)],
  ...Object.entries(hosts).map(([host, bytes]): [string, string, string] => [`  on ${host}`, megabytes(bytes), '']),
  ['Script a frame at home', milliseconds(figures.scriptMsPerFrame), milliseconds(aims.scriptMsPerFrame)],
  ...games.map(([game, { usual, long }]): [string, string, string] => [
    `  in ${game}, on a phone`,
    milliseconds(usual),
    `16 ms; 1 in 100 takes ${milliseconds(long)}`,
  ]),
  ['Longest frame on a phone, with', '', ''],
  ...openings.map(([what, longest]): [string, string, string] => [
    `  ${what}`,
    milliseconds(longest),
    milliseconds(aims.longestFrameMs),
  ]),
  ['Memory of a small phone', megabytes(memoryBytes), megabytes(aims.memoryBytes)],
  ['Heap at home', megabytes(figures.heapAtHome), ''],
  ['Left behind by fifty screens', kilobytes(figures.growthBytes), kilobytes(aims.growthBytes)],
];
for (const [what, value, aim] of rows) console.log(`${what.padEnd(34)}${value.padStart(10)}${aim && `   aim ${aim}`}`);
