import { RenameType } from '#protocol/enums/RenameType';
import { played, scene } from './scene';

export default [
  scene('Rename, player', 'Rename', {}, RenameType.Self),
  scene('Rename, child', 'Rename', {}, RenameType.Child),
  scene('ExchangeCode', 'ExchangeCode'),
  scene('ExchangeGift', 'ExchangeGift'),
  scene('AntiAddiction', 'AntiAddiction'),
  scene('Auth', 'Auth'),
  scene('GmTip', 'GmTip', { host: 'test' }),
  played('GmTip, list of goods', { host: 'test' }, async (game) => {
    await game.open('GmTip');
    await game.tap('FastTips > cbAttr');
  }),
];
