import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { AuthUI } from '#ui/skin/session/AuthUI';
import { UserController } from './UserController';

/** What a host tells about its player, once he has agreed. */
interface HostProfile {
  errMsg?: string;
  userInfo?: { nickName: string; avatarUrl: string; gender: number };
}

/** The host's own button. Only a tap on it makes the host ask the player. */
interface HostButton {
  onTap(handler: (profile: HostProfile) => void): void;
  offTap(): void;
  destroy(): void;
}

const MALE = 1;

/** Asks for the name and picture that the host knows. */
export class AuthView extends BaseView<typeof AuthUI> {
  private hostButton: HostButton | undefined;

  constructor(layer: UILayer) {
    super(layer, AuthUI);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, btnCancel } = this.ui.MIDDLE_CENTER;
    dic1.text = GameUtil.getDictionaryByKey(TextId.allowNameAndPortrait);
    this.whileOpen(btnCancel.onTap(closeScreen));
    this.whileOpen(() => this.removeHostButton());
  }

  override open(onAuthorised?: (() => void) | null): void {
    this.removeHostButton();
    const style = this.placeOfConfirm();
    const request = { type: 'text', text: ' ', lang: 'zh_CN', style };
    this.hostButton = PlatformManager.getInstance().getSdk().createUserInfoButton(request) as HostButton | undefined;
    this.hostButton?.onTap(({ errMsg, userInfo }) => {
      if (errMsg !== 'getUserInfo:ok' || !userInfo) return;
      const { nickName, avatarUrl, gender } = userInfo;
      UserController.getInstance().reqSetAuthorization(nickName, avatarUrl, gender === MALE ? 1 : 0);
      onAuthorised?.();
      closeScreen();
    });
  }

  /** The host's button lies over ours; it counts in pixels of the device. */
  private placeOfConfirm() {
    const { btnConfirm } = this.ui.MIDDLE_CENTER;
    const { dpr } = ScreenAdapter;
    const { x, y } = btnConfirm.localToStage(0, 0);
    const scale = dpr * ScreenAdapter.ins.uiScale;
    return { left: x * dpr, top: y * dpr, width: btnConfirm.width * scale, height: btnConfirm.height * scale };
  }

  private removeHostButton(): void {
    this.hostButton?.offTap();
    this.hostButton?.destroy();
    this.hostButton = undefined;
  }
}

function closeScreen(): void {
  UIManager.getInstance().close(ScreenId.Auth);
}
