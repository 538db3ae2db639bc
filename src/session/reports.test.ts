import { beforeEach, describe, expect, test, vi } from 'vitest';
import { md5 } from '#app/common/hashes';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { gameSurroundings } from '#net/gameSurroundings';
import { NetClient } from '#net/NetClient';
import { PlatformManager } from '#platform/PlatformManager';
import { settings } from '#platform/settings';
import { PushFlag } from '#protocol/enums/PushFlag';
import { AnalyticsReporter } from './AnalyticsReporter';
import { EventReporter } from './EventReporter';
import { PushNotificationManager } from './PushNotificationManager';
import { ReportEvent } from './ReportEvent';
import { startSession } from './testing/startSession';
import { UserController } from './UserController';

const send = vi.fn(async (_url: string, _request: { body: string }) => new Response());

beforeEach(() => {
  startSession();
  send.mockClear();
  vi.stubGlobal('fetch', send);
  Object.assign(settings, { reportAddress: 'https://reports.example/', reportKey: 'k'.repeat(32) });
});

describe('reports', () => {
  const specialEvent = vi.fn();
  beforeEach(() => {
    specialEvent.mockClear();
    vi.stubGlobal('sdk', { getVosk: () => ({ specialEvent }) });
    const host = PlatformManager.getInstance().getSdk();
    Object.assign(host, { reportsToMaker: true, openid: 'anna', appid: 'son' });
  });

  test.each([
    {
      event: ReportEvent.AdComplete,
      dataId: 3,
      told: 3,
      form: /^event_name=video&event_params={"id":103,"openid":"anna"}&/,
    },
    {
      event: ReportEvent.Banner,
      dataId: 0,
      told: '',
      form: /^event_name=banner&event_params={"id":0,"openid":"anna"}&/,
    },
  ])('of adverts go to the host and to the service', ({ event, dataId, told, form }) => {
    EventReporter.getInstance().sendEvent(event, dataId);
    expect(specialEvent.mock.lastCall?.[0]).toEqual({ event_id: event, data_id: told, openid: 'anna' });
    expect(send.mock.lastCall?.[0]).toBe('https://reports.example/client/report');
    expect(send.mock.lastCall?.[1].body).toMatch(form);
  });

  test('of players are signed and leave out what is empty', () => {
    vi.spyOn(Date, 'now').mockReturnValue(1700);
    EventReporter.getInstance().sendApilogin(0);
    const signed = `game_identify=son&openid=anna&time=1700`;
    const sign = md5(signed + settings.reportKey);
    expect(send.mock.lastCall?.[1].body).toBe(`game_identify=son&openid=anna&sign=${sign}&time=1700`);
  });

  test.each(['reportAddress', 'reportKey'])('go nowhere without the setting %s', (setting) => {
    Object.assign(settings, { [setting]: '' });
    EventReporter.getInstance().sendApilogin();
    EventReporter.getInstance().sendEvent(ReportEvent.Ad, 1);
    expect(send).not.toHaveBeenCalled();
  });
});

describe('the analytics script', () => {
  const Thinking = { startData: vi.fn(), track: vi.fn(), setSuperProperties: vi.fn() };
  const spendFlowers = (source: number) => {
    UserController.getInstance().getUserInfo().setFlower(50);
    Thinking.track.mockClear();
    gameSurroundings.answer('game.userHandler.userFlower', { code: 200, flower: 30, source });
  };

  beforeEach(() => {
    vi.stubGlobal('VoskSDK', { Thinking });
    Object.assign(PlatformManager.getInstance().getSdk(), { shushuAllow: ['west'], combine_channel: 'west' });
  });

  test('hears nothing before it is started', () => {
    spendFlowers(18);
    expect(Thinking.track).not.toHaveBeenCalled();
  });

  test('hears why flowers went', () => {
    AnalyticsReporter.Ins.init();
    UserController.getInstance().userFlower(20);
    spendFlowers(18);
    expect(Thinking.track).toHaveBeenLastCalledWith(
      ...['flower_change', 'change_type', '减少', 'change_reason', '快速恢复精力', 'change_num', 20],
    );
    Object.assign(PlatformManager.getInstance().getSdk(), { combine_channel: 'east' });
    UserController.getInstance().userFlower(20);
    spendFlowers(18);
    expect(Thinking.track).not.toHaveBeenCalled();
  });
});

test.each([
  { token: '', flag: PushFlag.UN_TOKEN, asked: [], turn: false, changes: 0 },
  { token: 'abc', flag: PushFlag.UN_TOKEN, asked: ['match.matchHandler.addPush'], turn: false, changes: 0 },
  { token: 'abc', flag: PushFlag.CLOSE_AND_TOKEN, asked: [], turn: false, changes: 1 },
  { token: 'abc', flag: PushFlag.OPEN_AND_TOKEN, asked: [], turn: true, changes: 1 },
])('a server that answers $flag about the token "$token" is asked $asked', ({ token, flag, asked, turn, changes }) => {
  const requests: string[] = [];
  vi.spyOn(NetClient.getInstance(), 'Request').mockImplementation((route) => void requests.push(route));
  let heard = 0;
  const stop = EventCenter.listen(EventName.PushStateChange, () => heard++);
  const notices = PushNotificationManager.getInstance();
  notices.token = token;
  gameSurroundings.answer('match.matchHandler.checkPush', { code: 200, flag });
  stop();
  expect([requests, notices.getTurn(), heard]).toEqual([asked, turn, changes]);
});
