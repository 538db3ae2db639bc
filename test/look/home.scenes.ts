/*
 * Builds the scenes of the home screen, from a newborn's to that of a schoolboy with nearly
 * everything. Record fields set what the screen has to show, and the steps differ in how much is
 * forced: goHome leaves the screen as the game draws it, showAll turns on hidden buttons, and
 * unfold also opens the column. Times are counted from the fixed TODAY, so what is running has the
 * same time left on every run.
 */
import { tables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Game } from '../driver/Game';
import { TODAY } from '../driver/today';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, type Scene } from './scene';

/** A schoolboy whose parents have come some way. */
const schoolboy = (record: Partial<PlayerRecord> = {}) =>
  household(4, {
    level: 3,
    studyItems: 6,
    record: {
      exp: 7 * 365 + 128,
      morality: 11000,
      wisdom: 15000,
      physical: 8000,
      taste: 6500,
      labour: 9700,
      energy_num: 64,
      mood_user: 60,
      ...record,
    },
  });

/** A study of five minutes that has just begun. */
const studying = { learn_id: 20041, learn_exp: 20 };

/** Half an hour from now, in the server's seconds. */
const soon = TODAY / 1000 + 1800;
/**
 * The trip has to be one of the schoolboy's own stage; its id goes into out_id together with a
 * return time.
 */
const trip = tables.out_type.find((row) => row.stage_id === 4 && row.time === 60)!;

/** Shows every button, also those of features that this player doesn't have: there must be room for all. */
async function showAll(game: Game): Promise<void> {
  // The buttons exist only once the home screen is up, so this has to come first.
  await goHome(game);
  // One of the two panels, and no buttons that only other hosts have.
  const others = ['viewState', 'homeOutState', 'viewAppGame', 'viewMoreGame', 'viewRecommended', 'viewFollow'];
  // The function runs in the browser page and can't see this module's variables, which is why the
  // exceptions are handed over as an argument.
  await game.page.evaluate((notAtOnce) => {
    const groups = ['sortImgTop', 'sorImgRight', 'sorImgLeft', 'BOTTOM_LEFT > column', 'BOTTOM_CENTER > spBc'];
    for (const group of groups) {
      for (const child of window.game.findNode(`Home > ${group}`)!.children) {
        // Nodes on the list are left as they are, not hidden, so the panel the game has chosen
        // stays.
        if (!notAtOnce.includes(child.label!)) child.visible = true;
      }
    }
    // These stand outside the groups above and are turned on by name; a name that isn't found
    // throws here.
    for (const node of ['btnOut', 'viewCollect', 'imgSetting']) window.game.findNode(`Home > ${node}`)!.visible = true;
    for (const child of window.game.findNode('Home > viewCollect > column')!.children) child.visible = true;
  }, others);
}

async function unfold(game: Game): Promise<void> {
  // Makes viewCollect visible first, since its button is tapped next.
  await showAll(game);
  await game.tap('Home > viewCollect > btn');
}

/**
 * Later fields override the schoolboy's own. With the teacher and the robot, learn_buff ends 1800
 * seconds after TODAY and age_buff_time 1300 earlier, so 500 seconds after it.
 */
const scenes: Scene[] = [
  played('Home, newborn', { player: { record: { guide: 5, guide_func: 16383 } } }, goHome),
  played('Home, column of a newborn', { player: { record: { guide: 5 } } }, async (game) => {
    await goHome(game);
    // Tapped without showAll, so the column holds just what a newborn gets.
    await game.tap('Home > viewCollect > btn');
  }),
  played('Home, much litter', { player: schoolboy({ garbage_num: 18 }) }, goHome),
  played('Home, schoolboy', { player: schoolboy() }, goHome),
  played('Home, every button', { player: schoolboy(studying) }, showAll),
  played('Home, every button, traditional', { player: schoolboy(studying), language: 'cht' }, showAll),
  played('Home, column open', { player: schoolboy() }, unfold),
  played('Home, studying', { player: schoolboy(studying) }, goHome),
  played('Home, outside', { player: schoolboy({ out_id: trip.id, out_time: soon }) }, showAll),
  played(
    'Home, with a teacher and a robot',
    { player: schoolboy({ ...studying, learn_buff: soon, age_buff_time: soon - 1300 }) },
    showAll,
  ),
  played('Home, tired and sad', { player: schoolboy({ energy_num: 18, mood_user: 5 }) }, goHome),
  played(
    'Home, most of everything',
    {
      player: schoolboy({
        exp: 7 * 365 + 364,
        money: 999_990_000,
        flower: 5000,
        morality: 80000,
        wisdom: 75999,
        energy_num: 100,
        mood_user: 100,
      }),
    },
    goHome,
  ),
];

export default scenes;
