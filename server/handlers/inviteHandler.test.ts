import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { arriveInvited, inviteState } from '../state/invites';
import { testPlayer } from '../testing/testPlayer';

const DAY = 86_400;
const FAMILY = 101;

async function hostWithLink() {
  const host = await testPlayer({ flower: 0, money: 0 });
  const { world, player } = host;
  const guest = (account: string) => world.players.create(account, 0, { name: account });
  const arrive = (who: Player, inviter = player.id, isNew = true) =>
    world.run(who, 'login', (context) => {
      arriveInvited(context, inviter, isNew);
      return {};
    }).pushes;
  return { ...host, guest, arrive, places: () => inviteState.of(player).map(({ id }) => id) };
}

test('a guest takes one place a day, and the places are free again tomorrow', async () => {
  const { arrive, guest, passSeconds, places, player, ask } = await hostWithLink();
  const [hua, mei] = [guest('hua'), guest('mei')];
  const info = { id: hua.id, grid_pos: 1, name: 'hua', flag: 0, face: faceOf(hua.record) };
  expect(arrive(hua)).toContainEqual({ to: player, route: 'onInviteData', body: info });
  arrive(hua, player.id, false);
  arrive(mei);
  expect(places()).toEqual([hua.id, mei.id]);
  passSeconds(DAY);
  expect(ask('game.inviteHandler.reqInviteData', {}).reply.data).toEqual([]);
  arrive(mei, player.id, false);
  expect(places()).toEqual([mei.id]);
});

test('nobody is credited for himself, for a family next door or for a link that names no player', async () => {
  const { arrive, guest, places, player, world } = await hostWithLink();
  const hua = guest('hua');
  for (const inviter of [0, 77, FAMILY, hua.id, Number.NaN]) arrive(hua, inviter);
  arrive(player);
  expect([places(), inviteState.of(world.players.byId(FAMILY)!), hua.record.inviting_uid]).toEqual([[], [], 0]);
  arrive(hua);
  expect([places(), hua.record.inviting_uid]).toEqual([[hua.id], player.id]);
});

test('a guest who never played before brings a red packet and counts for the red bag, once he really plays', async () => {
  const { arrive, guest, player, world } = await hostWithLink();
  const thanksFor = (isNew: boolean) => {
    const who = guest(`new: ${isNew}`);
    expect(arrive(who, player.id, isNew).map(({ route }) => route)).toEqual(['onInviteData']);
    return [6, 7, 8].map((exp) => {
      who.record.exp = exp;
      const { pushes } = world.answer(who, 'game.workHandler.reqGetMoney', {});
      return pushes.filter(({ to }) => to === player).map(({ route }) => route);
    });
  };
  expect(thanksFor(true)).toEqual([[], ['onUserAttr', 'onRedPackData'], []]);
  expect(thanksFor(false)).toEqual([[], [], []]);
  expect(player.record.cash_invite).toBe(1);
});

test('there are as many rewards a day as places, each is paid once', async () => {
  const { arrive, ask, guest, places, player } = await hostWithLink();
  const claim = (grid_pos: number) => ask('game.inviteHandler.reqInviteReward', { grid_pos }).reply.code;
  expect(claim(1)).not.toBe(200);
  for (let i = 0; i <= tables.invite_task.length; i++) arrive(guest(`guest${i}`));
  expect(places()).toHaveLength(tables.invite_task.length);
  const codes = [1, 1, 2, 3, 7, -1, 0.5].map(claim);
  expect(codes.map((code) => code === 200)).toEqual([true, false, true, true, false, false, false]);
  expect(player.record.flower).toBe(30);
  expect(player.record.money).toBeGreaterThan(0);
});
