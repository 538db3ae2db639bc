import { expect, test, vi } from 'vitest';
import { families } from '#content/items/families';
import { RankType } from '#protocol/enums/RankType';
import type { NpcRankEntry } from '#protocol/routes/npcHandler';
import { AllPlayers } from './player/AllPlayers';
import type { Player } from './player/Player';
import { boardOf, friendOf, friendState } from './state/friends';
import { puzzleState } from './state/puzzles';
import { ServerProcess } from './testing/ServerProcess';
import { TestClient } from './testing/TestClient';
import { testFolder } from './testing/testPlayer';

const PAIRS = 20;
/** So many of each of their deeds are on their way at any time. */
const AT_ONCE = 3;
const KILLS = 5;
/** Servers start slowly on a busy machine. */
const PATIENCE_MS = 180_000;

const PLENTY = 1e6;
const PHOTO = 1;
const PIECE = 5;
/** Has written down what all have given to the partners. */
const KEEPER = families[0]!.home;

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);
const pointsOf = (board: NpcRankEntry[]) => sum(board.map(({ point }) => point));

function prepare(players: AllPlayers, account: string): Player {
  const player = players.create(account, 1000, { name: account, flower: PLENTY });
  const state = puzzleState.of(player);
  state.photos[PHOTO] = { pid: PHOTO, complete: 0, reward: 0, sub: 0 };
  state.pieces[PHOTO] = { [PIECE]: { fragment: PIECE, num: PLENTY, compose: 0 } };
  return player;
}

test('what two players did together outlives a kill for both or neither, and for both once it was confirmed', {
  timeout: KILLS * PATIENCE_MS,
}, async () => {
  const dataDir = testFolder();
  const players = new AllPlayers(dataDir);
  const pairs = Array.from({ length: PAIRS }, (_, i) => {
    const [one, other] = [prepare(players, `anna${i}`), prepare(players, `ben${i}`)];
    const asFriend = ({ id }: Player) => ({ friend_id: id, get_gift: 0, give_gift: 0, see_message: 0 });
    friendState.of(one).friends.push(asFriend(other));
    friendState.of(other).friends.push(asFriend(one));
    return [one.id, other.id] as const;
  });
  await players.save(...players.all());
  await players.allSaved();

  const server = new ServerProcess(dataDir);
  let flowers = 0;
  for (let kill = 0; kill < KILLS; kill++) {
    await server.start();
    const [annas, bens] = await Promise.all(
      ['anna', 'ben'].map((name) => Promise.all(pairs.map((_, i) => TestClient.login(server.port, name + i)))),
    );
    const { list } = await annas![0]!.ask('match.matchHandler.reqMatchList', { type: RankType.Npc });
    flowers ||= 2 * PAIRS * PLENTY + pointsOf(list as NpcRankEntry[]);

    /** What the last answer has confirmed to each pair. */
    const said: string[] = [];
    const left: number[] = [];
    const times = { friends: 0, pieces: 0 };
    for (const [i, [one, other]] of pairs.entries()) {
      const [anna, ben] = [annas![i]!, bens![i]!];
      const talk = async (n: number) => {
        const message = `life${kill}message${n}`;
        await anna.ask('game.friendHandler.talkFriend', { friend_id: other, message });
        said[i] = message;
      };
      const partAndMeet = async () => {
        await anna.ask('game.friendHandler.delFriend', { friend_id: other });
        await anna.ask('game.friendHandler.addFriend', { friend_id: other });
        await ben.ask('game.friendHandler.agreeFriend', { friend_id: one });
        times.friends++;
      };
      const swapPieces = async () => {
        await anna.ask('game.activityHandler.otherAsk', { pid: PHOTO, fragment: PIECE, other });
        await ben.ask('game.activityHandler.otherAsk', { pid: PHOTO, fragment: PIECE, other: one });
        times.pieces++;
      };
      const giveFlower = async () => {
        left[i] = (await ben.ask('match.matchHandler.addNpcMatch', { id: 1, num: 1 })).flower!;
      };
      const goOn = async (deed: (n: number) => Promise<void>, first: number) => {
        for (let n = first; ; n += AT_ONCE) await deed(n);
      };
      // Who parts from a friend forgets what they have said.
      const deeds = [i % 2 ? talk : partAndMeet, swapPieces, giveFlower];
      for (const deed of deeds) for (let n = 0; n < AT_ONCE; n++) void goOn(deed, n);
    }
    await vi.waitFor(() => {
      expect([Object.keys(said).length, Object.keys(left).length]).toEqual([PAIRS / 2, PAIRS]);
      expect(Math.min(times.friends, times.pieces)).toBeGreaterThan(PAIRS);
    }, PATIENCE_MS);
    await server.kill();

    const after = new AllPlayers(dataDir);
    const board = after.byId(KEEPER)!.sections.flowerBoard as NpcRankEntry[];
    expect(sum(pairs.flat().map((id) => after.byId(id)!.record.flower)) + pointsOf(board)).toBe(flowers);
    for (const [i, ids] of pairs.entries()) {
      const [one, other] = ids.map((id) => after.byId(id)!) as [Player, Player];
      const piecesOf = (player: Player) => puzzleState.of(player).pieces[PHOTO]![PIECE]!.num;
      expect(piecesOf(one) + piecesOf(other)).toBe(2 * PLENTY);
      expect(Boolean(friendOf(one, other.id))).toBe(Boolean(friendOf(other, one.id)));
      expect(boardOf(other, one.id)).toEqual(boardOf(one, other.id));
      if (said[i]) expect(boardOf(one, other.id).map(({ message }) => message)).toContain(said[i]);
      expect(other.record.flower).toBeLessThanOrEqual(left[i]!);
    }
    await after.allSaved();
  }
});
