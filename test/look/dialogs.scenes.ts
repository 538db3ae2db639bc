import { ItemType } from '#protocol/enums/ItemType';
import { played, scene } from './scene';

const rich = { player: { record: { flower: 326, gift_cd: 3 } } };

export default [
  played('LoadingTest', { staysOutside: true }, async () => {}),
  played('LoadingTest, tester', { staysOutside: true, host: 'test' }, async () => {}),
  scene('Alert, question', 'Alert', {}, 2, '中途退出，视为游戏失败，<br/>确定退出吗？'),
  scene('Alert, advert', 'Alert', {}, 1, '看完一段短片，<br/>马上恢复30点精力？', null, null, null, true),
  scene('BigAlert', 'BigAlert', {}, 1, '亲爱的家长：<br/><br/>　　周六晚上十点，游戏要打扫卫生。'),
  scene('FlowerCost', 'FlowerCost', rich, 5, '提高学习效率？'),
  scene('FlyTips', 'FlyTips', {}, "还差一件<span color='#FF0000'>小书桌</span>"),
  scene('CommonReward', 'CommonReward', rich, ItemType.TALENT_CARD, 2),
  scene('CommonReward-several', 'CommonReward', rich, [
    { type: ItemType.MONEY, num: 3200 },
    { type: ItemType.FLOWER, num: 20 },
    { type: ItemType.ClothingChip, num: 3 },
    { type: ItemType.CLOTHES, num: 1, id: 10002 },
  ]),
  scene('ShareReward', 'ShareReward', {}, 1),
];
