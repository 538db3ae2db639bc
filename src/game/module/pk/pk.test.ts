import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { families } from '#content/items/families';
import { type Box, type List, nodeAt, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { BattleController } from '#game/module/battle/BattleController';
import { PlatformManager } from '#platform/PlatformManager';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { PkType } from '#protocol/enums/PkType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import { challengeState } from '#server/state/challenges';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { PkController } from './PkController';
import { PkPlayerInfo } from './PkPlayerInfo';
import type { ChallengedItem } from './runtime/ChallengedItem';

const NEIGHBOUR = families[0]!.home;
const neighbour = () => new PkPlayerInfo({ id: NEIGHBOUR, name: '隔壁', face: '' });

async function atTheFence(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer({ flower: 20, ...record });
  const pk = PkController.getInstance();
  const battle = BattleController.getInstance();
  const ready = vi.spyOn(battle, 'readyBattleWithPlayer').mockImplementation(() => {});
  const open = vi.spyOn(UIManager.getInstance(), 'open');
  const results = () => open.mock.calls.filter(([id]) => id === ScreenId.BattleResult).length;
  return {
    ...game,
    pk,
    battle,
    ready,
    results,
    model: pk.getModel(),
    user: UserController.getInstance().getUserInfo(),
  };
}

const challenge = (time: number, bid = NEIGHBOUR, flag = 1): ChallengeRecord => ({
  bid,
  bname: '',
  bface: '',
  flag,
  time,
});

test.each([
  { fought: 2, type: PkType.FreePk, price: 0 },
  { fought: 3, type: PkType.CostPk, price: 2 },
  { fought: 4, type: PkType.FreePk, price: 0 },
  { fought: 6, type: PkType.CostPk, price: 2 },
  { fought: 10, type: PkType.TimeLimit, price: 0 },
  { fought: 12, type: PkType.TimeLimit, price: 0 },
])('after $fought challenges the next one costs $price flowers', async ({ fought, type, price }) => {
  const { model } = await atTheFence({ fight_num: fought });
  expect([model.getPkType(), model.getPkCostFlower()]).toEqual([type, price]);
});

test('one isn’t one’s own opponent', async () => {
  const { pk, model, player } = await atTheFence({ name: '小明家' });
  pk.reqPK();
  expect(model.getPkPlayerList().length).toBeGreaterThan(5);
  expect(model.getPkPlayerList().map(({ id }) => id)).not.toContain(player.id);
});

test.each([
  { there: 3, shown: 3 },
  { there: 8, shown: 5 },
])('of $there others $shown stand at the fence', async ({ there, shown }) => {
  const { model, node, open, player } = await atTheFence();
  open(ScreenId.Pk);
  model.setPkPlayerList(families.slice(0, there).map(({ home }) => ({ ...player.record, id: home })));
  tap(node('btnNext'));
  const ids = node<List<PkPlayerInfo, Box>>('listPk').items.map(({ id }) => id);
  expect(new Set(ids).size).toBe(shown);
});

test('the thirty newest challenges are kept; while they are, another one is dropped', async () => {
  const { model } = await atTheFence();
  const stored = Array.from({ length: 35 }, (_, index) => [index, challenge(index)]);
  model.setChallengeInfo({ all: Object.fromEntries(stored) });
  expect(model.getChallengeInfo().map(({ time }) => time)).toEqual(Array.from({ length: 30 }, (_, i) => 34 - i));
  model.updateChallenge(challenge(99));
  expect(model.getChallengeInfo()[0]!.time).toBe(34);
  model.deleteChallengeInfo(challenge(20));
  model.updateChallenge(challenge(99));
  expect(model.getChallengeInfo()).toHaveLength(30);
  expect(model.getChallengeInfo()[0]!.time).toBe(99);
});

test.each([
  { what: 'a lost match', flag: 1, claimed: 20, isNews: true },
  { what: 'a defence with a reward', flag: 0, claimed: 19, isNews: true },
  { what: 'a defence that is rewarded tomorrow', flag: 0, claimed: 20, isNews: false },
])('$what is news: $isNews', async ({ flag, claimed, isNews }) => {
  const { model } = await atTheFence({ battle_reward: claimed });
  model.setChallengeInfo({ all: { 0: challenge(5, NEIGHBOUR, flag) } });
  expect(model.canAnswerChallenge()).toBe(isNews);
});

test('who strikes back meets the challenger at his age, and his record goes', async () => {
  const { pk, model, player, ready, user } = await atTheFence({ fight_num: 3 });
  const record = challenge(5);
  challengeState.set(player, [record]);
  model.setChallengeInfo({ all: { 0: record } });
  pk.reqBeginPK(neighbour(), record);
  const opponent = ready.mock.calls[0]![0];
  expect(opponent.exp).toBeGreaterThan(0);
  expect(opponent.cards.length).toBeGreaterThan(3);
  expect([model.getChallengeInfo(), challengeState.of(player)]).toEqual([[], []]);
  expect([user.getFlower(), user.getFightTime()]).toEqual([18, 4]);
});

test('a start that is refused costs nothing, and the record stays', async () => {
  const { pk, model, player, ready, user } = await atTheFence({ flower: 1, fight_num: 3 });
  const record = challenge(5);
  challengeState.set(player, [record]);
  model.setChallengeInfo({ all: { 0: record } });
  pk.reqBeginPK(neighbour(), record);
  pk.reqBeginPK(null);
  expect(ready).not.toHaveBeenCalled();
  expect([user.getFlower(), user.getFightTime()]).toEqual([1, 3]);
  expect([model.getChallengeInfo(), challengeState.of(player)]).toEqual([[record], [record]]);
});

test('a victory is told until it is heard, and shown once', async () => {
  const { pk, battle, player, play, results, world } = await atTheFence();
  pk.reqBeginPK(neighbour());
  world.clock.pass(60_000);
  const send = vi.spyOn(pk, 'sendPackFun').mockImplementation(() => {});
  pk.reqWinPK(BattleOutcome.Win);
  // A line that breaks takes the busy sign away and asks the player.
  LoadingIndicator.getInstance().hideLoading();
  play(4);
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
  expect(send).toHaveBeenCalledTimes(3);
  expect(results()).toBe(0);
  send.mockRestore();
  play(4);
  expect(results()).toBe(1);
  expect(battle.getModel().getBattleReward()).toBeTruthy();
  expect(player.sections.challenge).toMatchObject({ outcome: { type: 1 } });
});

test('a victory that the server doesn’t know of brings nothing, but ends', async () => {
  const { pk, battle, model, results } = await atTheFence();
  model.setPlayerInfo(neighbour());
  pk.reqWinPK(BattleOutcome.Win);
  expect(results()).toBe(1);
  expect(battle.getModel().getBattleReward()).toBeNull();
});

test('a defence is rewarded', async () => {
  const { pk, model, player, user } = await atTheFence();
  const tip = vi.spyOn(GameUtil, 'flyTips');
  const record = challenge(5, NEIGHBOUR, 0);
  challengeState.set(player, [record]);
  model.setChallengeInfo({ all: { 0: record } });
  pk.delBattle(record);
  expect([user.getFlower(), user.getBattleReward()]).toEqual([30, 1]);
  expect(tip).toHaveBeenCalledWith(expect.stringContaining('+10'));
  expect(model.getChallengeInfo()).toEqual([]);
});

test('who taps a second child before the first challenge has begun pays for one', async () => {
  const { pk, player, ready, answerLate } = await atTheFence({ fight_num: 3 });
  answerLate(() => {
    pk.reqBeginPK(neighbour());
    pk.reqBeginPK(new PkPlayerInfo({ id: families[1]!.home, name: '对门', face: '' }));
  });
  expect(ready.mock.calls.map(([{ id }]) => id)).toEqual([NEIGHBOUR]);
  expect(player.record).toMatchObject({ fight_num: 4, flower: 18 });
});

test('each late answer puts its own record away', async () => {
  const { answerLate, pk, model, player } = await atTheFence();
  const records = [challenge(8, NEIGHBOUR, 0), challenge(7)];
  challengeState.set(player, [...records]);
  model.setChallengeInfo({ all: Object.fromEntries(records.entries()) });
  answerLate(() => {
    for (const record of records) pk.delBattle(record);
  });
  expect([model.getChallengeInfo(), challengeState.of(player)]).toEqual([[], []]);
});

test.each([
  { errMsg: 'addFriend:ok', tips: 0 },
  { errMsg: 'addFriend:fail', tips: 1 },
])('the host’s own button lies over the one that adds a friend, until it says $errMsg', async ({ errMsg, tips }) => {
  const { play } = await atTheFence();
  const tip = vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation(() => {});
  const button = { onTap: vi.fn(), offTap: vi.fn(), destroy: vi.fn() };
  const create = vi.spyOn(PlatformManager.getInstance().getSdk(), 'createAddFriendButton').mockReturnValue(button);
  UIManager.getInstance().open(ScreenId.AddFriend, null, 'anna');
  expect(create).toHaveBeenCalledWith('anna', expect.objectContaining({ width: expect.any(Number) }));
  button.onTap.mock.calls[0]![0]({ errMsg });
  play(1);
  expect(button.destroy).toHaveBeenCalledOnce();
  expect(tip).toHaveBeenCalledTimes(tips);
  expect(UIManager.getInstance().isShow(ScreenId.AddFriend)).toBe(false);
});

test('whoever claims with a double tap begins no match with the row that moves up', async () => {
  const { pk, model, player, open, play } = await atTheFence();
  const records = [challenge(8, NEIGHBOUR, 0), challenge(7)];
  challengeState.set(player, [...records]);
  model.setChallengeInfo({ all: Object.fromEntries(records.entries()) });
  const begin = vi.spyOn(pk, 'reqBeginPK').mockImplementation(() => {});
  open(ScreenId.ChallengedInfo);
  const { btn } = nodeAt('ChallengedInfo > item0') as ChallengedItem;
  const { x, y } = btn.localToStage(btn.width / 2, btn.height / 2);
  for (const matches of [0, 0, 1]) {
    tapAt(stage.root, x, y);
    expect(begin).toHaveBeenCalledTimes(matches);
    play(0.25);
  }
});

test('a defeat that nobody wants to see any more is put away', async () => {
  const { model, player, play, node } = await atTheFence();
  const ask = vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_buttons, _text, confirm) => confirm?.());
  const record = challenge(5);
  challengeState.set(player, [record]);
  model.setChallengeInfo({ all: { 0: record } });
  UIManager.getInstance().open(ScreenId.ChallengedInfo);
  play(1);
  tap(node('btnDelete'));
  expect(ask).toHaveBeenCalledOnce();
  expect([model.getChallengeInfo(), challengeState.of(player), player.record.flower]).toEqual([[], [], 20]);
});

test('the others come to the fence after the next login when the line broke before they did', async () => {
  const { breakLineAt, logIn, node, open, play } = await atTheFence();
  breakLineAt('match.matchHandler.reqPK', true);
  open(ScreenId.Pk);
  expect(node('listPk').visible).toBe(false);
  logIn();
  play(1);
  expect(node('listPk').visible).toBe(true);
});
