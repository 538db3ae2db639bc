import { GmConfig } from '#app/common/GmConfig';
import { LanguagePath } from '#app/language/LanguagePath';
import { TextId } from '#app/language/TextId';
import { fetchJson } from '#app/resource/fetchFile';
import { pageQuery } from '#app/start/pageQuery';
import { untilDone } from '#app/start/untilDone';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import { PlatformSdk } from './PlatformSdk';
import type { ShareCard } from './shareCards';

/** The player's host: a page in any browser. */
export class WebSdk extends PlatformSdk {
  override asksForAccount = true;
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
    this.setQueryInfo(pageQuery());
    callback();
  }

  /** Without a host that passes cards on, the player gets the link, which speaks his language, to send it himself. */
  override share(type = ShareType.NormalShare, _card?: ShareCard, query = ''): void {
    const { origin, pathname } = globalThis.location;
    const page = `${origin}${pathname}?channel=banshu&lan=${LanguagePath.lan}`;
    const link = `${page}&shareType=${type}&chaId=${ownPlayer().getCharacterId()}${query}`;
    this.setClipboardData(link, TextId.linkCopied);
  }
}
