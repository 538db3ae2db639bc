import { BattleCamp } from '#protocol/enums/BattleCamp';
import type { Game } from '../driver/Game';
import { beginMatch, challenged, FIRST_CARD, letPass, playToTheEnd, tapInMatch } from '../support/matches';
import { played, type Scene } from './scene';

/** About morality, against 王阿姨, at kindergarten. */
const MATCH = 301;
const ABILITIES = [4, 5, 17, 29, 41];
const MORALITY = [4, 58, 59, 60, 61];
const CHANGE_THEME = 93;

const match = (name: string, cards: number[], act: (game: Game) => Promise<unknown>) =>
  played(name, challenged(MATCH, cards), async (game) => {
    await beginMatch(game);
    await act(game);
  });

const untilOpen = (game: Game, screen: string) =>
  letPass(game, `${screen} opens`, async () => (await game.state()).screens.includes(screen));

/** Held in the middle of its second. */
const crit = played('BattleCrit', {}, async (game) => {
  await game.open('BattleCrit', { camp: BattleCamp.Self, talkAvatarUrl: 'npc/ba_diss.jpg' });
  const hold = () => {
    const splash = window.game.UIManager.getView(window.game.ScreenId.BattleCrit)!;
    if (splash.view) splash.ui.ani1.stop(8);
    return splash.isShow;
  };
  await game.until('the splash is there', () => game.page.evaluate(hold));
});

export default [
  crit,
  match('Battle, opening talk', ABILITIES, (game) => game.passTime(1500, 100)),
  match('BattleSelectCard', [...ABILITIES, 1, 3], (game) => untilOpen(game, 'BattleSelectCard')),
  match('Battle, hand', [...ABILITIES, 1, 3], async (game) => {
    await tapInMatch(game, 'BattleSelect > btnGo');
    await letPass(game, 'a card can be played', () => game.canTap(FIRST_CARD));
  }),
  match('BattleSelectAttr', [CHANGE_THEME], async (game) => {
    await tapInMatch(game, 'BattleSelect > btnGo');
    await tapInMatch(game, FIRST_CARD);
    await untilOpen(game, 'BattleSelectAttr');
  }),
  match('BattleResult, won', MORALITY, playToTheEnd),
  match('BattleResult, lost', [17, 29], playToTheEnd),
] satisfies Scene[];
