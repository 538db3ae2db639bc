import { tables } from '#content/tables';
import type { Game } from '../driver/Game';
import { beginMatch, challenged, letPass, tapInMatch } from '../support/matches';
import { played, type Scene } from './scene';

/** About morality, against 王阿姨, at kindergarten. */
const MATCH = 301;
const ABILITIES = [4, 5, 17, 29, 41];
const CHANGE_THEME = 93;
const CARD = 'Battle > cardBox > imgFront';

/** A match with these cards, seen without the testers' buttons. */
const match = (name: string, cards: number[], act: (game: Game) => Promise<unknown>, record = {}) =>
  played(name, challenged(MATCH, cards, record), async (game) => {
    await beginMatch(game, MATCH);
    await game.page.evaluate(() => Object.assign(window.game.findNode('Battle > DebugBox')!, { visible: false }));
    await act(game);
  });

const untilOpen = (game: Game, screen: string) =>
  letPass(game, `${screen} opens`, async () => (await game.state()).screens.includes(screen));

/** Ends the match at once. */
const end = async (game: Game, button: string) => {
  await game.page.evaluate(() => Object.assign(window.game.findNode('Battle > DebugBox')!, { visible: true }));
  await game.tap(`Battle > DebugBox > ${button}`);
  await game.screen('BattleResult');
};

const opponent = tables.npc_type.get(1)!;
const attacker = { camp: 1, talkAvatarUrl: `npc/${opponent.npc_icon_normal}` };

export default [
  match('Battle, opening talk', ABILITIES, (game) => game.passTime(1500, 100)),
  match('BattleSelectCard', [...ABILITIES, 1, 3], (game) => untilOpen(game, 'BattleSelectCard')),
  match('Battle, hand', [...ABILITIES, 1, 3], async (game) => {
    await tapInMatch(game, 'BattleSelect > btnGo');
    await letPass(game, 'a card can be played', () => game.canTap(CARD));
  }),
  match('BattleSelectAttr', [CHANGE_THEME], async (game) => {
    await tapInMatch(game, 'BattleSelect > btnGo');
    await tapInMatch(game, CARD);
    await untilOpen(game, 'BattleSelectAttr');
  }),
  match('BattleCrit', ABILITIES, async (game) => {
    await game.open('BattleCrit', attacker);
    await game.page.evaluate(() => Object.assign(window.game.findNode('BattleCrit')!, { alpha: 1 }));
  }),
  match('BattleResult, won', ABILITIES, (game) => end(game, 'btnSuccess')),
  match('BattleResult, lost', ABILITIES, (game) => end(game, 'btnFailed')),
] satisfies Scene[];
