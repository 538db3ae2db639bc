import { tables } from '#content/tables';
import type { List } from '#engine';
import type { Game } from '../driver/Game';

/** Each stage of the road begins with its picture and ends with its gate. */
const placesOf = (stage: number) =>
  new Set(tables.grow_task.filter((row) => row.stage_id === stage).map((row) => row.number));
const rowsBefore = (stage: number): number => (stage > 1 ? rowsBefore(stage - 1) + placesOf(stage - 1).size + 2 : 0);
/** The row of a task's place, and of what comes after the last one in a stage. */
export const rowOfPlace = (stage: number, place: number): number =>
  rowsBefore(stage) + 1 + [...placesOf(stage)].indexOf(place);
export const gateOf = (stage: number): number => rowsBefore(stage + 1) - 1;

/** Opens the road of his life and scrolls to one of its rows. */
export async function walkTo(game: Game, row: number): Promise<void> {
  if (!(await game.state()).screens.includes('Life')) await game.tap('Home > imgUpgrade');
  await game.screen('Life');
  await game.passTime(1000, 100);
  await game.page.evaluate((to) => (window.game.findNode('Life > listLife') as unknown as List).scrollTo(to), row - 2);
}

/** On the last day of a stage: through its gate, up to the pictures of how he grows. */
export async function growUp(game: Game): Promise<void> {
  const gate = gateOf((await game.record()).stage);
  await walkTo(game, gate);
  await game.tap(`Life > item${gate} > btnUpgrade`);
  await game.tap('LifeUpgrade > btnConfirm');
  await game.tap('ComTips > btnConfirm');
  await game.screen('Upgrade');
}

/** The parents talk until the player has tapped so many lines away. */
export async function listen(game: Game, lines: number): Promise<void> {
  for (let line = 0; line < lines; line++) {
    await game.passTime(4000, 100);
    await game.waitFor('Upgrade > spContinue');
    await game.tapAt({ x: 180, y: 250 });
  }
}
