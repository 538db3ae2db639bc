/*
 * Opens red packets in all the ways they arrive: waiting at the start, in the family's chat and
 * during a visit. `open` deals with the packet itself and is shared by the tests, while `receive`
 * brings one of a given kind to a child at home and taps its entry there. What comes out is
 * followed as lsf_num, which can be exchanged for cash held in red_rmb_num.
 */
import { expect, test } from 'vitest';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { stayAtHome } from '../support/days';

/** In the app that pays out cash. */
const begin = (record: Partial<PlayerRecord>, sections = {}) =>
  startGame({ host: 'app_pellam', player: { record, sections } });

/**
 * Expects RedPacketOpen to be on the screen already. It is closed only after the opened side has
 * appeared, so the content has come out by then.
 */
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
  // red_rmb_num counts hundredths: 30 is shown as 0.30 on the next screen.
  await game.until('it is paid', async () => (await game.record()).red_rmb_num === 30);
  await game.tap('RedPacket > btnPickUp');
  await game.waitForText('WithDrawal > labValue', '0.30');
  await game.tap('WithDrawal > btnWithDrawal');
  await game.waitForText('WithDrawal > labValue', '0.00');
  expect((await game.record()).red_rmb_num).toBe(0);
});

/** Lets a packet of this kind come, with what is told of it, to a child who has nothing else to expect today. */
async function receive(type: RedPacketType): Promise<Game> {
  // The same packet is stored in the section and pushed to the page, so both know it by the id 1,
  // which is also the lastId.
  const packet = { id: 1, type, time: 1, face: '' };
  const redPackets = { packets: { [type]: [packet], 5: [], 6: [] }, entries: [], day: 380, lastId: 1, withdrawnOn: '' };
  const calm = { last_stop_work: 380, clothes_rand_num: 1 }; // paid for the month, and no offer comes up
  const game = await begin({ stage: 2, exp: 380, lsf_num: 0, ...calm }, { redPackets });
  await stayAtHome(game, 1000);
  // Pushed only when he is settled at Home, where the entry is then awaited.
  await game.server.push(game.account, 'onRedPackData', packet);
  await game.waitFor('Home > boxEmergency > EmergencyItem');
  await game.passTime(1000, 100); // it has slid in
  await game.tap('Home > boxEmergency > EmergencyItem');
  return game;
}

test('the family chats, and goes on once its packet is opened', async () => {
  const game = await receive(RedPacketType.Group);
  await game.screen('RedPacketGroup');
  await game.passTime(2500, 100);
  // Taken before the packet is opened: a longer text afterwards means that the chat went on.
  const invitation = await game.text('RedPacketGroup > pnl');
  await game.tap('RedPacketGroup > pnl > GroupRedPacket');
  await open(game);
  await game.passTime(3000, 100);
  expect((await game.text('RedPacketGroup > pnl')).length).toBeGreaterThan(invitation.length);
});

test('a visit begins with a few words and ends with a few, and in between there is a packet', async () => {
  const game = await receive(RedPacketType.RedDay);
  // Each round lets a second pass and looks before it taps, so no tap falls on the screen that was
  // waited for. The condition is passed in because the first use waits for a screen to come and
  // the second for one to go.
  const listenUntil = (hope: string, isOver: (screens: string[]) => boolean) =>
    game.until(hope, async () => {
      await game.passTime(1000, 100);
      if (isOver((await game.state()).screens)) return true;
      await game.tapAt({ x: 20, y: 300 });
      return false;
    });
  await game.tap('Visit > list > item2');
  await game.screen('RedPacketStoryVisit');
  await game.closed('RedPacketVisit');
  await listenUntil('the packet comes', (screens) => screens.includes('RedPacketOpen'));
  await open(game);
  // The story stays open beneath the packet, so there are still words to listen to.
  expect((await game.state()).screens).toContain('RedPacketStoryVisit');
  await listenUntil('the visit is over', (screens) => !screens.includes('RedPacketStoryVisit'));
  // He began with an lsf_num of 0, so whatever he has now came with the visit.
  expect((await game.record()).lsf_num).toBeGreaterThan(0);
});
