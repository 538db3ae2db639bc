/*
 * Builds the scenes of the road of life and of the end of a childhood. Two kinds of player feed
 * them: a pupil in the middle of his way, and a graduate on the last day of stage 8 with talents
 * to choose from. The helpers road and pages open their screen, wait for it and let time pass, so
 * each scene adds only what sets it apart, such as a drag or a number of taps.
 */
import { tables } from '#content/tables';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { Game } from '../driver/Game';
import type { GameOptions } from '../driver/startGame';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const able = { morality: 900, wisdom: 2600, physical: 2500, taste: 2400, labour: 900 };
/**
 * The argument is the one difference between the scenes with and without the pass; without it
 * pass_check is 0.
 */
const pupil = (pass_check = 0): GameOptions => ({
  player: household(4, { level: 2, record: { ...able, son_name: '小满', pass_check } }),
});
const talents = [
  { sid: SpecialtyId.EnergyMax, lv: 4, exp: 0 },
  { sid: SpecialtyId.MoodMax, lv: 4, exp: 0 },
  { sid: SpecialtyId.OfflineMoney, lv: 2, exp: 0 },
];
/**
 * Only talents is replaced among the sections of the last day; a scene may pass a shorter list to
 * change what is offered.
 */
const graduate = (known = talents): GameOptions => {
  const { record, sections } = lastDayOf(8, { ...able, name: '小满妈妈' });
  return { player: { record, sections: { ...sections, talents: known } } };
};

/** The road comes to rest where he is. */
const road = (name: string, options: GameOptions, more?: (game: Game) => Promise<unknown>) =>
  played(name, options, async (game) => {
    await game.open('Life');
    await game.screen('Life');
    await game.passTime(1200, 50);
    // Runs after the road has come to rest, so a drag or a jump isn't undone by the opening
    // movement.
    await more?.(game);
  });

/** The last pages of a childhood: so many taps after the first line. */
const pages = (name: string, ending: { job: number; wife: number }, taps: number, seconds = 3) =>
  played(name, graduate(), async (game) => {
    await game.open('EndingDesc', { flag: 0, ...ending });
    await game.screen('EndingDesc');
    // Each tap gets 1.1 seconds for the next line to appear: 8 taps take 8.8 seconds, and 3 more
    // pass at the end.
    for (let tap = 0; tap < taps; tap++) {
      await game.tapAt({ x: 180, y: 250 });
      await game.passTime(1100, 100);
    }
    await game.passTime(seconds * 1000, 100);
  });

/**
 * The LifeAdd scene passes this row together with a received record that carries the same id.
 */
const firstTask = tables.grow_task.find((row) => row.stage_id === 1)!;

export default [
  road('Life, newborn', { player: household(1, { level: 1, record: { exp: 3 } }) }),
  road('Life, rewards wait', pupil()),
  road('Life, with the pass', pupil(1)),
  road('Life, pass on sale', { ...pupil(), host: 'test' }),
  road('Life, last day of a stage', { player: lastDayOf(1) }, (game) => game.drag('Life > listLife', 0, -260)),
  road('Life, at its end', graduate(), (game) =>
    game.page.evaluate(() => {
      const list = window.game.findNode('Life > listLife') as unknown as { scroll: number; maxScroll: number };
      // Jumps to the end instead of dragging, so it holds for a road of any length.
      list.scroll = list.maxScroll;
    }),
  ),
  scene('LifeAdd', 'LifeAdd', pupil(), firstTask, { stask_id: firstTask.id, received: 1 }),
  scene('Ending, three offers', 'Ending', graduate()),
  scene('Ending, one offer', 'Ending', graduate([{ sid: SpecialtyId.EnergyMax, lv: 0, exp: 0 }])),
  pages('EndingDesc, wedding', { job: 18, wife: 5 }, 8),
  pages('EndingDesc, wedding photo', { job: 18, wife: 5 }, 11),
  pages('EndingDesc, without a wedding', { job: 11, wife: 0 }, 7),
  pages('EndingDesc, his days', { job: 11, wife: 0 }, 15),
  pages('EndingDesc, last question', { job: 7, wife: 0 }, 30),
] satisfies Scene[];
