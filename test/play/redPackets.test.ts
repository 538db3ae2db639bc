import { expect, test } from 'vitest';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { stayAtHome } from '../support/days';

/** In the app that pays out cash. */
const begin = (record: Partial<PlayerRecord>, sections = {}) =>
  startGame({ host: 'app_pellam', player: { record, sections } });

async function open(game: Game): Promise<void> {
  await game.tap('RedPacketOpen > packet > imgBefore > btnOpen');
  await game.until('something has come out', () => game.isVisible('RedPacketOpen > packet > imgAfter'));
  await game.tap('RedPacketOpen > btnClose');
  await game.closed('RedPacketOpen');
}

test('a packet waits for whoever comes; its envelopes become cash and the cash is paid out', async () => {
  const game = await begin({ lsf_num: 2900, red_rmb_num: 0 });
  await game.screen('RedPacketOpen');
  await open(game);

  await game.tap('Home > viewRedPacket > btn');
  await game.tap('Exchange > btnExchange');
  await game.tap('RedPacket > list > item0 > btnExchange');
  await game.until('it is paid', async () => (await game.record()).red_rmb_num === 30);
  await game.tap('RedPacket > btnPickUp');
  await game.waitForText('WithDrawal > labValue', '0.30');
  await game.tap('WithDrawal > btnWithDrawal');
  await game.waitForText('WithDrawal > labValue', '0.00');
  expect((await game.record()).red_rmb_num).toBe(0);
});

test('the family chats, and goes on once its packet is opened', async () => {
  const packet = { id: 1, type: RedPacketType.Group, time: 1, face: '' };
  const redPackets = { packets: { 2: [packet], 5: [] }, entries: [], day: 380, lastId: 1, withdrawnOn: '' };
  const calm = { last_stop_work: 380, clothes_rand_num: 1 }; // paid for the month, and no offer comes up
  const game = await begin({ stage: 2, exp: 380, lsf_num: 0, ...calm }, { redPackets });
  await stayAtHome(game, 1000);
  await game.server.push(game.account, 'onRedPackData', packet);
  await game.tap('Home > boxEmergency > EmergencyItem');
  await game.screen('RedPacketGroup');
  await game.passTime(2500, 100);
  const invitation = await game.text('RedPacketGroup > pnl');
  await game.tap('RedPacketGroup > pnl > GroupRedPacket');
  await open(game);
  await game.passTime(3000, 100);
  expect((await game.text('RedPacketGroup > pnl')).length).toBeGreaterThan(invitation.length);
});
