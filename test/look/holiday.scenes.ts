/*
 * Builds the scenes of the holiday puzzle, its rewards and the notices. What is on depends on the
 * date, so the scenes of the holiday board fix the time as well as the player. A table of dates is
 * unfolded into a board scene and a detail scene for each further holiday, while the first holiday
 * has scenes of its own. Screens that take a puzzle's state get it as an argument, made up here.
 */
import { tables } from '#content/tables';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import type { Game } from '../driver/Game';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, scene } from './scene';

const schoolboy = household(4, { level: 2, record: { guide: 5, guide_func: 2 ** 14 - 1, flower: 100 } });
/**
 * Months count from zero in a Date, so this is noon on 13 February 2021, in the local time zone.
 */
const THIRD_DAY = new Date(2021, 1, 13, 12).getTime();
/** A day on which each of the other holidays is on. */
const otherHolidays = {
  outing: new Date(2027, 3, 5, 12),
  'Labour Day': new Date(2027, 4, 2, 12),
  'dragon boats': new Date(2027, 5, 9, 12),
  'National Day': new Date(2027, 9, 2, 12),
  'new year': new Date(2027, 0, 1, 12),
};

/**
 * Nine pieces keyed 1 to 9. The count runs 0, 1, 2 and over again, and the first four are
 * composed; piece 1 is thus composed with none to spare, and piece 9 is loose with two.
 */
const half = Object.fromEntries(
  Array.from({ length: 9 }, (_, i) => [i + 1, { fragment: i + 1, num: i % 3, compose: Number(i < 4) }]),
);

/**
 * The finished puzzle whose reward is still open, for the gift screen; its list of pieces stays
 * empty.
 */
const whole = { pid: 1, complete: 1, reward: 0, sub: 0, puzzleArr: [] };

export default [
  played('Daily, holiday', { player: schoolboy, time: THIRD_DAY }, async (game) => {
    await goHome(game);
    await game.open('Daily', DailyTabType.Holiday);
    await game.screen('Daily');
  }),
  ...Object.entries(otherHolidays).flatMap(([name, day]) => {
    // Both scenes of a holiday go through these steps, so the detail scene starts from the very
    // board that the other one shows.
    const openBoard = async (game: Game) => {
      await goHome(game);
      await game.open('Daily', DailyTabType.Holiday);
      // The list has to be there before the detail scene taps its first item.
      await game.waitFor('Daily > listActivity');
    };
    const options = { player: schoolboy, time: day.getTime() };
    return [
      played(`Daily, ${name}`, options, openBoard),
      played(`ActivityDetail, ${name}`, options, async (game) => {
        await openBoard(game);
        await game.tap('Daily > listActivity > item0');
        await game.screen('ActivityDetail');
      }),
    ];
  }),
  played('Home, holiday button', { player: schoolboy, time: THIRD_DAY }, async (game) => {
    await goHome(game);
    await game.page.evaluate(async () => {
      const { stage, looseControls } = window.game;
      // The class is loaded on demand inside the page, so it must be awaited before a button can
      // be made and its width used for centring.
      const button = new (await looseControls()).HomeHolidayActivity();
      button.position.set((stage.width - button.width) / 2, 300);
      stage.root.addChild(button);
    });
  }),
  scene('ActivityHoliday', 'ActivityHoliday', { player: schoolboy, time: THIRD_DAY }),
  played('ActivityDetail', { player: schoolboy, time: THIRD_DAY }, async (game) => {
    await goHome(game);
    const photo = tables.puzzle_activity.get(1);
    // Turns the pieces into the shape the detail screen is given: compose 1 becomes isPin true, so
    // places 1 to 4 are pinned.
    const puzzleArr = Object.values(half).map((piece) => ({
      puzzPos: piece.fragment,
      num: piece.num,
      isPin: !!piece.compose,
    }));
    await game.open('ActivityDetail', photo, { pid: 1, complete: 0, reward: 0, sub: 0, puzzleArr });
    await game.screen('ActivityDetail');
  }),
  scene('FragmentReward', 'FragmentReward', { player: schoolboy }, 1, 5),
  scene('ActivityFriendFragment', 'ActivityFriendFragment', { player: schoolboy }, 1, 7, 1, 5),
  scene('ActivityFriendFragment, asked', 'ActivityFriendFragment', { player: schoolboy }, 2, 7, 1, 5),
  scene('ActivityGift', 'ActivityGift', { player: schoolboy }, tables.puzzle_activity.get(1), whole),
  scene('Notice', 'Notice', { player: schoolboy }),
  scene(
    'NoticeReward',
    'NoticeReward',
    { player: schoolboy },
    tables.notice.find(({ reward }) => reward),
  ),
  scene('NoticeDetail', 'NoticeDetail', { player: schoolboy }, true, tables.notice.get(1)?.pic1),
  scene('Urge', 'Urge', { player: schoolboy }, 3),
];
