import { expect, test, vi } from 'vitest';
import { AllPlayers } from './player/AllPlayers';
import { boardOf, friendState } from './state/friends';
import { ServerProcess } from './testing/ServerProcess';
import { TestClient } from './testing/TestClient';
import { testFolder } from './testing/testPlayer';

const PAIRS = 20;
/** So many messages of each are on their way at any time. */
const AT_ONCE = 5;
const KILLS = 3;
/** Servers start slowly on a busy machine. */
const PATIENCE_MS = 60_000;

test('what friends did together outlives a kill for both or neither, and for both once it was confirmed', {
  timeout: PATIENCE_MS,
}, async () => {
  const dataDir = testFolder();
  const players = new AllPlayers(dataDir);
  const pairs = Array.from({ length: PAIRS }, (_, i) => {
    const [one, other] = ['anna', 'ben'].map((name) => players.create(name + i, 1000, { name }));
    for (const [player, { id }] of [
      [one!, other!],
      [other!, one!],
    ] as const) {
      friendState.of(player).friends.push({ friend_id: id, get_gift: 0, give_gift: 0, see_message: 0 });
    }
    return [one!.id, other!.id] as const;
  });
  await players.save(...players.all());
  await players.allSaved();

  const server = new ServerProcess(dataDir);
  for (let kill = 0; kill < KILLS; kill++) {
    await server.start();
    const confirmed: string[] = [];
    const clients = await Promise.all(pairs.map((_, i) => TestClient.login(server.port, `anna${i}`)));
    const talk = async (client: TestClient, i: number, first: number) => {
      for (let n = first; ; n += AT_ONCE) {
        const message = `life${kill}message${n}`;
        await client.ask('game.friendHandler.talkFriend', { friend_id: pairs[i]![1], message });
        confirmed[i] = message;
      }
    };
    for (const [i, client] of clients.entries()) for (let n = 0; n < AT_ONCE; n++) void talk(client, i, n);
    await vi.waitFor(() => expect(Object.keys(confirmed)).toHaveLength(PAIRS), PATIENCE_MS);
    await server.kill();

    const after = new AllPlayers(dataDir);
    for (const [i, [one, other]] of pairs.entries()) {
      const board = boardOf(after.byId(one)!, other);
      expect(boardOf(after.byId(other)!, one)).toEqual(board);
      expect(board.map(({ message }) => message)).toContain(confirmed[i]);
    }
    await after.allSaved();
  }
});
