import { expect, test } from 'vitest';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Digits, type Image, stage } from '#engine';
import { tapAt } from '#engine/testing';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { TurntableController } from './TurntableController';

test('energy wakes the child as old as he is, in what he wears', async () => {
  const { node } = await startBesideServer({ energy_num: 30, stage: 7, clothes_id: 70001 });
  TurntableController.getInstance();
  UserController.getInstance().onUserAttr({ 10007: 20 });
  expect((node('imgRole') as Image).skin).toMatch(/^stage7\//);
});

test('energy that comes is counted up before the eyes of the player, who then goes on', async () => {
  const { node, play } = await startBesideServer({ energy_num: 30 });
  TurntableController.getInstance();
  const isOpen = () => UIManager.getInstance().isShow(ScreenId.EnergyReward);
  const shown = () => (node('fontNum') as Digits).value;
  UserController.getInstance().onUserAttr({ 10007: 20 });
  expect(shown()).toBe('30/100');
  play(1);
  tapAt(stage.root, 20, 20);
  expect(isOpen()).toBe(true);
  play(1);
  expect([shown(), node('labRewardContent').parent?.visible]).toEqual(['50/100', true]);
  tapAt(stage.root, stage.width / 2, stage.height / 2); // on the card itself
  expect(isOpen()).toBe(false);
});
