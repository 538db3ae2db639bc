/** Where an app's edition of the game lies; empty for the page's own folder. */
function foldersIn(address = '') {
  return { resources: address && `${address}/res/`, versions: address && `${address}/version/` };
}

export const shellFolders = {
  apps: foldersIn(import.meta.env?.VITE_SHELL_FOLDER),
  overseas: foldersIn(import.meta.env?.VITE_OVERSEAS_FOLDER),
};

/** What a deployment has registered for its Android apps. */
export const shellSettings = {
  androidAppId: import.meta.env?.VITE_ANDROID_APP_ID ?? '',
  /** For apps that don't say by which channel the player got them. */
  defaultChannel: import.meta.env?.VITE_SHELL_CHANNEL ?? '',
  /** The one channel whose app shows a floating advertisement. */
  floatAdChannel: import.meta.env?.VITE_FLOAT_AD_CHANNEL ?? '',
  ios: {
    resourceFolder: import.meta.env?.VITE_IOS_RESOURCE_FOLDER ?? '',
    /** Until the app tells its own. */
    appId: import.meta.env?.VITE_IOS_APP_ID ?? '',
    channel: import.meta.env?.VITE_IOS_CHANNEL ?? '',
  },
};

/** In the accounts that the apps make for players who have none. */
export const TOURIST = 'vosktourist_';
