import { RenameType } from '#protocol/enums/RenameType';
import { played, scene } from './scene';

export default [
  played('Loading', { staysOutside: true }, async (game) => {
    await game.waitFor('loadingTest > testSdkAccount');
    await game.server.freezeConnections(); // so that it never ends
    await game.type('loadingTest > testSdkAccount', game.account);
    await game.until('it loads', async () => (await game.state()).screens.includes('Loading'));
  }),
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
