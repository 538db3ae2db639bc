// npm run look [-- words]: writes a picture of every screen and state whose name holds one of the words, on each device
// or, where smallPhone, tallPhone or tablet is among the words, on that one.
import { readdirSync } from 'node:fs';
import type { Game } from '../test/driver/Game';
import { closeBrowser, devices, startGame } from '../test/driver/startGame';
import { optionsOf, type Scene, scene } from '../test/look/scene';
import { goHome } from '../test/support/home';

const folder = 'build/look';
const begun = Date.now();
const allDevices = Object.keys(devices) as (keyof typeof devices)[];
const named = allDevices.filter((device) => process.argv.includes(device));
const words = process.argv
  .slice(2)
  .filter((word) => !(word in devices))
  .map((word) => word.toLowerCase());

const scenes = await loadScenes();
for (const name of await registeredScreens())
  if (!scenes.some((known) => known.name.split(',')[0] === name)) scenes.push(scene(name, name));

const wanted = scenes.filter(({ name }) => !words.length || words.some((word) => name.toLowerCase().includes(word)));
const failed: string[] = [];
await Promise.all((named.length ? named : allDevices).map(takePictures));
await closeBrowser();
const seconds = Math.round((Date.now() - begun) / 1000);
console.log(`${wanted.length} screens and states are in ${folder} after ${seconds} s.`);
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

async function takePictures(device: keyof typeof devices): Promise<void> {
  const visits = new Map<unknown, Scene[]>();
  for (const it of wanted) {
    const visitor = typeof it.options === 'function' ? it.options : JSON.stringify(it.options);
    visits.set(visitor, [...(visits.get(visitor) ?? []), it]);
  }
  for (const visit of visits.values()) {
    let game: Game | undefined;
    // Scenes that only open a screen can share a game.
    for (const it of visit.sort((a, b) => Number(a.isPlayed) - Number(b.isPlayed))) {
      const file = `${folder}/${it.name.replace(/[^\w]+/g, '-')}-${device}.png`;
      try {
        if (it.isPlayed) {
          await game?.close();
          game = undefined;
        }
        game ??= await startGame({ ...optionsOf(it), device });
        if (!it.isPlayed) await goHome(game);
        await it.show(game);
        await game.settle();
        await game.picture(file);
        if (!it.isPlayed && !game.errors.length) continue;
        if (game.errors.length) failed.push(`${file}: ${game.errors[0]}`);
      } catch (error) {
        failed.push(`${file}: ${(error as Error).message}`);
      }
      await game?.close();
      game = undefined;
    }
    await game?.close();
  }
}
