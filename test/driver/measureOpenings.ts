import { collector } from '../support/collector';
import { goHome } from '../support/home';
import { beginMatch, challenged, FIRST_CARD, letPass, tapInMatch } from '../support/matches';
import { reconnect } from '../support/reconnect';
import { frameCosts, playOnPhone } from './frameCosts';
import type { Game } from './Game';
import type { ScreenName } from './pageSide';
import { type GameOptions, startGame } from './startGame';

interface Opening {
  what: string;
  options?: GameOptions;
  /** What comes before isn't measured. */
  before?(game: Game): Promise<unknown>;
  open(game: Game): Promise<unknown>;
}

/** A match at kindergarten, and somebody who has learned enough for it. */
const MATCH = 301;
const ABILITIES = [4, 5, 17, 29, 41, 1, 3];

const screen = (what: string, name: ScreenName): Opening => ({
  what,
  async open(game) {
    await openScreen(game, name);
    await game.dismiss(name);
  },
});

const openings: Opening[] = [
  {
    what: 'the first hand of a match',
    options: challenged(MATCH, ABILITIES),
    async before(game) {
      await beginMatch(game);
      await letPass(game, 'he chooses his cards', () => game.canTap('BattleSelect > btnGo'));
    },
    async open(game) {
      await tapInMatch(game, 'BattleSelect > btnGo');
      await game.until('a card can be played', () => game.canTap(FIRST_CARD));
    },
  },
  screen('the road of his life', 'Life'),
  screen('the album', 'Illustration'),
  screen('the opponents', 'Pk'),
  screen('the rankings', 'Rank'),
  screen('the shop', 'Mall'),
  {
    what: 'the first scroll of the shop',
    before: (game) => openScreen(game, 'Mall'),
    open: (game) => game.drag('Mall > list', 0, -200),
  },
  screen('the room', 'Decoration'),
  screen('the jobs', 'Working'),
  screen('the wardrobe', 'Clothes'),
  screen('the tasks', 'Achievement'),
  {
    what: 'a login after a lost line',
    async open(game) {
      await game.loseLine();
      await reconnect(game);
    },
  },
];

/** The longest frame as each screen opens for the first time and closes, on a phone, in milliseconds. */
export async function measureOpenings(): Promise<[what: string, longest: number][]> {
  const longest: [string, number][] = [];
  for (const { what, options, before, open } of openings) {
    const game = await startGame(options ?? collector());
    await goHome(game);
    await before?.(game);
    await game.page.waitForLoadState('networkidle');
    await game.rest(2000); // what the home has fetched for later is ready then
    await game.page.evaluate(leaveOutUploads);
    const devtools = await game.page.context().newCDPSession(game.page);
    await playOnPhone(devtools);
    const play = async () => {
      await open(game);
      await game.rest(1500);
    };
    longest.push([what, (await frameCosts(devtools, play, ['FireAnimationFrame', 'FunctionCall'])).at(-1) ?? 0]);
    await game.close();
  }
  return longest;
}

async function openScreen(game: Game, name: ScreenName): Promise<void> {
  await game.open(name);
  await game.screen(name);
  await game.rest();
}

/** Without a graphics card the page itself copies each picture, point by point: nothing that a phone does. */
function leaveOutUploads(): void {
  const gl = WebGL2RenderingContext.prototype;
  const send = gl.texImage2D as (...given: unknown[]) => void;
  gl.texImage2D = function (this: WebGL2RenderingContext, ...given: unknown[]) {
    if (!(given.at(-1) instanceof ImageBitmap)) send.apply(this, given);
  };
}
