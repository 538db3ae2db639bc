import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { studyGoal } from '#game/module/achievement/achievementRules';
import { rewardedAchievementState } from '../state/achievements';
import { buildOf } from '../state/room';
import { testPlayer } from '../testing/testPlayer';

const firstStage = tables.achievement_type.filter((row) => row.stage_id === 1);
const studies = firstStage.find((row) => row.learn_num)!;
const level = firstStage.find((row) => row.lv)!;
const later = tables.achievement_type.find((row) => row.stage_id === 2 && row.lv)!;
const { build, times } = studyGoal(studies);
const WISE = 9000;

test.each([
  { name: 'enough studies', id: studies.id, uses: times, points: 0, isPaid: true },
  { name: 'one study too few', id: studies.id, uses: times - 1, points: WISE, isPaid: false },
  { name: 'a level that is reached', id: level.id, uses: 0, points: WISE, isPaid: true },
  { name: 'a level that is not', id: level.id, uses: times, points: 100, isPaid: false },
  { name: 'an achievement of another stage', id: later.id, uses: times, points: WISE, isPaid: false },
  { name: 'no achievement at all', id: 77, uses: times, points: WISE, isPaid: false },
])('$name: rewarded once or never', async ({ id, uses, points, isPaid }) => {
  const { ask, player } = await testPlayer({ wisdom: points, morality: points });
  buildOf(player, build)!.num = uses;
  const { reply, pushes } = ask('game.achievmentHandler.reqGetAchievment', { achievment_id: id });
  const reward = isPaid ? tables.achievement_type.get(id)!.train_reward : 0;
  expect(reply.code === 200).toBe(isPaid);
  if (isPaid) expect(reply.cur_road_blocks).toMatchObject({ achievment_id: id, status: 1 });
  // The client adds the points itself.
  expect(pushes).toEqual([]);
  expect(ask('game.achievmentHandler.reqGetAchievment', { achievment_id: id }).reply.code).not.toBe(200);
  expect(player.record.wisdom).toBe(points + reward);
});

test('a client that claims to miss a count is told the one that the server knows', async () => {
  const { ask, player } = await testPlayer();
  buildOf(player, build)!.num = 1;
  const { pushes } = ask('game.achievmentHandler.sysAchievment', { id: studies.id, num: times, card_id: 5 });
  expect(pushes).toEqual([['onAchievment', { achievment_id: studies.id, num: 1, status: 0 }]]);
  expect(rewardedAchievementState.of(player)).toEqual([]);
});

test('a study that ends counts towards what it is asked for', async () => {
  const { ask, player, passSeconds } = await testPlayer({ energy_num: 100 });
  Object.assign(buildOf(player, build)!, { buy: 1, lv: 1 });
  expect(ask('game.roomHandler.reqBeginLearn', { build_id: build, learn_exp: 0 }).reply.code).toBe(200);
  passSeconds(3600);
  const { pushes } = ask('game.roomHandler.reqEndLearn', { train_type: studies.train });
  const told = pushes.filter(([route]) => route === 'onAchievment').map(([, body]) => body);
  expect(told).toContainEqual({ achievment_id: studies.id, num: 1, status: 0 });
});
