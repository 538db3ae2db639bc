import { expect, test } from 'vitest';
import type { StageAttributes } from '#protocol/routes/attrHandler';
import type { BoardMessage, CircleEntry } from '#protocol/routes/friendHandler';
import type { FansVoteInfo } from '#protocol/routes/matchHandler';
import type { NpcRankEntry } from '#protocol/routes/npcHandler';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { cardState } from '../state/cards';
import type { challengeState } from '../state/challenges';
import type { dailyTaskState } from '../state/dailyTasks';
import type { eventState } from '../state/events';
import type { friendState } from '../state/friends';
import type { inviteState } from '../state/invites';
import type { outItemState } from '../state/outItems';
import type { partnerState } from '../state/partners';
import type { petItemState } from '../state/petItems';
import type { pieceState } from '../state/photoPieces';
import { type PlayerState, states } from '../state/playerState';
import type { puzzleState } from '../state/puzzles';
import type { redPacketState } from '../state/redPackets';
import type { schoolState } from '../state/schools';
import type { shopState } from '../state/shop';
import type { courseState, talentState } from '../state/talents';
import type { trashFindState } from '../state/trashFinds';
import type { helperState, wardrobeState } from '../state/wardrobe';
import type { weekendState } from '../state/weekend';
import type { wheelState } from '../state/wheel';
import type { workState } from '../state/work';
import type { yearState } from '../state/years';
import { testFolder, testPlayer } from '../testing/testPlayer';
import { AllPlayers } from './AllPlayers';
import { newRecord } from './newRecord';
import { PlayerStore } from './PlayerStore';
import saved from './savedPlayer.json';

type Kept<State> = State extends PlayerState<infer Value> ? Partial<Value> : never;

/** Sections with items of several keys, which only the compiler knows. */
interface Items {
  boards: Record<string, BoardMessage[]>;
  cards: Kept<typeof cardState>;
  challenges: Kept<typeof challengeState>;
  chips: Kept<typeof pieceState>;
  circle: Record<string, CircleEntry>;
  clothesHelpers: Kept<typeof helperState>;
  course: Kept<typeof courseState>;
  dailyTasks: Kept<typeof dailyTaskState>;
  drawings: FansVoteInfo[];
  events: Kept<typeof eventState>;
  flowerBoard: NpcRankEntry[];
  friends: Kept<typeof friendState>;
  invites: Kept<typeof inviteState>;
  outItems: Kept<typeof outItemState>;
  partners: Kept<typeof partnerState>;
  petItems: Kept<typeof petItemState>;
  puzzles: Kept<typeof puzzleState>;
  redPackets: Kept<typeof redPacketState>;
  room: BuildRecord[];
  schools: Kept<typeof schoolState>;
  shop: Kept<typeof shopState>;
  stageAttributes: Record<string, StageAttributes>;
  talents: Kept<typeof talentState>;
  trashFinds: Kept<typeof trashFindState>;
  wardrobe: Kept<typeof wardrobeState>;
  weekend: Kept<typeof weekendState>;
  wheel: Kept<typeof wheelState>;
  work: Kept<typeof workState>;
  years: Kept<typeof yearState>;
}

// When this doesn't compile, players lose what the error names: they have it under its old name and in its old form. Keep
// both, or move the data when it is read. A new key of an item has to be optional, since old items lack it.
saved.sections satisfies Items;

const help =
  'is lost to everybody who has played before. Keep its old name and form, or move the data when it is read.';

/**
 * The save is never made anew: it stands for all those that are out there. Whoever moves data when it is read shows here
 * that it arrives, in place of the check that fails.
 */
test('whoever has played before finds everything again', async () => {
  const folder = testFolder();
  const store = new PlayerStore(folder);
  await store.write([[saved.record.id, JSON.stringify(saved)]]);
  await store.close();
  const player = new AllPlayers(folder).byAccount(saved.record.account)!;
  const { world } = await testPlayer();
  const newcomer = world.players.create('newcomer', 1000);

  const known = newRecord(0, '', 0);
  for (const [key, value] of Object.entries(saved.record)) {
    expect(known, `The record's "${key}" ${help}`).toHaveProperty(key);
    expect(player.record, `The record's "${key}" ${help}`).toHaveProperty(key, value);
  }
  for (const [name, section] of Object.entries(saved.sections)) {
    const state = states.get(name);
    expect(state, `The section "${name}" ${help}`).toBeDefined();
    const first = state!.of(newcomer);
    const keys = typeof first === 'object' && !Array.isArray(first) ? Object.keys(first!) : [];
    if (keys.length > 0)
      expect(keys, `A key of "${name}" ${help}`).toEqual(expect.arrayContaining(Object.keys(section)));
    if (typeof section === 'object') expect(state!.of(player), `"${name}" ${help}`).toMatchObject(section);
    else expect(state!.of(player), `"${name}" ${help}`).toBe(section);
  }
  const unwatched = [
    ...Object.keys(known).filter((key) => !(key in saved.record)),
    ...[...states.keys()].filter((name) => !(name in saved.sections)),
  ];
  expect(unwatched, 'Nobody watches over these yet: add them to savedPlayer.json as playing leaves them').toEqual([]);
});
