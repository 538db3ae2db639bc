/*
 * Builds the scenes of the mini games and the Saturday event: each entry joins a title and a
 * prepared player to either a screen opened directly with its arguments or a run of steps that
 * leads there. The players start from one fourth-stage household, to which small helpers add
 * record fields, puzzle pieces or weekend guests. Event ids come from the content tables, so the
 * pieces belong to events that exist there. The players are made while the module loads, so a
 * missing table row fails then, before a scene is played.
 */
import { tables } from '#content/tables';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { GameHelpType } from '#protocol/enums/GameHelpType';
import { WeekendTabType } from '#protocol/enums/WeekendTabType';
import { dayOf } from '#server/world/ServerClock';
import { SATURDAY } from '../driver/today';
import { linkPair } from '../support/fair';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, scene } from './scene';

/**
 * Fields passed in win over the defaults because they are spread last: schoolboy({ star: 12 })
 * keeps guide at 5 and guide_func at 16383, its fourteen lowest bits all set.
 */
const schoolboy = (record = {}) => household(4, { level: 2, record: { guide: 5, guide_func: 2 ** 14 - 1, ...record } });

const PHOTO = tables.illustration_type.find(({ illustration_type }) => illustration_type === 101)!;

/**
 * Gives the child pieces of the event that PHOTO belongs to. The scene must open its screen with
 * that same row, or the pieces would lie under another event's id.
 */
function withPieces(...places: number[]) {
  const player = schoolboy();
  const event_id = PHOTO.event_friends_id;
  // withPieces(1, 5, 9) yields the keys 1, 5 and 9, each repeating its number as event_chip; a
  // place named twice would still be one entry.
  const held = Object.fromEntries(places.map((event_chip) => [event_chip, { event_id, event_chip }]));
  // Copies the sections and replaces chips whole, so both kinds have to be given, the weekend one
  // as an empty object.
  return { ...player, sections: { ...player.sections, chips: { holiday: { [event_id]: held }, weekend: {} } } };
}

/**
 * The first row of the table stands for the weekend that is on; the pieces in onSaturday are filed
 * under its event id.
 */
const [WEEKEND] = tables.weekend_puzzle_activity;

/** Two friends have come, and the child has found five pieces. */
function onSaturday(sections = {}) {
  const player = schoolboy({ star: 12 });
  const event_id = WEEKEND!.event_friends_id;
  const held = Object.fromEntries([1, 2, 4, 5, 9].map((event_chip) => [event_chip, { event_id, event_chip }]));
  const guests = [
    { vid: 7, face: 'npc/ba_normal.jpg' },
    { vid: 8, face: '' },
  ];
  // The stored Saturday, the day section and the scene's time all derive from SATURDAY; moving one
  // alone would leave guests who came on another day.
  const weekend = { saturday: dayOf(SATURDAY), guests };
  const found = { chips: { holiday: {}, weekend: { [event_id]: held } }, weekend };
  // Time and player travel together as the scene's options. The argument is spread last, so a
  // section it names replaces the one built here and the others stay.
  return {
    time: SATURDAY,
    player: { ...player, sections: { ...player.sections, day: dayOf(SATURDAY), ...found, ...sections } },
  };
}

/**
 * Every garment and every weekend event marked as had. It names neither chips nor weekend, so
 * onSaturday still adds the five pieces and the two guests.
 */
const EVERYTHING_WON = {
  wardrobe: tables.weekend_clothes.map(({ clothes_id }) => ({ uid: 1, clothes_id, stage: 1, own: 1, num: 0 })),
  events: tables.weekend_puzzle_activity.map(({ event_friends_id: id }) => ({
    id,
    event_id: id,
    type: EmergencyType.Friends,
    stage: 1,
    completed: 1,
    completed_time: 1,
  })),
};

export default [
  scene('Hall', 'Hall', { player: schoolboy() }),
  scene('Hall, for an advert', 'Hall', { player: schoolboy({ llk_num: 1, qgr_num: 3 }) }),
  scene('HallHelp', 'HallHelp', { player: schoolboy() }, GameHelpType.LIANLIANKAN),
  played('HallLLK, with a chosen card', { player: schoolboy() }, async (game) => {
    await goHome(game);
    await game.open('HallLLK');
    await game.screen('HallLLK');
    await game.passTime(5000, 50);
    await game.tap('GameLianLianKan > lstMap > item44 > boxNpc');
  }),
  played('BattleResult, of a link match won', { player: schoolboy() }, async (game) => {
    await goHome(game);
    await game.open('HallLLK');
    await game.screen('HallLLK');
    await game.passTime(4500, 50);
    // Links pairs until linkPair reports none, with 600 ms after each for the board to move on;
    // only then is the result expected.
    while (await linkPair(game)) await game.passTime(600, 50);
    await game.screen('BattleResult');
  }),
  played('BattleResult, of a link match lost', { player: schoolboy() }, async (game) => {
    await goHome(game);
    await game.open('HallLLK');
    await game.screen('HallLLK');
    // No pair is linked here, so 65 seconds simply run by until the match ends by itself.
    await game.passTime(65_000, 100);
    await game.screen('BattleResult');
  }),
  played('CoinRain', { player: schoolboy() }, async (game) => {
    await goHome(game);
    await game.open('CoinRain');
    await game.screen('CoinRain');
    await game.passTime(9000, 50);
  }),
  scene('CoinRainResult', 'CoinRainResult', { player: schoolboy() }, 1234),
  scene('BabyRun', 'BabyRun', { player: schoolboy({ dfw_num: 3, dfw_step: 5, dfw_free: 1 }) }),
  scene('BabyRunSelect', 'BabyRunSelect', { player: schoolboy({ dfw_free: 2 }) }),
  scene('JIUGONGGE', 'JIUGONGGE', { player: withPieces(1, 5, 9) }, PHOTO),
  scene('WeekendFragmentReward', 'WeekendFragmentReward', { player: schoolboy() }, 5),
  played('Home, on a Saturday', onSaturday(), async (game) => goHome(game)),
  scene('DailyWeekend', 'DailyWeekend', onSaturday()),
  scene('DailyWeekend, two guests', 'DailyWeekend', onSaturday(), WeekendTabType.Clothes),
  scene('DailyWeekend, pieces', 'DailyWeekend', onSaturday(), WeekendTabType.Chip),
  scene('DailyWeekend, nothing left to win', 'DailyWeekend', onSaturday(EVERYTHING_WON), WeekendTabType.Clothes),
  scene('DailyWeekend, the photo fetched', 'DailyWeekend', onSaturday(EVERYTHING_WON), WeekendTabType.Chip),
  scene('TurnTable', 'TurnTable', { player: schoolboy() }),
  scene('TurnTable, for an advert', 'TurnTable', { player: schoolboy({ turn_num: 3 }) }),
  scene('NewTurnTable', 'NewTurnTable', { player: schoolboy() }),
  scene('EnergyReward', 'EnergyReward', { player: schoolboy({ energy_num: 70 }) }, 30, 40),
];
