import { describe, expect, test, vi } from 'vitest';
import { EnergyState } from '#protocol/enums/EnergyState';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { ResultCode } from '#protocol/ResultCode';
import { formerAccount } from '../../state/formerAccount';
import { talentState } from '../../state/talents';
import { testPlayer } from '../../testing/testPlayer';

const NOT_GRANTED = 400;

describe('energy', () => {
  test.each([
    { name: 'awake', state: EnergyState.No, seconds: 1000, energy: 15.6 },
    { name: 'at rest', state: EnergyState.NormalRecover, seconds: 100, energy: 26.7 },
    { name: 'at rest for long', state: EnergyState.NormalRecover, seconds: 3600, energy: 100 },
    { name: 'in quick recovery', state: EnergyState.QukickRecover, seconds: 2, energy: 50 },
  ])('comes back $name', async ({ state, seconds, energy }) => {
    const { ask, passSeconds } = await testPlayer({ energy_num: 10 });
    expect(ask('game.userHandler.sysEnergyState', { state, type: 0 }).reply).toMatchObject({ energy_state: state });
    passSeconds(seconds);
    const { reply } = ask('game.userHandler.sysEnergyState', { state: EnergyState.No, type: 0 });
    expect(reply.code).toBe(ResultCode.Success);
    expect(reply.energy_num).toBeCloseTo(energy, 5);
  });

  test('a paid quick recovery takes its flowers once, or is refused', async () => {
    const { ask, player } = await testPlayer({ flower: 20, energy_num: 50 });
    const pay = () => ask('game.userHandler.sysEnergyState', { state: EnergyState.QukickRecover, type: 1 }).reply;
    expect(pay()).toMatchObject({ code: ResultCode.Success, flower: 8 });
    expect(pay()).toMatchObject({ code: ResultCode.Success, flower: 8 });
    ask('game.userHandler.sysEnergyState', { state: EnergyState.No, type: 0 });
    expect(pay()).toEqual({ code: NOT_GRANTED });
    expect(player.record.flower).toBe(8);
  });

  test('who has slept his fill wakes up, and whoever is wide awake pays for no sleep', async () => {
    const { ask, player, passSeconds } = await testPlayer({ flower: 20, energy_num: 90 });
    const sleep = (state: EnergyState, type = 0) => ask('game.userHandler.sysEnergyState', { state, type }).reply;
    sleep(EnergyState.NormalRecover);
    passSeconds(50);
    expect(sleep(EnergyState.NormalRecover).energy_state).toBe(EnergyState.NormalRecover);
    passSeconds(50);
    expect(sleep(EnergyState.NormalRecover)).toMatchObject({ energy_state: EnergyState.No, energy_num: 100 });
    expect(sleep(EnergyState.QukickRecover, 1)).toMatchObject({ energy_state: EnergyState.No, flower: 20 });
    expect(player.record.energy_state).toBe(EnergyState.No);
  });

  test.each([-1, 0.5, 3, '1'])('there is no sleep of kind %s', async (state) => {
    const { ask, player } = await testPlayer({ energy_num: 10 });
    const sleep = { state: state as EnergyState, type: 0 };
    expect(ask('game.userHandler.sysEnergyState', sleep).reply).toEqual({ code: NOT_GRANTED });
    expect(player.record.energy_state).toBe(EnergyState.No);
  });

  test('a busy child can be woken but not sent to bed', async () => {
    const { ask } = await testPlayer({ out_id: 3 });
    const state = (state: EnergyState) => ask('game.userHandler.sysEnergyState', { state, type: 0 }).reply.code;
    expect([state(EnergyState.NormalRecover), state(EnergyState.No)]).toEqual([NOT_GRANTED, ResultCode.Success]);
  });

  test('a failed study only ever takes energy', async () => {
    const { ask } = await testPlayer({ energy_num: 10 });
    expect(ask('game.userHandler.subEnergy', { num: -5 }).reply.code).toBe(NOT_GRANTED);
    expect(ask('game.userHandler.subEnergy', { num: '5' as never }).reply.code).toBe(NOT_GRANTED);
    expect(ask('game.userHandler.subEnergy', { num: 15 }).reply.energy_num).toBe(0);
  });
});

describe('mood', () => {
  test('rises on an outing, point by point, and keeps the started one', async () => {
    const { ask, player, passSeconds } = await testPlayer({ out_id: 1, mood_user: 50 });
    const start = player.record.mood_user_time;
    passSeconds(300);
    expect(ask('game.userHandler.sysMoodUser', {}).reply).toMatchObject({ mood_user: 52, mood_user_time: start + 288 });
  });

  test('is not spoiled outside by the mess at home', async () => {
    const { ask, passSeconds } = await testPlayer({ out_id: 1, mood_user: 50, garbage_num: 20 });
    passSeconds(300);
    const { mood_user, mood_user_laji } = ask('game.userHandler.sysMoodUser', {}).reply;
    expect(mood_user).toBe(52);
    // Else the client would ask again at once.
    passSeconds(59);
    expect(ask('game.userHandler.sysMoodUser', {}).reply).toMatchObject({ mood_user: 52, mood_user_laji });
  });

  test('sinks by one in a dirty room, however long that took', async () => {
    const { ask, passSeconds } = await testPlayer({ garbage_num: 20, mood_user: 50 });
    expect(ask('game.userHandler.sysMoodUser', {}).reply.mood_user).toBe(50);
    passSeconds(3600);
    expect(ask('game.userHandler.sysMoodUser', {}).reply.mood_user).toBe(49);
    expect(ask('game.userHandler.sysMoodUser', {}).reply.mood_user).toBe(49);
  });
});

describe('growth', () => {
  test('a day is over when it has passed, with a second for the clocks', async () => {
    const { ask, player, passSeconds } = await testPlayer({ exp: 4 });
    const start = player.record.add_time;
    passSeconds(16);
    expect(ask('game.userHandler.reqAddExp', {}).reply).toMatchObject({ code: 200, exp: 4, add_time: start });
    passSeconds(1);
    expect(ask('game.userHandler.reqAddExp', {}).reply).toMatchObject({ exp: 5, add_time: start + 17 });
    passSeconds(24 * 3600);
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(6);
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(6);
  });

  test('hired robots make days shorter and cost more each time', async () => {
    const { ask, player, passSeconds } = await testPlayer({ flower: 26 });
    const hire = (type: number) => ask('game.userHandler.addAgeBuff', { type }).reply;
    expect(hire(0)).toMatchObject({ flower: 26, age_buff_num: 1, age_count: 0 });
    expect(hire(1)).toMatchObject({ flower: 16, age_count: 1 });
    expect(hire(1)).toMatchObject({ flower: 1, age_count: 2 });
    expect(hire(0)).toEqual({ code: NOT_GRANTED });
    // 337 percent: 18 seconds take a little more than 5.
    passSeconds(5);
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(0);
    passSeconds(1);
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(1);
    expect(player.record.age_buff_num).toBe(3);
  });

  test.each([
    { exp: 364, if_change: 1 },
    { exp: 729, if_change: 2 },
    { exp: 728, if_change: 0 },
  ])('after day $exp the flag is $if_change', async ({ exp, if_change }) => {
    const { ask, passSeconds } = await testPlayer({ exp });
    passSeconds(60);
    expect(ask('game.userHandler.reqAddExp', {}).reply).toMatchObject({ exp: exp + 1, if_change });
    passSeconds(60);
    expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(exp + (if_change ? 1 : 2));
  });

  test('a new life begins with nothing but what belongs to the player', async () => {
    const own = { name: '小明妈妈', adv_jump: 3, borrow_first: 1, borrow_num: 4 };
    const { ask, player } = await testPlayer({ exp: 731, money: 9e9, wisdom: 800, ...own });
    talentState.of(player).push({ sid: SpecialtyId.EnergyMax, lv: 1, exp: 200 });
    expect(ask('game.userHandler.restart', {}).reply).toEqual({ code: ResultCode.Success });
    expect(player.record).toMatchObject({ exp: 0, money: 100, wisdom: 0, ...own });
    expect(talentState.of(player)).toEqual([]);
    expect(ask('game.userHandler.restart', {}).reply.code).toBe(NOT_GRANTED);
  });
});

describe('the account', () => {
  test.each(['小明', 'Anna', '小明妈妈2号'])('%s is a name', async (name) => {
    const { ask, player } = await testPlayer({ flower: 200 });
    const chosen = { name, face: 'swfhead/profile_3.png', sex: 1 };
    expect(ask('game.userHandler.reqSetAuthorization', chosen).reply).toEqual({ code: 200, ...chosen });
    expect(player.record.authorization).toBe(1);
    // Whoever missed the answer asks again, and pays once.
    for (let times = 0; times < 2; times++) {
      expect(ask('game.userHandler.changeName', { name }).reply).toEqual({ code: 200, son_name: name, flower: 0 });
    }
    expect(ask('game.userHandler.changeName', { name: '小红' }).reply.code).toBe(NOT_GRANTED);
  });

  test.each(['', '明', '小 明', '小明小明小明小', '小明!', '大笨蛋', 7])('%s is no name', async (name) => {
    const { ask, player } = await testPlayer({ flower: 200 });
    expect(ask('game.userHandler.changeName', { name: name as string }).reply).toEqual({ code: NOT_GRANTED });
    const stranger = { name: name as string, face: '', sex: 1 };
    expect(ask('game.userHandler.reqSetAuthorization', stranger).reply).toEqual({ code: NOT_GRANTED });
    expect(player.record).toMatchObject({ son_name: '', name: '', flower: 200 });
  });

  test('an account that has a player is never taken over', async () => {
    const { ask, player, world } = await testPlayer();
    world.players.create('somebody', 0);
    expect(ask('game.userHandler.changeAccount', { account: 'somebody' }).reply.code).toBe(NOT_GRANTED);
    expect(ask('game.userHandler.changeAccount', { account: 'free' }).reply.code).toBe(ResultCode.Success);
    expect(world.players.byAccount('free')).toBe(player);
  });

  test('nor is the one that a player had before, until he comes with the new one', async () => {
    const { ask, player, world } = await testPlayer();
    const other = world.players.create('other', 0);
    const change = (account: string) => world.answer(other, 'game.userHandler.changeAccount', { account }).reply;
    ask('game.userHandler.changeAccount', { account: 'free' });
    expect(change('tester')).toEqual({ code: NOT_GRANTED });
    formerAccount.set(player, '');
    expect(change('tester')).toEqual({ code: ResultCode.Success });
  });

  test('a card in place of an advertisement is used up', async () => {
    const { ask } = await testPlayer({ adv_jump: 1 });
    const jump = () => ask('game.userHandler.userAdvJump', {}).reply;
    expect([jump(), jump()]).toEqual([{ code: 200, adv_jump: 0 }, { code: NOT_GRANTED }]);
  });

  test.each([-1, 0.5, Number.NaN, 51, '3'])('%s flowers are no price', async (num) => {
    const { ask, player } = await testPlayer({ flower: 50 });
    expect(ask('game.userHandler.userFlower', { num: num as number }).reply).toEqual({ code: NOT_GRANTED });
    expect(player.record.flower).toBe(50);
  });

  test('a gift code pays once', async () => {
    const { ask, player } = await testPlayer({ flower: 0 });
    const code = { ex_key: 'WELCOME' };
    expect(ask('match.matchHandler.checkExchange', code).reply.code).toBe(200);
    expect(ask('match.matchHandler.exchange', code).pushes).toEqual([['onUserAttr', { 10003: 50 }]]);
    expect(ask('match.matchHandler.exchange', code)).toEqual({ reply: { code: 5714 }, pushes: [] });
    expect(ask('match.matchHandler.checkExchange', { ex_key: 'constructor' }).reply.code).toBe(NOT_GRANTED);
    expect(player.record.flower).toBe(50);
  });

  test('the guide never goes back', async () => {
    const { ask } = await testPlayer({ guide: 0, guide_func: 0 });
    const steps = [2, 5, 3].map((guide) => ask('game.userHandler.reqGuide', { guide }).reply.guide);
    expect(steps).toEqual([2, 5, 5]);
    const marks = [4, 8].map((guide) => ask('game.userHandler.reqFinishGuide', { guide }).reply.guide);
    expect(marks).toEqual([4, 12]);
  });
});

describe('play time', () => {
  test('counts no more than has passed', async () => {
    const { ask, passSeconds } = await testPlayer();
    ask('game.userHandler.addOnLineTime', { time: 60 });
    passSeconds(60);
    expect(ask('game.userHandler.addOnLineTime', { time: 60 }).reply.onLineTime).toBeGreaterThanOrEqual(60);
    const { onLineTime } = ask('game.userHandler.addOnLineTime', { time: 60 }).reply;
    expect(ask('game.userHandler.addOnLineTime', { time: 1e6 }).reply.onLineTime).toBe(onLineTime);
  });

  test.each([
    { name: 'a grown-up', id: '11010519491231002X', canPlay: 2 },
    { name: 'who comes of age today', id: '110105200806010021', canPlay: 2 },
    { name: 'who comes of age tomorrow', id: '110105200806020027', canPlay: 1 },
    { name: 'who is not born yet', id: '110105202701010024', canPlay: 0 },
    { name: 'a wrong last digit', id: '110105194912310021', canPlay: 0 },
    { name: 'a thirteenth month', id: '110105194913310021', canPlay: 0 },
    { name: 'no number', id: '', canPlay: 0 },
  ])('$name: $canPlay', async ({ id, canPlay }) => {
    const { ask, player } = await testPlayer();
    expect(ask('game.userHandler.checkPlay', { id, name: '王小明' }).reply.canPlay).toBe(canPlay);
    expect(JSON.stringify([player.record, player.sections])).not.toMatch(/1949|王小明/);
  });
});

test('a new day begins all daily counts anew', async () => {
  const { ask, player, passSeconds } = await testPlayer();
  ask('game.userHandler.reqGuide', { guide: 5 });
  player.record.turn_num = 4;
  ask('game.userHandler.reqGuide', { guide: 5 });
  expect(player.record.turn_num).toBe(4);
  passSeconds(12 * 3600);
  ask('game.userHandler.reqGuide', { guide: 5 });
  expect(player.record.turn_num).toBe(0);
});

test('what a failing handler has changed is undone', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { ask, player, world } = await testPlayer({ money: 5 });
  const spoil = world.run(player, 'spoil', () => {
    player.record.money = Number.NaN;
    player.sections.room = 'gone';
    return {};
  });
  expect(spoil.reply).toEqual({ code: ResultCode.SeverErr });
  expect(complaint).toHaveBeenCalled();
  complaint.mockRestore();
  expect(player.record.money).toBe(5);
  expect(ask('game.roomHandler.reqRoomData', {}).reply.data).toEqual(expect.arrayContaining([expect.anything()]));
});
