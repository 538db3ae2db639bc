import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import type { PlainWay } from '../HostAbilities';
import { PlatformManager } from '../PlatformManager';
import { callShell } from './AppExt';
import { SocialShellSdk } from './SocialShellSdk';
import { shellFolders } from './shellSettings';

/** The app for players overseas, whose store sells things. */
export class AppHaiwaiSdk extends SocialShellSdk {
  override s_version = 'v5.0.0';
  override cdn = shellFolders.overseas.resources;
  override haveCz = true;
  override plainWay: PlainWay = 'button';
  override showsPlayAdvice = false;
  protected override readonly channel = 'app_haiwai';
  protected override readonly folder = 'android_cht';
  protected override readonly versions = shellFolders.overseas.versions;
  protected override readonly filePrefix = '';

  /** Often no video is to be had here: the player is told so, and may be offered a card that spares him the next. */
  protected override videoMissed(answer: unknown): TextId {
    PlatformManager.getInstance().game.wantsAdvert();
    return answer === 'loadFail' ? TextId.noFittingAdvert : super.videoMissed(answer);
  }

  override shoInitSuccess(): void {
    callShell((shell) => shell.shoInitSuccess());
  }

  override transferPay(productId: string): void {
    const busy = LoadingIndicator.getInstance();
    if (StringUtil.getInstance().isNullOrEmpty(productId)) {
      GameUtil.flyTipsByKey(TextId.purchaseFailed);
      busy.hideLoading();
      return;
    }
    busy.showLoading();
    callShell(
      (shell) => shell.transferPay(productId),
      () => busy.hideLoading(),
    );
  }

  override consumeAsync(): void {
    callShell((shell) => shell.consumeAsync());
  }
}
