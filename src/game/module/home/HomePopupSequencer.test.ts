import { beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { UILayer } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, layout } from '#engine';
import { resetEngine } from '#engine/testing';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { NoticeController } from '#game/module/notice/NoticeController';
import { PetController } from '#game/module/pet/PetController';
import { RedPacketController } from '#game/module/redpacket/RedPacketController';
import { SummaryController } from '#game/module/summary/SummaryController';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { newRecord } from '#server/player/newRecord';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { guided } from '#test/support/guided';
import { HomePopupSequencer } from './HomePopupSequencer';
import { HomeView } from './HomeView';

const NOW = 1_700_000_000;
const screens = () => UIManager.getInstance();
const greetings = () => HomePopupSequencer.getInstance();
let isOnline: MockInstance<() => boolean>;

function live(record: Partial<PlayerRecord>): void {
  const user = UserController.getInstance().getUserInfo();
  user.writeData({ ...newRecord(1, 'anna', NOW), ...guided({ record }).record });
  user.setServerTime(NOW * 1000);
}

beforeEach(() => {
  resetEngine();
  startSession();
  live({});
  isOnline = vi.spyOn(UserController.getInstance(), 'checkIsOnLine').mockReturnValue(true);
  // No screen knows of the series.
  for (const id of [ScreenId.Notice, ScreenId.PetFind, ScreenId.Summary, ScreenId.Working])
    screens().register(id, new BaseView(new UILayer(), layout(ScreenId[id], {})));
  vi.spyOn(NoticeController.getInstance().getModel(), 'getNeedShowNotice').mockReturnValue(false);
  // The home itself would begin to greet at once.
  vi.spyOn(HomeView.prototype, 'open').mockImplementation(() => {});
  screens().open(ScreenId.Home);
});

/** The screens over the home. */
const shown = () =>
  screens()
    .openScreens()
    .filter((id) => id !== ScreenId.Home)
    .map((id) => ScreenId[id]);

/** Closes the greeting that is there, which goes on to the next one. */
function closeGreeting(): void {
  screens().close(screens().openScreens().at(-1)!);
  clock.tick(500);
}

test('a player who comes back is greeted by one pop-up after another', () => {
  live({ if_change: 1 });
  UserController.getInstance().getModel().setOfflineMoney(120);
  const hasNotice = vi.spyOn(NoticeController.getInstance().getModel(), 'getNeedShowNotice').mockReturnValue(true);
  greetings().openInit();
  expect(shown()).toEqual(['Offline']);
  UserController.getInstance().getModel().setOfflineMoney(0);
  closeGreeting();
  expect(shown()).toEqual(['Notice']);
  hasNotice.mockReturnValue(false);
  closeGreeting();
  expect(shown()).toEqual(['Summary']);
  expect(greetings().getIsRunning()).toBe(true);
  closeGreeting();
  expect(shown()).toEqual([]);
  expect(greetings().getIsRunning()).toBe(false);
  greetings().nextStart();
  expect(shown()).toEqual([]);
});

test('whoever comes back into his open home is greeted once nothing covers it', () => {
  greetings().openInit();
  screens().open(ScreenId.Notice);
  UserController.getInstance().getModel().setOfflineMoney(120);
  greetings().welcomeBack();
  clock.tick(60);
  expect(shown()).toEqual(['Notice']);
  closeGreeting();
  clock.tick(60);
  expect(shown()).toEqual(['Offline']);
});

test.each([
  { when: 'before the home', first: ['RedPacketOpen', 'Summary'] },
  { when: 'while somebody is greeted', first: ['Summary', 'RedPacketOpen'] },
  { when: 'in the bare home', first: ['Summary', 'RedPacketOpen'] },
])('the packet for whoever comes opens by itself once, also when it arrives $when', ({ when, first }) => {
  screens().register(ScreenId.RedPacketOpen, new BaseView(new UILayer(), layout('RedPacketOpen', {})));
  const arrive = () =>
    RedPacketController.getInstance().getModel().newRedPacket({ id: 7, type: RedPacketType.Login, time: 1, face: '' });
  const came: string[] = [];
  EventCenter.listen(EventName.OpenUI, (id) => came.push(ScreenId[id]));
  live({ if_change: 1 });
  if (when === 'before the home') arrive();
  greetings().openInit();
  if (when === 'while somebody is greeted') arrive();
  for (let left = 4; left > 0; left--) {
    if (shown().includes('Summary')) live({});
    if (shown().length) closeGreeting();
    clock.tick(500);
    if (when === 'in the bare home' && left === 3) arrive();
  }
  expect(came).toEqual(first);
});

test('a greeting that is taken back while it loads holds up nobody', () => {
  live({ if_change: 1 });
  UserController.getInstance().getModel().setOfflineMoney(120);
  vi.spyOn(ResourceLoader.getInstance(), 'load').mockImplementation(() => {});
  greetings().openInit();
  expect(shown()).toEqual(['Offline']);
  closeGreeting();
  expect(shown()).toEqual(['Summary']);
});

/** What a player may do about a greeting. */
const deeds: readonly ((greeting: ScreenId) => void)[] = [
  (greeting) => {
    clock.tick(500);
    screens().close(greeting);
  },
  // It hasn't appeared yet.
  (greeting) => screens().close(greeting),
  (greeting) => {
    screens().close(greeting);
    EventCenter.event(EventName.UpdateExp);
  },
  // The other thumb opens something.
  (greeting) => {
    screens().close(greeting);
    screens().open(ScreenId.Working);
    clock.tick(500);
    screens().close(ScreenId.Working);
  },
  (greeting) => {
    screens().open(ScreenId.Working);
    screens().close(greeting);
    clock.tick(500);
    screens().close(ScreenId.Working);
  },
];

test('each greeting comes once and covers nothing, whatever the player does meanwhile', () => {
  const hasNotice = vi.spyOn(NoticeController.getInstance().getModel(), 'getNeedShowNotice');
  vi.spyOn(PetController.getInstance(), 'getPetModelIsOpen').mockReturnValue(true);
  vi.spyOn(PetController.getInstance().getModel(), 'getIsInHome').mockReturnValue(false);
  const came: string[][] = [];
  EventCenter.listen(EventName.OpenUI, (id) => id !== ScreenId.Working && came.push(shown()));
  for (const first of deeds)
    for (const second of deeds) {
      hasNotice.mockReturnValue(true);
      live({ if_change: 1 });
      greetings().openInit();
      for (const deed of [first, second, first]) {
        const greeting = screens().openScreens().at(-1)!;
        if (greeting === ScreenId.Notice) hasNotice.mockReturnValue(false);
        if (greeting === ScreenId.Summary) live({});
        deed(greeting);
        clock.tick(500);
      }
      expect(came.splice(0)).toEqual([['Notice'], ['PetFind'], ['Summary']]);
      expect(greetings().getIsRunning()).toBe(false);
    }
});

test('what came due during a guide is brought up once that is over, also when it was given up', () => {
  greetings().openInit();
  GuideDirector.getInstance().isRunning = true;
  live({ if_change: 1 });
  EventCenter.event(EventName.UpdateExp);
  clock.tick(60);
  expect(shown()).toEqual([]);
  GuideDirector.getInstance().reset();
  clock.tick(60);
  expect(shown()).toEqual(['Summary']);
});

test('with nothing to say the series is over at once', () => {
  greetings().openInit();
  expect(shown()).toEqual([]);
  expect(greetings().getIsRunning()).toBe(false);
});

test("the beginners' guide goes on where it was left, without any greeting", () => {
  live({ guide: 2, if_change: 1 });
  const resume = vi.spyOn(GuideController.getInstance(), 'runNewGuideByStep').mockReturnValue();
  greetings().openInit();
  expect(resume).toHaveBeenCalledWith(3);
  expect(shown()).toEqual([]);
  // He closes what he has opened himself.
  greetings().nextStart();
  expect(shown()).toEqual([]);
});

test('what comes due while the home is bare is brought up once, however many events announce it', () => {
  const offer = vi.spyOn(ClothesController.getInstance(), 'timeDownSpecial');
  greetings().openInit();
  for (let i = 0; i < 3; i++) EventCenter.event(EventName.UpdateExp);
  clock.tick(60);
  expect(offer).toHaveBeenCalledTimes(1);

  live({ if_change: 1 });
  EventCenter.event(EventName.UpdateExp);
  clock.tick(60);
  expect(shown()).toEqual(['Summary']);
});

test('what an answer that the line has swallowed may have seen to waits for the next login', () => {
  isOnline.mockReturnValue(false);
  live({ if_change: 1 });
  EventCenter.event(EventName.CloseUIEND, ScreenId.Alert);
  clock.tick(60);
  expect(shown()).toEqual([]);
  isOnline.mockReturnValue(true);
  greetings().welcomeBack();
  clock.tick(60);
  expect(shown()).toEqual(['Summary']);
});

test('nothing comes up over a screen that has taken the place of another', () => {
  for (const id of [ScreenId.Examination, ScreenId.ExaminationResult])
    screens().register(id, new BaseView(new UILayer(), layout(ScreenId[id], {})));
  greetings().openInit();
  screens().open(ScreenId.Examination);
  live({ if_change: 1 });
  screens().close(ScreenId.Examination);
  screens().open(ScreenId.ExaminationResult);
  clock.tick(60);
  expect(shown()).toEqual(['ExaminationResult']);
  screens().close(ScreenId.ExaminationResult);
  for (let i = 0; i < 10; i++) clock.tick(100);
  expect(shown()).toEqual(['Summary']);
});

test('the last year of a stage, which ended behind another screen, is looked back on as soon as that is closed', () => {
  greetings().openInit();
  live({ if_change: 2 });
  screens().open(ScreenId.Notice);
  SummaryController.getInstance().getModel().updateSummaryRed(true);
  EventCenter.event(EventName.UpdateExp);
  clock.tick(60);
  expect(shown()).toEqual(['Notice']);
  screens().close(ScreenId.Notice);
  for (let i = 0; i < 10; i++) clock.tick(100);
  expect(shown()).toEqual(['Summary']);
});
