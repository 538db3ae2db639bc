import { expect, test } from 'vitest';
import type { Packet } from '#app/base/PacketManager';
import { ItemType } from '#protocol/enums/ItemType';
import { type CountedItem, give } from '#server/economy/goods';
import { ownPlayer } from './ownPlayer';
import { startBesideServer } from './testing/besideServer';
import { UserController } from './UserController';

const { ADV_JUMP, ClothingChip, ENERGY, FLOWER, FRIEND_COIN, MONEY, OUT_SPEED_CARD, SPE_NUM, STAR, TALENT_CARD } =
  ItemType;

/** How many the game shows, and how many the server counts. */
const counts = {
  [MONEY]: ['money', () => ownPlayer().getMoney()],
  [FLOWER]: ['flower', () => ownPlayer().getFlower()],
  [ClothingChip]: ['chip', () => ownPlayer().getChip()],
  [ENERGY]: ['energy_num', () => ownPlayer().getEnergyNum()],
  [STAR]: ['star', () => ownPlayer().getStar()],
  [SPE_NUM]: ['spe_num', () => ownPlayer().getSpeNum()],
  [OUT_SPEED_CARD]: ['out_cd', () => ownPlayer().getOutCdNum()],
  [TALENT_CARD]: ['gift_cd', () => ownPlayer().getTalentCdNum()],
  [FRIEND_COIN]: ['friend_coin', () => ownPlayer().getFriendCoin()],
  [ADV_JUMP]: ['adv_jump', () => ownPlayer().getAdvJump()],
} as const satisfies Record<CountedItem, unknown>;

test('whatever the server gives, the game shows as many as there are', async () => {
  const { world, player } = await startBesideServer({ energy_num: 80 });
  const amounts = (end: 'game' | 'server') =>
    Object.values(counts).map(([field, shown]) => [field, end === 'game' ? shown() : player.record[field]]);
  for (const goods of Object.keys(counts).map(Number) as CountedItem[]) {
    const { pushes } = world.run(player, 'give', (context) => {
      give(context, [{ type: goods, num: 50 }]);
      return {};
    });
    for (const { route, body } of pushes)
      UserController.getInstance().PacketHandler(...([route, body] as unknown as Packet));
  }
  expect(amounts('game')).toEqual(amounts('server'));
  expect(player.record).toMatchObject({ energy_num: 100, chip: 50 });
});
