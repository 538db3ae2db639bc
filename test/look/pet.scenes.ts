/*
 * Builds the scenes of the cat, all on a household of stage 3 whose closeness, mood and money can
 * be changed for each scene. The plays come from the table rows of the same stage. Scenes at home
 * wait for a bubble or for the screen that tells that the cat is away; the others open their
 * screen directly.
 */
import { tables } from '#content/tables';
import type { Game } from '../driver/Game';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const plays = tables.cat_inter.filter((play) => play.stage_id === 3);
/**
 * Matches the name exactly as it is written in the table; the ids of the found rows are then used
 * in the scenes.
 */
const named = (name: string) => plays.find((play) => play.inter_name === name)!;
const food = named('喂食');
const ball = named('猫球');

const owner = (record = {}) => {
  const player = household(3, { level: 3, studyItems: 4, record: { close: 260, mood: 6, money: 4e8, ...record } });
  // Written straight onto the household's sections, which must therefore exist. Two balls are
  // owned and no food, so the same schedule screen can show a play to buy and one already in hand.
  player.sections!.petItems = { [ball.id]: { act_id: ball.id, act_num: 2, act_use: 0 } };
  return player;
};
const home = { player: owner() };

/** Waits at home until the cat wishes for something or brings a gift. */
const bubbles = (game: Game) => game.waitFor('Home / TOP_LEFT > Room > PopIconTips');

export default [
  played('Cat, wishes', home, bubbles),
  played('Cat, brings a gift', { player: owner({ mood: 12 }) }, bubbles),
  played('Cat, away', { player: owner({ close: -10 }) }, (game) => game.screen('PetFind')),
  scene('PetSchedule, to buy', 'PetSchedule', home, food),
  scene('PetSchedule, owned', 'PetSchedule', home, ball),
  scene('PetSchedule, gift', 'PetSchedule', home, null, true),
  scene('PetFind', 'PetFind', home),
  scene('PetReward', 'PetReward', home, 2, ball.id),
] satisfies Scene[];
