import { describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { type Box, clock } from '#engine';
import { tap } from '#engine/testing';
import { DecorationController } from '#game/module/decoration/DecorationController';
import type { ConditionItem } from '#game/uicustom/ConditionItem';
import { PlatformManager } from '#platform/PlatformManager';
import { EnergyState } from '#protocol/enums/EnergyState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { buildOf } from '#server/state/room';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { HomeController } from './HomeController';
import { MoodManager } from './MoodManager';

const PHONE = 20003;
const phone = tables.decorate_train_type.find((row) => row.build_id === PHONE)!;

const user = () => UserController.getInstance().getUserInfo();
const study = () => HomeController.getInstance().getModel().getAddAttrInfo();
const plain = (html: string) => html.replace(/<[^>]+>/g, '');
const toldTips = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([html]) => plain(html));

/** The points shown follow the server's by a tick or so. */
const expectLearned = (points: number) =>
  expect(Math.abs(user().getAttr(phone.train_type) - points)).toBeLessThan(2 * (phone.add_exp / phone.time));

/** Somebody who owns the toy phone, in front of its dialog. */
async function pupil(record: Partial<PlayerRecord> = {}, build: Partial<BuildRecord> = {}) {
  const game = await startBesideServer({ mood_user: 60, ...record });
  Object.assign(buildOf(game.player, PHONE)!, { buy: 1, lv: 1, ...build });
  const enter = () => {
    const { data, user_data } = game.ask('game.roomHandler.reqRoomData', {}).reply;
    DecorationController.getInstance().getModel().setBuildInfo(data!);
    UserController.getInstance().getModel().updateLearnInfo(user_data!);
    HomeController.getInstance().getRoomDirector().getAttrDirector().checkProcess();
  };
  enter();
  const open = (screen: ScreenId.StudyUse | ScreenId.EnergyTips = ScreenId.StudyUse) => {
    UIManager.getInstance().open(screen, null, phone);
    game.play(1);
  };
  open();
  return { ...game, enter, open, lines: () => linesIn(game.node('boxCondition')) };
}

const linesIn = (list: Box) =>
  list.children.flatMap((line) => ('htmlContent' in line ? plain((line as ConditionItem).htmlContent.html) : []));

describe('the dialog', () => {
  const usual = phone.decline_energy;
  const half = Math.floor(usual / 2);

  test.each([
    { name: 'in an ordinary mood', mood: 60, energy: usual },
    { name: 'in a bad mood', mood: 10, energy: usual + half },
    { name: 'in a good mood', mood: 96, energy: usual - half },
  ])('tells what a study brings and takes $name', async ({ mood, energy }) => {
    const { lines } = await pupil({ mood_user: mood }, { used: 3 });
    expect(lines()).toEqual([
      `每次学习增加${phone.add_exp}点【智】经验`,
      `需消耗${energy}点精力值`,
      `剩余使用次数：${phone.durable - 3}/${phone.durable}`,
    ]);
  });

  test('has only a warning for a thing that is used up for good', async () => {
    const { lines, node } = await pupil({}, { buy: 2, used: phone.durable });
    expect(lines()).toHaveLength(1);
    expect(node('btnStudy').visible).toBe(false);
  });

  test.each([
    { name: 'the copy is used up', build: { used: phone.durable }, tips: '使用次数已耗尽，请重新购买！' },
    { name: 'a class runs', record: { bk_id: 1, energy_num: 1 }, tips: '正在补课中，暂时无法学习！' },
  ])('says why not: $name', async ({ build, record, tips }) => {
    const { node, player } = await pupil(record, build);
    tap(node('btnStudy'));
    expect(toldTips()).toContain(tips);
    expect(player.record.learn_id).toBe(0);
  });

  test('sends a tired child to bed', async () => {
    const { node, play } = await pupil({ energy_num: phone.decline_energy - 1 });
    tap(node('btnStudy'));
    play(1);
    expect(node('EnergyTips').findByName('title')).toMatchObject({ text: '宝宝精力不足了' });
  });
});

test('during a class nobody rests, nor pays for it in vain', async () => {
  const { node, open, play, player } = await pupil({ bk_id: 1, flower: 50, energy_num: 10 });
  const video = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess');
  open(ScreenId.EnergyTips);
  tap(node('btnQuick'));
  tap(node('btnFlower'));
  tap(node('btnRest'));
  play(1);
  expect(toldTips()).toEqual(Array(3).fill('正在补课中，无法休息。'));
  expect([video.mock.calls.length, player.record.flower, player.record.energy_state]).toEqual([0, 50, 0]);
});

test.each([
  { energy: 50, says: /^恢复所有的精力需要\d+秒/ },
  { energy: 100, says: /^宝宝精力满满，不用休息。$/ },
])('the bed tells how long a child with energy $energy has to rest, if at all', async ({ energy, says }) => {
  const { node, open } = await pupil({ energy_num: energy });
  open(ScreenId.EnergyTips);
  expect(plain(node<Box & { html: string }>('htmlTips').html)).toMatch(says);
});

describe('a study', () => {
  test('moves its points over and ends with what the server says', async () => {
    const { node, play, player } = await pupil();
    tap(node('btnStudy'));
    expect(user().getLearnExp()).toBe(phone.add_exp);
    play(30);
    expectLearned(phone.add_exp / 2);
    expect(study().remainingTime).toBeGreaterThan(25);
    play(33);
    expect(study().cfg).toBeNull();
    expect([user().getAttr(phone.train_type), player.record.wisdom]).toEqual([phone.add_exp, phone.add_exp]);
  });

  test('keeps step with the server while the page sleeps', async () => {
    const { ask, node, passSeconds, play, player } = await pupil();
    tap(node('btnStudy'));
    passSeconds(40);
    clock.tick(40_000);
    play(1.1);
    ask('game.roomHandler.sysVersion', {});
    expectLearned(player.record.wisdom);
    passSeconds(3600);
    clock.tick(3_600_000);
    play(0.1);
    expect(user().getAttr(phone.train_type)).toBe(phone.add_exp);
  });

  test('goes on after a new login, once', async () => {
    const { enter, logIn, node, play, player } = await pupil();
    tap(node('btnStudy'));
    play(20);
    logIn();
    enter();
    play(20);
    expectLearned((phone.add_exp * 2) / 3);
    play(24);
    expect([study().cfg, player.record.wisdom]).toEqual([null, phone.add_exp]);
  });

  test('that ended during a lost connection is over', async () => {
    const { enter, logIn, node, passSeconds } = await pupil();
    tap(node('btnStudy'));
    passSeconds(300);
    logIn();
    enter();
    expect([study().cfg, user().getAttr(phone.train_type)]).toEqual([null, phone.add_exp]);
  });

  test('keeps out a second one', async () => {
    const { node, open, player } = await pupil();
    tap(node('btnStudy'));
    open();
    tap(node('btnStudy'));
    expect(toldTips().at(-1)).toMatch(/^正在.+中，无法处理其他事情哦$/);
    expect(player.record.energy_num).toBeCloseTo(100 - phone.decline_energy, 0);
  });

  test('that a bad mood spoils costs its energy and is none', async () => {
    const { node, play, player } = await pupil({ mood_user: 5 });
    vi.spyOn(MoodManager.getInstance(), 'getStudyFailed').mockReturnValue(true);
    tap(node('btnStudy'));
    play(1);
    expect(toldTips()).toContain('宝宝心情差导致学习失败了！');
    expect(player.record).toMatchObject({
      learn_id: 0,
      energy_num: expect.closeTo(100 - phone.decline_energy - Math.floor(phone.decline_energy / 2), 1),
    });
    expect(UIManager.getInstance().isShow(ScreenId.StudyUse)).toBe(false);
  });

  test('is over before a sad child asks to go out', async () => {
    const { node, play } = await pupil({ mood_user: 5 });
    vi.spyOn(MoodManager.getInstance(), 'getStudyFailed').mockReturnValue(false);
    const asks = vi.fn();
    EventCenter.listen(EventName.MOOD_OUT_TIPS, asks);
    tap(node('btnStudy'));
    play(phone.time);
    expect([study().cfg, asks.mock.calls.length]).toEqual([phone, 0]);
    play(phone.time + 5);
    expect([study().cfg, asks.mock.calls.length]).toEqual([null, 1]);
  });
});

test('a bad mood spoils three studies of ten, any other none', async () => {
  const { player, logIn } = await pupil({ mood_user: 10 });
  const spoiled = () => Array.from({ length: 2000 }, () => MoodManager.getInstance().getStudyFailed()).filter(Boolean);
  expect(spoiled().length / 2000).toBeCloseTo(0.295, 1);
  player.record.mood_user = 11;
  logIn();
  expect(spoiled()).toEqual([]);
});

test('whoever is sent to rest hears that he rests, also when he did so before', async () => {
  const { play } = await pupil({ energy_num: 2, energy_state: EnergyState.NormalRecover });
  HomeController.getInstance().syncEnergy();
  play(1);
  expect(toldTips()).toEqual([]);
  HomeController.getInstance().sysEnergyState(EnergyState.NormalRecover);
  play(1);
  expect(toldTips()).toEqual(['开始休息了。']);
});
