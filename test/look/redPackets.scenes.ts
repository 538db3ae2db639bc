import { RedPacketType } from '#protocol/enums/RedPacketType';
import { RedRecordType } from '#protocol/enums/RedRecordType';
import type { Game } from '../driver/Game';
import { household } from '../support/rooms';
import { played, scene } from './scene';

const child = household(3, { level: 2, record: { guide: 5, guide_func: 2 ** 14 - 1, lsf_num: 3400, red_rmb_num: 80 } });
const packet = (type: RedPacketType) => ({ id: 1, type, time: 1, face: '' });
const having = { player: { ...child, sections: { ...child.sections, redPackets: { entries: [] } } } };

/** In the app that pays out cash, with packets that wait, an offer that is taken and a balance that is too small. */
const inApp = {
  host: 'app_pellam' as const,
  player: {
    record: { ...child.record, red_rmb_num: 20 },
    sections: {
      ...child.sections,
      redPackets: {
        packets: { 1: [packet(RedPacketType.RedDay)], 3: [packet(RedPacketType.Invite)], 5: [] },
        entries: [
          { type: RedRecordType.Exchange, num: 1, time: Date.UTC(2027, 0, 1, 9) },
          { type: RedRecordType.Withdrawal, num: 30, time: Date.UTC(2027, 0, 1, 10) },
        ],
        lastId: 1,
        withdrawnOn: '',
      },
    },
  },
};

/** Has some relatives talk until a packet lies in the chat. */
async function chat(game: Game): Promise<void> {
  await game.open('RedPacketGroup', packet(RedPacketType.Group));
  await game.screen('RedPacketGroup');
  await game.passTime(3600, 100);
}

export default [
  scene('RedPacketExchange', 'RedPacketExchange', having),
  scene('RedPacketOpen', 'RedPacketOpen', having, packet(RedPacketType.Login)),
  scene('RedPacketFastOpen', 'RedPacketFastOpen', having, 8911, 1200),
  scene('RedPacketPlayTips', 'RedPacketPlayTips', having),
  scene('RedPacket', 'RedPacket', having),
  scene('Withdrawal', 'Withdrawal', having),
  scene('WithdrawalDetail', 'WithdrawalDetail', having),
  scene('WithdrawalQuestion', 'WithdrawalQuestion', having),
  scene('RedPacketExchange, waiting', 'RedPacketExchange', inApp),
  scene('RedPacket, taken', 'RedPacket', inApp),
  scene('Withdrawal, too little', 'Withdrawal', inApp),
  scene('WithdrawalDetail, entries', 'WithdrawalDetail', inApp),
  scene('RedPacketVisit', 'RedPacketVisit', having, packet(RedPacketType.RedDay)),
  played('RedPacketStoryVisit', having, async (game) => {
    await game.open('RedPacketStoryVisit', 110001, packet(RedPacketType.RedDay));
    await game.screen('RedPacketStoryVisit');
    await game.passTime(3000, 100);
  }),
  played('RedPacketGroup', having, chat),
];
