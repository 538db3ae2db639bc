import { expect, test } from 'vitest';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const TABLE = 'Daily > item5 > listInvite';

test('a friend who comes by the link takes a place at the table and brings something', async () => {
  const player = household(1, { record: { name: '小明家', flower: 10 } });
  const host = await startGame({ player });
  await goHome(host);
  await host.tap('Home > viewDaily');
  await host.tap('Daily > listTab > item1');
  await host.tap(`${TABLE} > item0 > btnInvite`);
  await waitForToast(host, '链接复制好了，发给朋友吧！');
  const link = await host.copiedText();

  const guest = await startGame({ neighbourOf: host, isNewcomer: true, link });
  expect((await guest.record()).inviting_uid).toBe((await host.record()).id);
  await host.waitFor(`${TABLE} > item0 > imgGet`);
  await host.tap(`${TABLE} > item0 > btnInvite`);
  await host.waitFor(`${TABLE} > item0 > imgComplete`);
  expect((await host.record()).flower).toBe(20);
});
