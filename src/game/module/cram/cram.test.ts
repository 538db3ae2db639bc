import { describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { tables } from '#content/tables';
import { type Box, clock, type Digits, nodeAt, seedChance } from '#engine';
import type { LivingFigure } from '#game/figure/LivingFigure';
import { DailyController } from '#game/module/daily/DailyController';
import { LifeController } from '#game/module/life/LifeController';
import { PlatformManager } from '#platform/PlatformManager';
import { AttrType } from '#protocol/enums/AttrType';
import { EnergyState } from '#protocol/enums/EnergyState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';
import { CramController } from './CramController';
import { CramOpenState, courseState } from './cramRules';

const FRIDAY = new Date(2026, 5, 5);
const course = tables.cram_school_course.find((row) => row.bg_time === '14:00:00' && row.course_group === 1)!;

/** A toddler at five past two on a Friday. */
async function begin(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer({ stage: 2, exp: 800, flower: 64, ...record });
  clock.reset(new Date(FRIDAY).setHours(14, 5));
  game.world.clock.set(clock.now);
  GmConfig.gmopen = false;
  game.logIn();
  DailyController.getInstance();
  const cram = CramController.getInstance();
  const goOn = () => LifeController.getInstance().reqLifeData();
  goOn();
  return {
    ...game,
    cram,
    school: cram.getModel(),
    user: UserController.getInstance().getUserInfo(),
    goOn,
  };
}

const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);
const isOpen = (id: ScreenId) => UIManager.getInstance().isShow(id);
/** The child never falls asleep, or at the first chance. */
const sleeps = (isTired: boolean) =>
  vi.spyOn(CramController.getInstance().getModel(), 'checkCanSleep').mockReturnValue(isTired);

test.each([
  ['13:59:59', CramOpenState.NOT_TIME],
  ['14:00:00', CramOpenState.IN_TIME],
  ['15:00:00', CramOpenState.IN_TIME],
  ['15:00:01', CramOpenState.OUT_TIME],
])('at %s the course of two is %i', (time, state) => {
  expect(courseState(course, new Date(`2026-06-05T${time}`))).toBe(state);
});

test('who is in no class when he logs in has none to end', async () => {
  const { cram, goOn } = await begin();
  const ask = vi.spyOn(cram, 'ask');
  goOn();
  expect(ask).not.toHaveBeenCalled();
});

describe('a class', () => {
  test('rings first, teaches second by second and ends by itself, also when nobody looks', async () => {
    const { cram, play, press, player, user } = await begin();
    sleeps(false);
    const gains = vi.fn();
    EventCenter.listen(EventName.CRAM_ADD_ATTR_NUM, gains);
    cram.getDirector().preStartCramSchool(course.id);
    play(1);
    expect(player.record.bk_id).toBe(0);
    play(2);
    expect(player.record.bk_id).toBe(course.id);
    play(1);
    press('CramSchool > btnLeft');
    play(121);
    expect(gains).toHaveBeenCalledTimes(119);
    expect(gains).toHaveBeenLastCalledWith(course.type, Math.floor((course.exp / 120) * 100) / 100);
    expect(player.record.bk_id).toBe(0);
    expect([user.getCramId(), user.getAttr(course.type)]).toEqual([0, course.exp]);
    expect(said().at(-1)).toContain('的课上完啦');
  });

  test('ends a little later when the server’s clock is behind', async () => {
    const { cram, play, player, world } = await begin();
    sleeps(false);
    cram.getDirector().preStartCramSchool(course.id);
    play(4);
    world.clock.set(clock.now - 3000);
    play(course.course_time);
    expect(player.record.bk_id).toBe(course.id);
    play(4);
    expect([player.record.bk_id, isOpen(ScreenId.CramSchool)]).toEqual([0, false]);
  });

  test.each([
    { name: 'hears of it', isHeard: false },
    { name: 'has answered', isHeard: true },
  ])('begins after all when the line breaks before the server $name', async ({ isHeard }) => {
    const { cram, play, player, node, breakLineAt, logIn, goOn } = await begin();
    breakLineAt('game.userHandler.beginBackLearn', isHeard);
    cram.getDirector().preStartCramSchool(course.id);
    play(4);
    expect(node('imgMask').visible).toBe(true);
    logIn();
    goOn();
    play(1);
    expect([node('imgMask').visible, player.record.bk_id]).toEqual([false, course.id]);
  });

  test('that the server refuses leaves nobody waiting under the bell', async () => {
    const { cram, play } = await begin();
    cram.getDirector().preStartCramSchool(course.id);
    const packets = PacketManager.getInstance();
    packets.tellRefusal = vi.fn();
    vi.spyOn(packets.connection!, 'Request').mockImplementationOnce((route) =>
      packets.dispatchPacket(route as never, { code: 5740 } as never),
    );
    play(4);
    expect(packets.tellRefusal).toHaveBeenCalledWith(5740);
    expect(isOpen(ScreenId.CramSchool)).toBe(false);
  });

  test('wakes whoever rests', async () => {
    const { cram, play, player } = await begin({ energy_state: EnergyState.NormalRecover, energy_num: 20 });
    cram.getDirector().preStartCramSchool(course.id);
    play(4);
    expect(player.record).toMatchObject({ bk_id: course.id, energy_state: EnergyState.No });
  });

  test('shows the time that is left, the juice as long as it works, and a finger for who sleeps', async () => {
    const { cram, play, press } = await begin();
    const tired = sleeps(false);
    vi.spyOn(GameUtil, 'showFlowerAlertByContent').mockImplementation((_cost, _text, confirm) => confirm?.());
    const shown = () => ['spFlower', 'spBuff'].map((name) => nodeAt(`CramSchool > ${name}`).visible);
    const time = () => (nodeAt('CramSchool > fontTime') as Digits).value;
    cram.getDirector().preStartCramSchool(course.id);
    play(13.5);
    expect([time(), ...shown()]).toEqual([course.course_time - 10, true, false]);
    press('CramSchool > btnAdd');
    expect(shown()).toEqual([false, true]);
    play(course.drink_time + 1);
    expect(shown()).toEqual([true, false]);
    tired.mockReturnValue(true);
    play(30);
    expect(nodeAt('CramSchool > spGuide').children).toHaveLength(1);
  });

  test('is over for a sleeper who is woken as the bell rings', async () => {
    const { cram, play, press, player, world } = await begin();
    sleeps(true);
    cram.getDirector().preStartCramSchool(course.id);
    play(24);
    expect(player.record.bk_debuff_begin).toBeGreaterThan(0);
    // The server's clock is ahead.
    world.clock.pass(course.course_time * 1000);
    press('CramSchool > btnWake');
    expect(player.record.bk_id).toBe(0);
    expect(isOpen(ScreenId.CramSchool)).toBe(false);
  });

  test('is lost on a sleeper until the chalk wakes him; juice keeps him awake', async () => {
    const { cram, play, press, user, school } = await begin();
    sleeps(true);
    vi.spyOn(GameUtil, 'showFlowerAlertByContent').mockImplementation((_cost, _text, confirm) => confirm?.());
    cram.getDirector().preStartCramSchool(course.id);
    play(4);
    press('CramSchool > btnWake');
    expect(said()).toContain(text(TextId.chalkIsForSleepers));
    play(20);
    expect(school.getIsInSleep()).toBe(true);
    const learned = user.getAttr(course.type);
    press('CramSchool > btnAdd');
    expect(said()).toContain(text(TextId.wakeHimWithChalk));
    play(5);
    expect(user.getAttr(course.type)).toBe(learned);
    press('CramSchool > btnWake');
    expect(school.getIsInSleep()).toBe(false);

    press('CramSchool > btnAdd');
    expect([school.getIsInAddSpeed(), user.getFlower()]).toEqual([true, 32]);
    press('CramSchool > btnAdd');
    expect(said()).toContain(text(TextId.juiceStillWorks));
    play(27);
    expect([school.getIsInSleep(), school.getIsInAddSpeed()]).toEqual([false, true]);
    play(2);
    expect(school.getIsInAddSpeed()).toBe(false);
    expect(user.getAttr(course.type) - learned).toBeGreaterThan(course.drink_exp);
  });

  test('is over for who asks for juice after the game has slept through its end', async () => {
    const { cram, play, press, player, world } = await begin();
    sleeps(false);
    vi.spyOn(GameUtil, 'showFlowerAlertByContent').mockImplementation((_cost, _text, confirm) => confirm?.());
    cram.getDirector().preStartCramSchool(course.id);
    play(20);
    world.clock.pass(course.course_time * 1000);
    press('CramSchool > btnAdd');
    expect([player.record.bk_id, player.record.flower, isOpen(ScreenId.CramSchool)]).toEqual([0, 64, false]);
  });

  test('is over after a login for who has slept through its end, but not for who waits for the bell', async () => {
    const { cram, logIn, play, player } = await begin();
    sleeps(false);
    cram.getDirector().preStartCramSchool(course.id);
    play(1);
    logIn();
    expect(isOpen(ScreenId.CramSchool)).toBe(true);
    play(20);
    player.record.bk_id = 0; // as the server does at a login
    logIn();
    expect(isOpen(ScreenId.CramSchool)).toBe(false);
  });

  test('shows after the next login that he was woken when the line broke', async () => {
    const { breakLineAt, cram, goOn, logIn, node, play, press } = await begin();
    sleeps(true);
    cram.getDirector().preStartCramSchool(course.id);
    play(28);
    breakLineAt('game.userHandler.debuffBackLearn', true);
    press('CramSchool > btnWake');
    const show = vi.spyOn(node<LivingFigure>('aniMotion'), 'show');
    logIn();
    goOn();
    expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ motion: 'listen' }));
  });

  test('goes on after a login with the time that the server knows', async () => {
    const { cram, goOn, logIn, play, ask, passSeconds } = await begin();
    ask('game.userHandler.beginBackLearn', { id: course.id });
    passSeconds(30);
    clock.tick(30_000);
    ask('game.userHandler.beginBackLearn', { id: course.id });
    logIn();
    goOn();
    expect(cram.getDirector().getCramRemainingTime()).toBe(90);
    play(3.5);
    expect(cram.getDirector().getCramRemainingTime()).toBe(87);
  });
});

describe('the page of the day', () => {
  test('has the same courses all day, those of the hour first, and of one attribute when asked', async () => {
    const { school } = await begin();
    vi.spyOn(school, 'getTodayGroup').mockReturnValue(course.course_group);
    const all = school.getCramCfgSortByType(AttrType.None);
    expect([all.length, all[0]?.id, all.at(-1)?.bg_time]).toEqual([10, course.id, '11:00:00']);
    expect(school.getCramCfgSortByType(course.type).map(({ type }) => type)).toEqual([course.type, course.type]);
  });

  test('has the courses of each group as often as those of the others', async () => {
    const { school } = await begin();
    seedChance(1);
    vi.spyOn(LocalStorageManager.getInstance(), 'getTimesData').mockReturnValue('');
    const days = Array.from({ length: 1000 }, () => school.getTodayGroup());
    for (const group of [1, 2, 3, 4, 5]) expect(days.filter((drawn) => drawn === group).length).toBeGreaterThan(160);
  });

  test.each([
    { reminderQuestion: undefined, caption: '未开始', reminded: false },
    { reminderQuestion: 'afterwards', caption: '订阅提醒', reminded: true },
    { reminderQuestion: 'never', caption: '订阅提醒', reminded: true },
  ] as const)('reminds where the host can: $reminderQuestion', async ({ reminderQuestion, caption, reminded }) => {
    const { open, press, school } = await begin();
    vi.spyOn(school, 'getTodayGroup').mockReturnValue(course.course_group);
    const sdk = Object.assign(PlatformManager.getInstance().getSdk(), { reminderQuestion });
    vi.spyOn(sdk, 'subScribeMessage').mockImplementation((accept) => accept?.());
    open(ScreenId.Daily);
    const later = 'Daily > listCram > item1 > btnStart';
    const button = nodeAt(later) as Box as ToneButton;
    expect(button.text).toBe(caption);
    press(later);
    expect(button.visible).toBe(!reminded);
    expect(said()).toContain(text(reminded ? TextId.reminderSet : TextId.classIsNotOnYet));
  });

  test.each([
    { name: 'studies', record: { learn_id: 20003, learn_exp: 9 }, tip: TextId.heIsTooBusyForClass },
    { name: 'is outside', record: { out_id: 1, out_time: 9e9 }, tip: TextId.heIsTooBusyForClass },
  ])('sends nobody to class who $name, before any film', async ({ record, tip }) => {
    const { open, press, school } = await begin(record);
    vi.spyOn(school, 'getTodayGroup').mockReturnValue(course.course_group);
    const film = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess');
    open(ScreenId.Daily);
    press('Daily > listCram > item0 > btnStart');
    expect(said()).toContain(text(tip));
    expect([film.mock.calls.length, isOpen(ScreenId.CramSchool)]).toEqual([0, false]);
  });
});
