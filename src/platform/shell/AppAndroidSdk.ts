import { GameUtil, type Handler } from '#app/common/GameUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { TextId } from '#app/language/TextId';
import { pageQuery } from '#app/start/pageQuery';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { UserController } from '#session/UserController';
import type { PlatformFile } from '../platformFile';
import { settings } from '../settings';
import { callShell } from './AppExt';
import { SocialShellSdk } from './SocialShellSdk';
import { shellSettings, TOURIST } from './shellSettings';

/** Our own app. It knows its players' names and lets tourists in. */
export class AppAndroidSdk extends SocialShellSdk {
  override appid = shellSettings.androidAppId;
  override s_version = 'v4.4.5';
  override cdn: string = settings.resourceFolder;
  override selectHead = false;
  protected override readonly channel: string = 'app_android';
  protected override readonly folder: string = 'android_neibu_appex';
  protected override readonly versions: string = settings.versionFolder;
  protected override readonly adsADay = 30;
  protected override readonly hasSkipCards = false;
  private readonly canShareApp = pageQuery().tik_tok_share === 'true';

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.shushuAllow = String(file.shushuAllow ?? '')
      .split(/[,;|\s]+/)
      .filter(Boolean);
  }

  protected override logIn(callback: () => void): void {
    super.logIn(() => {
      this.isTourist = this.openid.includes(TOURIST);
      callback();
    });
  }

  override auth(callback: Handler): void {
    const storage = LocalStorageManager.getInstance();
    const name = storage.getData(StorageKey.LOCAL_NAME) ?? '';
    const face = storage.getData(StorageKey.LOCAL_FACE) ?? '';
    UserController.getInstance().reqSetAuthorization(name, face, 0);
    callback?.();
  }

  override showFloatAd(x = '8', y = '150', a = '0', b = '0'): void {
    if (this.hasFloatAd) callShell((shell) => shell.showFloatAd(x, y, a, b));
  }

  override closeFloatAd(): void {
    if (this.hasFloatAd) callShell((shell) => shell.closeFloatAd());
  }

  private get hasFloatAd(): boolean {
    return Boolean(this.combine_channel) && this.combine_channel === shellSettings.floatAdChannel;
  }

  override shareApp(): void {
    if (!this.canShareApp) return;
    GameUtil.showAlertByKey(AlertMode.CANCEL, TextId.shareToVideoApp, () => callShell((shell) => shell.shareApp()));
  }
}
