// npm run look [-- words]: writes a picture of every screen and state whose name holds one of the words, on each device.
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import type { Game } from '../test/driver/Game';
import { closeBrowser, devices, startGame } from '../test/driver/startGame';
import { type Scene, scene } from '../test/look/scene';

const folder = 'build/look';
const words = process.argv.slice(2).map((word) => word.toLowerCase());

const scenes = await loadScenes();
for (const name of await registeredScreens())
  if (!scenes.some((known) => known.name.split(',')[0] === name)) scenes.push(scene(name, name));

const wanted = scenes.filter(({ name }) => !words.length || words.some((word) => name.toLowerCase().includes(word)));
const pictures = wanted.flatMap((it) =>
  Object.keys(devices).map((device) => ({ it, device: device as keyof typeof devices })),
);
const failed: string[] = [];
await Promise.all(Array.from({ length: Math.ceil(availableParallelism() / 2) }, takePictures));
await closeBrowser();
console.log(`${wanted.length} screens and states are in ${folder}.`);
for (const line of failed) console.error(line);
process.exit(failed.length ? 1 : 0);

async function loadScenes(): Promise<Scene[]> {
  const files = readdirSync('test/look').filter((file) => file.endsWith('.scenes.ts'));
  const modules = await Promise.all(files.map((file) => import(`../test/look/${file}`)));
  return modules.flatMap((module) => module.default as Scene[]);
}

async function registeredScreens() {
  const game = await startGame();
  const names = await game.registeredScreens();
  await game.close();
  return names;
}

async function takePictures(): Promise<void> {
  for (let next = pictures.shift(); next; next = pictures.shift()) {
    const { it, device } = next;
    const file = `${folder}/${it.name.replace(/[^\w]+/g, '-')}-${device}.png`;
    let game: Game | undefined;
    try {
      game = await startGame({ ...it.options, device, isSharp: true });
      await it.show(game);
      await game.rest();
      await game.picture(file);
      if (game.errors.length) failed.push(`${file}: ${game.errors[0]}`);
    } catch (error) {
      failed.push(`${file}: ${(error as Error).message}`);
    } finally {
      await game?.close();
    }
  }
}
