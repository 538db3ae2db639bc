import { SubscribeType } from '#protocol/enums/SubscribeType';
import type { RecommendedGame } from '../PlatformSdk';

const listOf = (setting = ''): readonly string[] => setting.split(',').filter(Boolean);

/** The numbers of the host's reminders, in the order outing, holiday, cram school. */
const reminders = (setting?: string) => {
  const [out = '', holiday = '', cram = ''] = listOf(setting);
  return { [SubscribeType.Out]: out, [SubscribeType.Holiday]: holiday, [SubscribeType.Cram]: cram };
};

/** What a deployment has registered with the hosts, set when the game is built; lists are separated by commas. */
export const hostSettings = {
  /** The maker's own services, ending in "/". */
  serviceAddress: import.meta.env?.VITE_SERVICE_ADDRESS ?? '',
  /** Our other games, as a JSON list. The hosts' own recommendations come from them. */
  promotedGames: JSON.parse(import.meta.env?.VITE_PROMOTED_GAMES || '[]') as readonly RecommendedGame[],
  qq: {
    appId: import.meta.env?.VITE_QQ_APP_ID ?? '',
    reminders: reminders(import.meta.env?.VITE_QQ_REMINDERS),
    /** A picture of the code that opens the game there. */
    photoCode: import.meta.env?.VITE_QQ_QR_CODE ?? '',
  },
  weixin: {
    appId: import.meta.env?.VITE_WEIXIN_APP_ID ?? '',
    identify: import.meta.env?.VITE_WEIXIN_IDENTIFY ?? '',
    reminders: reminders(import.meta.env?.VITE_WEIXIN_REMINDERS),
    photoCode: import.meta.env?.VITE_WEIXIN_QR_CODE ?? '',
    /** Several, since the host has more to show when they take turns. */
    videoUnits: listOf(import.meta.env?.VITE_WEIXIN_VIDEO_UNITS),
    gridUnit: import.meta.env?.VITE_WEIXIN_GRID_UNIT ?? '',
  },
  tt: {
    appId: import.meta.env?.VITE_TT_APP_ID ?? '',
    /** What shared cards are made from. */
    cards: listOf(import.meta.env?.VITE_TT_CARDS),
    otherGames: listOf(import.meta.env?.VITE_TT_OTHER_GAMES),
  },
  bilibili: {
    appId: import.meta.env?.VITE_BILIBILI_APP_ID ?? '',
  },
  wanba: {
    appId: import.meta.env?.VITE_WANBA_APP_ID ?? '',
    videoUnit: import.meta.env?.VITE_WANBA_VIDEO_UNIT ?? '',
    iosVideoUnit: import.meta.env?.VITE_WANBA_IOS_VIDEO_UNIT ?? '',
    /** The picture of the game on the device's home screen. */
    icon: import.meta.env?.VITE_WANBA_ICON ?? '',
  },
  oppo: {
    appId: import.meta.env?.VITE_OPPO_APP_ID ?? '',
    /** By which the maker's services know the game there. */
    packageName: import.meta.env?.VITE_OPPO_PACKAGE ?? '',
    portalUnit: import.meta.env?.VITE_OPPO_PORTAL_UNIT ?? '',
  },
  vivo: {
    appId: import.meta.env?.VITE_VIVO_APP_ID ?? '',
  },
  huawei: {
    appId: import.meta.env?.VITE_HUAWEI_APP_ID ?? '',
  },
};
