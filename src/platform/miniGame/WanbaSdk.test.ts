/*
 * Drives WanbaSdk against a fake page and reads back what came of it: the player's identity, the
 * notes a reward leaves, the cards sent and the states of the advertisements. A test opens a fake
 * app by name, sets what the host shall refuse or answer, starts the host and then acts through
 * the SDK's public methods.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { TextId } from '#app/language/TextId';
import { findNode, stage } from '#engine';
import { passTime } from '#engine/testing';
import { UserController } from '#session/UserController';
import { fakeWanba } from './testing/fakeHosts';
import { answered, earn, openPage, startHost, takeNotes } from './testing/startHost';
import { type WanbaPage, WanbaSdk } from './WanbaSdk';

/**
 * One object for all tests. The hook below stubs it again without resetting its sizes, so a change
 * lasts into the tests that follow.
 */
const frame = { innerWidth: 375, innerHeight: 667 };

beforeEach(() => {
  openPage();
  vi.stubGlobal('window', frame);
});

/**
 * Only builds the SDK. What has to hold during the start, such as a refused advertisement, must be
 * set between this call and startHost.
 */
function open(app: string, platform?: number) {
  const host = fakeWanba(app, platform);
  return { ...host, sdk: new WanbaSdk(host.page as unknown as WanbaPage) };
}

test.each([
  { platform: 1, openid: 'anna' },
  { platform: 2, openid: 'anna_ios' },
])('on a phone of kind $platform the player is $openid', async ({ platform, openid }) => {
  const { sdk } = open('SQ', platform);
  expect(await startHost(sdk)).toBe(true);
  expect([sdk.openid, UserController.getInstance().getModel().getInviteId()]).toEqual([openid, 42]);

  // The service knows the person, not the player.
  const name = vi.spyOn(UserController.getInstance(), 'reqSetAuthorization').mockImplementation(() => {});
  const answer = { ret: 0, nickname: '安娜', figureurl: 'face.png', gender: '男' };
  const request = vi.fn(async (_url: string) => Response.json(answer));
  vi.stubGlobal('fetch', request);
  await sdk.auth(null);
  // The openid is plain on both kinds of phone, although the second player is called anna_ios in
  // the game.
  expect(request.mock.lastCall?.[0]).toContain('appid=1&openid=anna&openkey=key&pf=p&format=json&userip=');
  expect(name).toHaveBeenCalledWith('安娜', 'face.png', 1);
});

test.each([
  { app: 'QQLive', how: 'menu', retCode: 0, notes: ['earned', 'advice'] },
  { app: 'SQ', how: 'chat', retCode: 0, notes: ['earned', 'advice'] },
  { app: 'SQ', how: 'chat', retCode: 1, notes: ['failed'] },
])('in $app a share that ends with $retCode: $notes', async ({ app, how, retCode, notes }) => {
  const { sdk, qq, shared, result } = open(app);
  // Without a video the reward is earned by a share, which is what the table is about.
  qq.refused.add('createRewardedVideoAd');
  await startHost(sdk);
  result.retCode = retCode;
  await earn(sdk);
  expect(takeNotes()).toEqual(notes);
  expect(shared.at(-1)).toMatchObject({ how, card: { share_url: 'https://app.test/?id=1&shareType=1&chaId=7' } });
});

test('where the player has to share it himself, he is shown for a while where', async () => {
  const { sdk } = open('WX');
  await startHost(sdk);
  // The second call must reuse the hint of the first, or the root would hold two children. The
  // window is upright, so UprightHint adds none.
  for (let twice = 0; twice < 2; twice++) sdk.share();
  await answered();
  expect(stage.root.children).toHaveLength(1);
  passTime(5600);
  expect(stage.root.children).toHaveLength(1);
  passTime(600);
  await answered();
  expect(stage.root.children).toHaveLength(0);
});

test('a video counts from its start, and silences the game', async () => {
  const { sdk, qq } = open('SQ');
  await startHost(sdk);
  await earn(sdk);
  const [video] = qq.ads.createRewardedVideoAd;
  expect(takeNotes()).toEqual(['blur']);
  video.happens('close', { isEnded: false });
  // No time passes between the two attempts, so this one is refused although the first video was
  // broken off.
  await earn(sdk);
  expect(takeNotes()).toEqual([
    'focus',
    'stopped',
    `tip ${TextId.watchAdvertToTheEnd}`,
    `tip ${TextId.advertsCameTooFast}`,
  ]);
});

test('who holds the phone on its side is asked to turn it, and nobody on a desktop', async () => {
  const { sdk } = open('SQ');
  await startHost(sdk);
  const isAsked = () => Boolean(findNode('UprightHint'));
  // The desktop window is also wider than high, but 1080 is above the height up to which
  // UprightHint asks.
  for (const [innerWidth, innerHeight, asked] of [
    [667, 375, true],
    [375, 667, false],
    [1920, 1080, false],
  ] as const) {
    Object.assign(frame, { innerWidth, innerHeight });
    passTime(20);
    expect(isAsked()).toBe(asked);
  }
});

test('the banner lies in an element of the page, and both are made anew after the fifth show', async () => {
  const elements = new Map<string, object>();
  const element = () => ({ id: '', style: {}, remove: () => elements.clear() });
  vi.stubGlobal('document', {
    getElementById: (id: string) => elements.get(id) ?? null,
    createElement: element,
    body: { append: (added: { id: string }) => elements.set(added.id, added) },
  });
  const { sdk, qq } = open('QQLive');
  await startHost(sdk);
  // The first banner serves five rounds and the sixth needs another, hence exactly two were
  // created.
  for (let shows = 1; shows <= 6; shows++) {
    sdk.showBanner();
    sdk.hideBanner();
  }
  expect(qq.ads.createBannerAd.map(({ state }) => state)).toEqual(['destroyed', 'new']);
});
