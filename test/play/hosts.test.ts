import { expect, test } from 'vitest';
import type { FakeHost } from '#platform/miniGame/testing/FakeHost';
import type { Game } from '../driver/Game';
import type { HostName } from '../driver/hosts';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { waitForToast } from '../support/toasts';

interface HostCase {
  host: HostName;
  /** The adapter's code, with that of another one it may build on. */
  code: readonly string[];
  /** Shows the privacy notice before anybody gets in. */
  asksConsent?: true;
  /** Has no videos without units of its own, so that a card for friends earns the reward. */
  shares?: true;
  /** What only this host can show. */
  proof?: (game: Game) => Promise<void>;
}

const hosts: readonly HostCase[] = [
  { host: 'qq', code: ['QQSdk'], proof: menuCardHasPicture },
  { host: 'weixin', code: ['WxSdk'], shares: true },
  { host: 'tt', code: ['TTSdk'] },
  { host: 'bilibili', code: ['BiliSdk'] },
  { host: 'wanba', code: ['WanbaSdk'] },
  { host: 'oppo', code: ['OppoSdk'] },
  { host: 'vivo', code: ['VivoSdk'] },
  { host: 'huawei', code: ['HuaweiSdk'], asksConsent: true },
  { host: 'app_pellam', code: ['AppAndroidSdk', 'AppPellamSdk'] },
  { host: 'app_android', code: ['AppAndroidSdk'] },
  { host: 'app_haiwai', code: ['AppHaiwaiSdk'] },
  { host: 'app_oppo', code: ['AppOppoSdk'] },
  { host: 'app_dunst', code: ['AppDunstSdk', 'AppOppoSdk'] },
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

/** The adapters that the page has fetched. */
async function fetchedAdapters(game: Game): Promise<string[]> {
  const files = await game.page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const parts = files.map((file) => /\/(\w+)-[^/]+\.js$/.exec(file)?.[1] ?? '');
  return [...new Set(parts)].filter((part) => adapters.has(part)).sort();
}

/** The player looks at something else for a while, and doesn't hear the game. */
async function goAway(game: Game, ms: number): Promise<void> {
  const look = (isAway: boolean) => game.page.evaluate((isAway) => window.host.look(isAway), isAway);
  const music = () => game.page.evaluate(() => window.music);
  await game.until('there is music', async () => (await music()) === 1);
  await look(true);
  expect(await music()).toBe(0);
  await game.passTime(ms, ms);
  await look(false);
}

/** Wants new strength, which costs a video. */
async function askForStrength(game: Game, video: 'watched' | 'left'): Promise<void> {
  await game.page.evaluate((video) => Object.assign(window.host.fake, { video }), video);
  await game.tap('NpcRestore > btnRestore2');
}

/** Who is back at once has sent the card to nobody, and is asked to try again. */
async function sendNoCard(game: Game): Promise<void> {
  await game.page.evaluate(() => {
    window.host.look(true);
    window.host.look(false);
  });
  const cards = () => (window.host.fake as FakeHost).count('aldShareAppMessage');
  await game.until('there is another card', async () => (await game.page.evaluate(cards)) === 2);
}

test.concurrent.each(hosts)('$host lets its player in, and pays for what he has seen to its end', async (its) => {
  const { host, code, asksConsent, shares, proof } = its;
  const game = await startGame({ host, account: 'anna', staysOutside: true });
  if (asksConsent) await game.tap('PolicyTips > btnConfirm');
  await game.enter();
  expect(await fetchedAdapters(game)).toEqual(code);
  await proof?.(game);

  await goHome(game);
  await game.open('NpcRestore');
  await askForStrength(game, 'left');
  if (shares) await sendNoCard(game);
  else await waitForToast(game, '完整观看完广告，才能获得奖励哦');
  expect((await game.record()).mod_ex).toBe(0);

  // The next video has to wait for a while.
  await goAway(game, 31_000);
  if (!shares) await askForStrength(game, 'watched');
  await game.until('he is paid', async () => (await game.record()).mod_ex > 0);
});
