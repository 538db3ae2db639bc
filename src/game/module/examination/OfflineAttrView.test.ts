import { expect, test } from 'vitest';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box, Digits } from '#engine';
import { tap } from '#engine/testing';
import { ItemType } from '#protocol/enums/ItemType';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { ExaminationController } from './ExaminationController';

test('what school has brought is counted up, and only then the screen can be left', async () => {
  const { node, play } = await startBesideServer({ physical: 900, off_exp: { [ItemType.TI]: 120 } });
  ExaminationController.getInstance();
  UIManager.getInstance().open(ScreenId.OfflineAttr);
  play(1);
  const close = () => tap(node('panel'));
  close();
  play(2.5);
  const gains = [0, 1, 2, 3, 4].map((row) => (node<Box>(`item${row}`).findByName('fontNum') as Digits).value);
  expect(gains).toEqual([0, 0, 120, 0, 0]);

  close();
  play(1);
  expect(UIManager.getInstance().isShow(ScreenId.OfflineAttr)).toBe(false);
  expect(UserController.getInstance().getUserInfo().getIsAttrExp()).toBe(false);
});

test('what school has brought waits for him when the line breaks before he has seen it', async () => {
  const { player, logIn } = await startBesideServer({ off_exp: { [ItemType.TI]: 120 } });
  const user = UserController.getInstance().getUserInfo();
  player.record.off_exp = {};
  logIn();
  expect(user.getOffAttrExp()).toEqual({ [ItemType.TI]: 120 });
  user.clearOffExp();
  logIn();
  expect(user.getIsAttrExp()).toBe(false);
});
