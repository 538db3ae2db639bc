import { GmConfig } from '#app/common/GmConfig';
import { fetchJson } from '#app/resource/fetchFile';
import { untilDone } from '#app/start/untilDone';
import { PlatformName } from './PlatformName';
import { PlatformSdk } from './PlatformSdk';

/** The player's host: a page in any browser. */
export class WebSdk extends PlatformSdk {
  override sdkName = PlatformName.WEB;
  override antiAddictionOpen = true;
  override cdn = '';

  constructor() {
    super();
    GmConfig.gmopen = false;
  }

  override get versionUrl(): string {
    return '';
  }

  override async init(callback: () => void): Promise<void> {
    await untilDone(async () => {
      const { servers } = await fetchJson<{ servers: string[] }>('config/platform.json');
      this.setServerUrl(servers);
    });
    callback();
  }
}
