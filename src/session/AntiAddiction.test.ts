import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { AntiAddictionController } from './AntiAddictionController';
import { type ScriptedServers, startSession } from './testing/startSession';
import { UserController } from './UserController';

const ROUTE = 'game.userHandler.addOnLineTime';
const [TOURIST, MINOR, ADULT] = [0, 1, 2];
let servers: ScriptedServers;
let alerts: number[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  servers = startSession();
  alerts = [];
  vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, text) => void alerts.push(text));
  PlatformManager.getInstance().getSdk().antiAddictionOpen = true;
  AntiAddictionController.getInstance().init();
});
afterEach(() => vi.useRealTimers());

/** Somebody has played so long when the next minute is reported, and his device shows this time. */
function report(canPlay: number, played: number, time: string): void {
  vi.setSystemTime(new Date(`2024-05-06T${time}:00`));
  UserController.getInstance().getUserInfo().setCanPlay(canPlay);
  servers.next[ROUTE] = [{ code: 200, onLineTime: played }];
  AntiAddictionController.getInstance().startLoopTime();
  clock.tick(60_000);
  servers.answerAll();
}

test.each([
  { who: 'somebody without a name', canPlay: TOURIST, played: 3599, time: '23:00', text: undefined },
  {
    who: 'somebody without a name',
    canPlay: TOURIST,
    played: 3600,
    time: '12:00',
    text: TextId.verifyIdentityToPlayOn,
  },
  { who: 'a minor', canPlay: MINOR, played: 100, time: '21:59', text: undefined },
  { who: 'a minor', canPlay: MINOR, played: 100, time: '22:00', text: TextId.minorMustRestAtNight },
  { who: 'a minor', canPlay: MINOR, played: 100, time: '07:59', text: TextId.minorMustRestAtNight },
  { who: 'a minor', canPlay: MINOR, played: 5400, time: '12:00', text: TextId.minorHasPlayedEnough },
  { who: 'an adult', canPlay: ADULT, played: 99_999, time: '03:00', text: undefined },
])('$who who has played $played seconds at $time reads $text', ({ canPlay, played, time, text }) => {
  report(canPlay, played, time);
  expect(alerts).toEqual(text === undefined ? [] : [text]);
});

test('where the host has no limits the time is counted all the same', () => {
  PlatformManager.getInstance().getSdk().antiAddictionOpen = false;
  report(TOURIST, 9999, '12:00');
  expect([alerts, servers.takeAsked()]).toEqual([[], [ROUTE]]);
});

test('the form in which somebody gives his name stays as it is', () => {
  vi.spyOn(UIManager.getInstance(), 'isShow').mockImplementation((id) => id === ScreenId.AntiAddiction);
  report(TOURIST, 3600, '12:00');
  expect(alerts).toEqual([]);
});
