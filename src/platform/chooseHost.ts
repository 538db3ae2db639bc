import { pageQuery } from '#app/start/pageQuery';
import { PlatformName } from './PlatformName';
import type { PlatformSdk } from './PlatformSdk';

const hostByChannel: Readonly<Record<string, PlatformName>> = {
  banshu: PlatformName.WEB,
  app_android: PlatformName.APPANDROIDXV,
  app_pellam: PlatformName.APPANDROIDPELLAM,
  app_haiwai: PlatformName.APPANDROIDHAIWAI,
  app_oppo: PlatformName.APPANDROIDHOPPO,
  app_dunst: PlatformName.APPANDROID_DUNST,
};

/** The adapters by host; each is only downloaded where it is needed. */
const adapters: Record<PlatformName, () => Promise<new () => PlatformSdk>> = {
  [PlatformName.TEST]: async () => (await import('./TestSdk')).TestSdk,
  [PlatformName.WEB]: async () => (await import('./WebSdk')).WebSdk,
  [PlatformName.OPPO]: async () => (await import('./quickGame/OppoSdk')).OppoSdk,
  [PlatformName.VIVO]: async () => (await import('./quickGame/VivoSdk')).VivoSdk,
  [PlatformName.HUAWEI]: async () => (await import('./quickGame/HuaweiSdk')).HuaweiSdk,
  [PlatformName.IOS]: async () => (await import('./shell/IosAppSdk')).IosAppSdk,
  [PlatformName.APPANDROIDPELLAM]: async () => (await import('./shell/AppPellamSdk')).AppPellamSdk,
  [PlatformName.APPANDROIDXV]: async () => (await import('./shell/AppAndroidSdk')).AppAndroidSdk,
  [PlatformName.APPANDROIDHAIWAI]: async () => (await import('./shell/AppHaiwaiSdk')).AppHaiwaiSdk,
  [PlatformName.APPANDROIDHOPPO]: async () => (await import('./shell/AppOppoSdk')).AppOppoSdk,
  [PlatformName.APPANDROID_DUNST]: async () => (await import('./shell/AppDunstSdk')).AppDunstSdk,
  [PlatformName.QQ]: async () => (await import('./miniGame/QQSdk')).QQSdk,
  [PlatformName.WANBA]: async () => (await import('./miniGame/WanbaSdk')).WanbaSdk,
  [PlatformName.BILIBILI]: async () => (await import('./miniGame/BiliSdk')).BiliSdk,
  [PlatformName.TT]: async () => (await import('./miniGame/TTSdk')).TTSdk,
  [PlatformName.WEIXIN]: async () => (await import('./miniGame/WxSdk')).WxSdk,
};

/** Tells the host by the objects it gives to the page, else by the page's address. Undefined for an unknown channel. */
export function hostName(page: object = globalThis, query = pageQuery()): PlatformName | undefined {
  if ('tt' in page) return PlatformName.TT;
  if ('hbs' in page) return PlatformName.HUAWEI;
  if ('mqq' in page) return PlatformName.WANBA;
  if ('bl' in page) return PlatformName.BILIBILI;
  if ('qg' in page) return 'OPPO' in page ? PlatformName.OPPO : PlatformName.VIVO;
  if (query.channel) return hostByChannel[query.channel];
  if ('qq' in page) return PlatformName.QQ;
  if ('wx' in page) return PlatformName.WEIXIN;
  return PlatformName.TEST;
}

/** The adapter of the host that the page runs in; undefined where the game can't run. */
export async function createHost(): Promise<PlatformSdk | undefined> {
  const name = hostName();
  const load = name && adapters[name];
  if (!load) return undefined;
  const Adapter = await load();
  return Object.assign(new Adapter(), { sdkName: name });
}
