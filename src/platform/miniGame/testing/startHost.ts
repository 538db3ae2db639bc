import { onTestFinished, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { clock } from '#engine';
import { resetEngine } from '#engine/testing';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { UserController } from '#session/UserController';
import type { HostedGame } from '../../HostedGame';
import type { HostSdk } from '../../HostSdk';
import { PlatformManager } from '../../PlatformManager';
import { FakeMaker } from './FakeMaker';

export const NOW_S = 1_700_000_000;
export const OWN_ID = 7;

/** What happened in the game, in its order. */
export const notes: string[] = [];
export const takeNotes = () => notes.splice(0);

/** A fresh page. What the game tells the player and the server is noted. */
export function openPage(): FakeMaker {
  vi.restoreAllMocks();
  // Other tests share this process.
  onTestFinished(() => void vi.unstubAllGlobals());
  resetEngine();
  clock.reset(NOW_S * 1000);
  ScreenAdapter.ins.init();
  Singleton.resetAll();
  takeNotes();
  const user = UserController.getInstance();
  vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation((id) => notes.push(`tip ${id}`));
  vi.spyOn(GameUtil, 'flyTips').mockImplementation(() => notes.push('advice'));
  vi.spyOn(user, 'addAdvTask').mockImplementation(() => notes.push('counted'));
  openLine();
  vi.spyOn(user.getUserInfo(), 'getCharacterId').mockReturnValue(OWN_ID);
  vi.spyOn(user.getUserInfo(), 'getServerTime').mockImplementation(() => Math.floor(clock.now / 1000));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  EventCenter.listen(EventName.Focus, () => notes.push('focus'));
  EventCenter.listen(EventName.Blur, () => notes.push('blur'));
  const device = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => device.get(key) ?? null,
    setItem: (key: string, value: string) => device.set(key, value),
  });
  vi.stubGlobal('location', { href: 'https://game.test/son/' });
  PlatformManager.getInstance().game = hostedGame();
  const maker = new FakeMaker();
  vi.stubGlobal('sdk', maker);
  return maker;
}

/** The player is logged in, and the server answers at once. */
export function openLine(): void {
  vi.spyOn(UserController.getInstance(), 'checkIsOnLine').mockReturnValue(true);
  const packets = PacketManager.getInstance();
  const answer = { code: 200, money: 1, cur_road_blocks: {} };
  packets.connection = { Request: () => packets.dispatchPacket('game.workHandler.reqGetMoney', answer) };
}

/** Features that only note what the host says to them. */
export const hostedGame = (): HostedGame => ({
  wantsAdvert() {},
  skipAdvert: () => notes.push('card'),
  sold: (skuId) => notes.push(`sold ${skuId}`),
  orderClosed: (data) => notes.push(`closed ${data}`),
  cameForRedBag: () => notes.push('red bag'),
});

/** Starts the adapter with a platform file and tells whether it has logged in. */
export async function startHost(sdk: HostSdk, file: object = {}): Promise<boolean> {
  const defaults = { servers: ['gate.test:9006'], adOpen: 1, shareOpen: 1, adTime: 30, shareTime: 3, consoleEnable: 1 };
  vi.stubGlobal('fetch', async () => Response.json({ ...defaults, ...file }));
  PlatformManager.getInstance().setSdk(sdk);
  const started = vi.fn();
  sdk.init(started);
  await answered();
  takeNotes();
  return started.mock.calls.length === 1;
}

/** Asks for a reward; what comes of it is noted. */
export function earn(sdk: HostSdk, shareType = ShareType.NormalShare): Promise<void> {
  const note = (what: string) => () => void notes.push(what);
  sdk.splittingProcess(AdReason.BuyRoom, note('earned'), false, shareType, note('stopped'), note('failed'));
  return answered();
}

/** Lets the host answer everything it was asked. */
export async function answered(): Promise<void> {
  for (let round = 0; round < 8; round++) await new Promise((done) => setTimeout(done));
}
