import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { UserController } from '#session/UserController';
import { NativeBridge } from '../NativeBridge';
import { NativeEventId } from '../NativeEventId';
import { type AppExt, callShell } from './AppExt';
import { ShellSdk } from './ShellSdk';

interface PushAnswer {
  code?: string;
  data?: { push?: readonly object[] };
}

/** The apps in which a player can take his progress along to an account of his own. */
export abstract class SocialShellSdk extends ShellSdk {
  override canBindAccount = true;
  /** What the app recommends beside the game. */
  appRecommend: readonly object[] = [];

  protected override listenToHost(): void {
    super.listenToHost();
    const callback = NativeBridge.regCallback((answer) => this.pushInfoCallBack(answer as PushAnswer), -1);
    callShell((shell) => shell.getPushInfo(NativeEventId.GET_PUSH_INFO, callback));
  }

  private pushInfoCallBack({ code, data }: PushAnswer): void {
    if (code === '1' && data?.push?.length) this.appRecommend = data.push;
  }

  override bindSocialWeiXin(): void {
    this.bindSocial((shell) => shell.bindSocialWeiXin());
  }

  override bindSocialQQ(): void {
    this.bindSocial((shell) => shell.bindSocialQQ());
  }

  private bindSocial(ask: (shell: AppExt) => void): void {
    const busy = LoadingIndicator.getInstance();
    busy.showLoading();
    callShell(ask, () => busy.hideLoading());
  }

  override bindSocialSuccess(openid: string, face: string, nickname: string): void {
    this.useAccount(openid, nickname, face);
    this.auth(null);
    UserController.getInstance().changeAccount(openid);
  }
}
