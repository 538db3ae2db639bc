import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { FakeHost, VideoEnd } from '#platform/miniGame/testing/FakeHost';
import type { Game } from '../driver/Game';
import type { HostName } from '../driver/hosts';
import { startGame } from '../driver/startGame';
import { playFirstHour } from '../support/firstHour';
import { GuideFollower } from '../support/GuideFollower';
import { goHome } from '../support/home';
import { waitForSilence, waitForToast } from '../support/toasts';

interface HostCase {
  host: HostName;
  /** The adapter's code, with that of another one it may build on. */
  code: readonly string[];
  /** Where there is no video, a card for friends earns the reward. Some hosts ask again when it went to nobody. */
  shares?: 'once' | 'again';
  /** Has no videos without units of its own. */
  isWithoutVideos?: true;
  /** What the player hears when there is no video. */
  noVideo?: string;
  /** Fetches the next video only when it was asked for in vain. */
  isLazy?: true;
  /** What only this host can show. */
  proof?: (game: Game) => Promise<void>;
}

const MISSED = '完整观看完广告，才能获得奖励哦';
const NO_VIDEO = /^暂无激励视频/;

const hosts: readonly HostCase[] = [
  { host: 'qq', code: ['QQSdk'], shares: 'again', proof: menuCardHasPicture },
  { host: 'weixin', code: ['WxSdk'], shares: 'again', isWithoutVideos: true },
  { host: 'tt', code: ['TTSdk'], shares: 'again' },
  { host: 'bilibili', code: ['BiliSdk'], shares: 'again' },
  { host: 'wanba', code: ['WanbaSdk'], shares: 'once' },
  { host: 'oppo', code: ['OppoSdk'] },
  { host: 'vivo', code: ['VivoSdk'], shares: 'once' },
  { host: 'huawei', code: ['HuaweiSdk'], isLazy: true },
  { host: 'app_pellam', code: ['AppAndroidSdk', 'AppPellamSdk'], noVideo: MISSED },
  { host: 'app_android', code: ['AppAndroidSdk'], noVideo: MISSED },
  { host: 'app_haiwai', code: ['AppHaiwaiSdk'], noVideo: '暂无合适广告，请稍后再试！', proof: buyFlowers },
  { host: 'app_oppo', code: ['AppOppoSdk'], noVideo: MISSED },
  { host: 'app_dunst', code: ['AppDunstSdk', 'AppOppoSdk'], noVideo: MISSED },
];
const adapters = new Set(['TestSdk', 'IosAppSdk', ...hosts.flatMap(({ code }) => code)]);

/** The host fetches the picture by itself. */
async function menuCardHasPicture(game: Game): Promise<void> {
  const picture = async () => {
    const card = (window.host.fake as FakeHost).last<() => { imageUrl: string }>('onShareAppMessage')!();
    return (await fetch(card.imageUrl)).headers.get('content-type');
  };
  expect(await game.page.evaluate(picture)).toContain('image');
}

/** The store tells of everything twice, and delivers once. */
async function buyFlowers(game: Game): Promise<void> {
  const { flower } = await game.record();
  await game.tap('Home / TOP_CENTER > viewMall');
  await game.tap('CzView > list / item1');
  await game.waitForText('CzView > vsMain / item1 > list / item0 > btn', /^\$1$/);
  await game.tap('CzView > vsMain / item1 > list / item0 > btn');
  const [, flowers] = tables.pay_recharge[0]!.flower_num.split(':');
  await game.until('the flowers are there', async () => (await game.record()).flower > flower);
  await game.passTime(1000);
  expect((await game.record()).flower).toBe(flower + 2 * Number(flowers)); // the first ones come double
  await goHome(game);
}

/** The adapters that the page has fetched. */
async function fetchedAdapters(game: Game): Promise<string[]> {
  const files = await game.page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const parts = files.map((file) => /\/(\w+)-[^/]+\.js$/.exec(file)?.[1] ?? '');
  return [...new Set(parts)].filter((part) => adapters.has(part)).sort();
}

const look = (game: Game, isAway: boolean) => game.page.evaluate((isAway) => window.host.look(isAway), isAway);
const isSilent = async (game: Game) => (await game.page.evaluate(() => window.music)) === 0;

/** The player looks at something else for as long as a video makes the next one wait, and doesn't hear the game. */
async function goAway(game: Game): Promise<void> {
  await game.until('there is music', async () => !(await isSilent(game)));
  await look(game, true);
  await game.until('the music is silent', () => isSilent(game));
  await game.passTime(31_000, 31_000);
  await look(game, false);
  await waitForSilence(game);
}

/** Wants new strength, which costs a video. */
async function askForStrength(game: Game, video: VideoEnd): Promise<void> {
  await game.page.evaluate((video) => Object.assign(window.host.fake, { video }), video);
  await game.tap('NpcRestore > btnRestore2');
}

async function waitForStrength(game: Game, times: number): Promise<void> {
  const wanted = times * tables.config.get(56)!.data2;
  await game.until(`he was paid ${times} times`, async () => (await game.record()).mod_ex >= wanted);
  expect((await game.record()).mod_ex).toBe(wanted);
}

/** Keeps the first card to himself. Some hosts tell that it wasn't sent, others only that he is back at once. */
async function changeHisMind(game: Game): Promise<void> {
  const isShare = /^(ald)?shareAppMessage$/i;
  const cards = () =>
    game.page.evaluate(
      (share) => (window.host.fake as FakeHost).calls.filter(({ name }) => share.test(name)).length,
      isShare,
    );
  await game.until('he chooses a friend', async () => (await cards()) > 0);
  await game.page.evaluate(() => {
    window.host.look(true);
    window.host.look(false);
  });
  await game.until('he chooses another one', async () => (await cards()) === 2);
}

/** The line breaks while he watches, and the end of the video is told twice. */
async function watchOffline(game: Game): Promise<void> {
  await askForStrength(game, 'long');
  await game.until('the video plays', () => game.page.evaluate(() => window.host.fake.isVideoPlaying));
  await game.loseLine();
  await game.page.evaluate(() => window.host.fake.endVideo());
  await game.until('the game is connected again', async () => {
    await game.passTime(500);
    return (await game.state()).online;
  });
}

test.concurrent.each(hosts)('$host lets a newcomer in, and pays once for what he has seen to its end', async (its) => {
  const { host, code, shares, isWithoutVideos, noVideo = NO_VIDEO, isLazy, proof } = its;
  const isApp = host.startsWith('app_');
  const device = isApp ? 'tallPhone' : 'smallPhone';
  const game = await startGame({ host, account: 'anna', isNewcomer: true, device });
  expect(await fetchedAdapters(game)).toEqual(code);
  await new GuideFollower(game).playToTheEnd();
  expect(await game.record()).toMatchObject({ guide: 5 });

  await goHome(game);
  // Clear of the notch.
  expect((await game.placeOf('Home / TOP_CENTER')).y > 20).toBe(isApp);
  await proof?.(game);
  await game.open('NpcRestore');
  if (!isWithoutVideos) {
    await askForStrength(game, 'left');
    await waitForToast(game, MISSED);
    await goAway(game);
    await askForStrength(game, 'missing');
    await waitForToast(game, noVideo);
    expect((await game.record()).mod_ex).toBe(0);
  }
  if (shares) {
    await game.page.evaluate(() => (window.host.fake as FakeHost).refuseOnce('shareAppMessage'));
    await askForStrength(game, 'watched');
    if (shares === 'again') await changeHisMind(game);
  }
  await goAway(game);
  if (shares) await waitForStrength(game, 1);
  if (isWithoutVideos) return;

  if (isLazy) {
    await askForStrength(game, 'long');
    await waitForToast(game, noVideo);
    await waitForSilence(game); // the video has come long before
  }
  await watchOffline(game);
  await waitForStrength(game, shares ? 2 : 1);
});

/** Takes a quarter of an hour, so it is played when it is asked for: `EVERY_HOST=1 npx vitest ...` */
test.runIf(process.env.EVERY_HOST).concurrent.each(hosts)(
  "a newcomer's first hour on $host: whatever is asked of him can be done",
  async ({ host }) => {
    const game = await startGame({ host, account: 'anna', isNewcomer: true });
    expect((await playFirstHour(game)).length).toBeGreaterThan(15);
  },
);
