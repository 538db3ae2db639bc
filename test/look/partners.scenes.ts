/*
 * Builds the scenes of the partners in town: the map, talks, gifts, lost things, stories and
 * outings. One helper makes a player of a given stage with favours, past events and found items,
 * and sets some partners in places on the map. Most scenes share the stage 6 player; a few take a
 * later stage because their screen is about it. Longer scenes go through meet first, which opens a
 * talk and lets the greeting finish before a button is tapped.
 */
import { tables } from '#content/tables';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { Game } from '../driver/Game';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

/**
 * By position: the first number belongs to partner 1, the last to partner 8.
 */
const favours = [186, 127, 48, 64, 96, 30, 52, 18];
/**
 * Four things of stage 6, which are counted as found but not given back whatever the stage of the
 * player.
 */
const lost = tables.partner_lost_item.filter(({ stage_id }) => stage_id === 6).slice(0, 4);

/** Somebody who has lived through a good deal with his partners, three of whom are in town. */
function inTown(stage: number, record = {}, standing: readonly number[] = [7, 5, 8]) {
  // The places of the player's own stage, in table order; standing refers to them by position.
  const places = tables.map_type.filter(({ stage_id }) => stage_id === stage);
  const player = household(stage, {
    level: 3,
    record: {
      name: '早睡的妈妈',
      exp: tables.partner_lost_item.findLast(({ stage_id }) => stage_id === stage)!.exp,
      guide: 5,
      guide_func: -1,
      mod_num: 12,
      flower: 326,
      morality: 11000,
      wisdom: 15000,
      physical: 8000,
      taste: 6500,
      labour: 9700,
      ...record,
    },
  });
  // What partners 1 to 4 told in stage 6, talks left out. Later stages get the same past.
  const lived = tables.partner_event.filter(
    ({ type, partner_id, stage_id }) => partner_id < 5 && stage_id === 6 && type !== NpcEventType.Talk,
  );
  const partners = {
    partners: favours.map((num, index) => {
      // The position in standing picks the place: with [7, 5, 8], partner 7 gets the first and
      // partner 5 the second. A partner who isn't listed gives index -1, so no place is found and
      // pos becomes 0.
      const place = places[standing.indexOf(index + 1)];
      return { npc_id: index + 1, num, pos: place?.id ?? 0 };
    }),
    events: lived.map(({ id, type, partner_id }) => ({ id, type, npc_id: partner_id, line_id: NpcEventLine.LINE_1 })),
    lostItems: Object.fromEntries(lost.map(({ id }) => [id, { get: 1, give: 0 }])),
  };
  // The stage's household keeps its other sections; only partners is put in.
  return { player: { ...player, sections: { ...player.sections, partners } } };
}

const partner = (id: number) => tables.partner_npc_type.get(id)!;
const place = (id: number) => tables.map_type.get(id)!;
/**
 * Made once and handed to many scenes, so a scene that needs something different calls inTown
 * again and doesn't alter this one.
 */
const pupil = inTown(6);
/**
 * The first event of the picture kind; the story scenes open it by id, and the locked favour scene
 * takes the row and its stage.
 */
const photo = tables.partner_event.find(({ type }) => type === NpcEventType.Illu)!;

/** Her greeting has been said. */
async function meet(game: Game, friend: number, spot: number): Promise<void> {
  // The partner and the place are given by id and passed as whole rows, whether or not the
  // player's own record has that partner standing there.
  await game.open('NpcChat', partner(friend), place(spot));
  await game.screen('NpcChat');
  await game.passTime(5000, 100);
}

export default [
  scene('NpcMap', 'NpcMap', pupil),
  scene('NpcMap, university', 'NpcMap', inTown(8)),
  played('NpcMap, more is expected', inTown(6, { physical: 0 }, [7]), async (game) => {
    await game.open('NpcMap');
    await game.tap('NpcMap > IconNpc > btnChat');
    await game.passTime(1000, 50);
  }),
  played('NpcChat', pupil, (game) => meet(game, 7, 1)),
  played('NpcChat, university', inTown(8), (game) => meet(game, 7, 7)),
  // The town is where it is found out who has something to tell.
  played('NpcChat, something to tell', pupil, async (game) => {
    await game.open('NpcMap');
    await game.screen('NpcMap');
    await meet(game, 5, 2);
  }),
  played('NpcGift', pupil, async (game) => {
    await meet(game, 5, 2);
    // The same button leads on according to the place: here, at place 2, to the gifts, and at
    // place 3 to the topics.
    await game.tap('NpcChat > btnGongNeng');
    await game.screen('NpcGift');
  }),
  played('NpcChat, a present', pupil, async (game) => {
    await meet(game, 5, 2);
    await game.tap('NpcChat > btnGongNeng');
    // The gift list has to be open from the tap before, as its first button is what gives the
    // present.
    await game.tap('NpcGift > gift1 > btnBuy');
    await game.passTime(600, 50);
  }),
  played('NpcTopic', pupil, async (game) => {
    await meet(game, 5, 3);
    await game.tap('NpcChat > btnGongNeng');
    await game.screen('NpcTopic');
    await game.passTime(600, 50);
  }),
  scene('NpcRestore', 'NpcRestore', pupil),
  scene('NpcRewardTips', 'NpcRewardTips', pupil, tables.partner_fetter.get(1)),
  scene('NpcRewardTips, lost', 'NpcRewardTips', pupil, lost[0], true),
  scene('NpcLost', 'NpcLost', pupil),
  scene('NpcLost, handing over', 'NpcLost', pupil, partner(7), true),
  scene('NpcPartner', 'NpcPartner', pupil),
  scene('NpcInfo', 'NpcInfo', pupil, 1),
  scene('NpcReward', 'NpcReward', pupil),
  scene('NpcFavor', 'NpcFavor', pupil),
  scene('NpcFavorDesc', 'NpcFavorDesc', pupil, partner(1)),
  scene('NpcFavorLock', 'NpcFavorLock', pupil, photo, photo.stage_id),
  played('NpcStory, answers', pupil, async (game) => {
    await game.open('NpcStory', photo.id);
    await game.screen('NpcStory');
    // Four times five seconds for a line to be written out, then a tap for the next; the answers
    // follow the fourth tap.
    for (let line = 0; line < 4; line++) {
      await game.passTime(5000, 100);
      await game.tap('NpcStory > paper');
    }
    await game.passTime(1000, 100);
  }),
  played('NpcStory, photo', pupil, async (game) => {
    // The favours are opened first and lie beneath the story, which gets true as a further
    // argument here, unlike in the scene before.
    await game.open('NpcFavorDesc', partner(1));
    await game.open('NpcStory', photo.id, true);
    await game.screen('NpcStory');
    for (let line = 0; line < 4; line++) {
      await game.passTime(5000, 100);
      await game.tap('NpcStory > paper');
    }
    // Waits three seconds after the last tap, where the scene with the answers waits one.
    await game.passTime(3000, 100);
  }),
  scene('NpcStudy', 'NpcStudy', pupil, partner(1)),
  scene('NpcStudyIng', 'NpcStudyIng', pupil, partner(1)),
  scene('NpcMovie', 'NpcMovie', inTown(7), partner(2)),
  scene('NpcMovieIng', 'NpcMovieIng', inTown(7), partner(2)),
  scene('NpcDinner', 'NpcDinner', inTown(8), partner(3)),
  scene('NpcDinnerWatch', 'NpcDinnerWatch', inTown(8), partner(3), false, tables.partner_eat.get(6)!.icon),
  scene('NpcRank', 'NpcRank', pupil),
] satisfies Scene[];
