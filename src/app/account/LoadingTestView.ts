import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { putIntoOwnScript } from '#app/language/serverTexts';
import { fetchJson } from '#app/resource/fetchFile';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { deviceStorage } from '#app/storage/deviceStorage';
import { chance, clock, engineHooks } from '#engine';
import { squash } from '#game/uicustom/squash';
import { PlatformManager } from '#platform/PlatformManager';
import { UserController } from '#session/UserController';
import { LoadingTestUI, placesWithoutCodes, testerPlaces } from '#ui/skin/account/LoadingTestUI';
import { isAccountOpen } from './isAccountOpen';
import { shareLinkOf } from './shareLinkOf';

interface Server {
  readonly server_name: string;
  /** One gate address or several, of which one is used. */
  readonly url: string | readonly string[];
}

const SERVER_KEY = 'serverPos';
/** The field shrinks back for a moment when it is still empty. */
const REFUSAL = [
  [0.98, 0.96],
  [1.01, 1.03],
  [1, 1],
] as const;

/**
 * Asks who plays, where no host does it. Testers also pick a server and may pretend to come through a shared link.
 * Runs the callback once the player has confirmed; whoever made the screen takes it off the stage.
 */
export class LoadingTestView extends LoadingTestUI.Base {
  private readonly isTester = PlatformManager.getInstance().getSdk().isForTesters;
  private servers: readonly Server[] = [];

  constructor(private readonly callback: () => void) {
    super();
    listenWhileThere(this, () => ScreenAdapter.ins.fit(this), EventName.Resize);
    ScreenAdapter.ins.fit(this);
    const { btnEnter, testSdkAccount, labMissing, boxDecode } = this.MIDDLE_CENTER;
    btnEnter.onTap(() => this.onEnterClick());
    testSdkAccount.input.onEnter(() => {
      // Safari lets sound begin at a touch or a key alone, and the room's music comes much later.
      engineHooks.buttonSound(undefined);
      this.onEnterClick();
    });
    testSdkAccount.input.onChange(() => {
      labMissing.visible = false;
    });
    boxDecode.btnMM.onTap(() => this.onBtnMM());
    this.showForHost();
    this.initData();
  }

  /** The fields that are kept from one visit to the next, by their keys in the device's store. */
  private get keptFields() {
    const { testSdkAccount, spTest } = this.MIDDLE_CENTER;
    return {
      testAccount: testSdkAccount,
      testInvite: spTest.textInvite,
      testShareType: spTest.textShareType,
      testPid: spTest.textPid,
      testFragment: spTest.textFragment,
      testClothesId: spTest.textClothes,
    };
  }

  private showForHost(): void {
    const { MIDDLE_CENTER: ui, isTester } = this;
    for (const part of [ui.spTest, ui.cbServer, ui.labServer]) part.visible = isTester;
    ui.logo.visible = this.BOTTOM_CENTER.visible = !isTester;
    if (!isTester && isAccountOpen()) return;
    const places = isTester ? testerPlaces : placesWithoutCodes;
    for (const [name, place] of Object.entries(places)) ui[name as keyof typeof testerPlaces].place(place);
  }

  private initData(): void {
    for (const [key, field] of Object.entries(this.keptFields)) field.text = deviceStorage.read(key) ?? '';
    if (this.isTester) void this.loadServers();
    // With a keyboard at hand, Enter is then all that a returning player needs. On a phone it would cover the screen.
    const { testSdkAccount } = this.MIDDLE_CENTER;
    if (testSdkAccount.text && ScreenAdapter.ins.getDeviceType() === 'PC') {
      clock.nextFrame(() => testSdkAccount.input.focus(), this);
    }
  }

  private async loadServers(): Promise<void> {
    try {
      const list = await fetchJson<{ servers: Server[] }>(`servers.json?${chance()}`);
      putIntoOwnScript(list);
      this.initServer(list.servers);
    } catch (error) {
      // The game has a gate address of its own.
      console.warn('There is no list of servers.', error);
    }
  }

  private initServer(servers: readonly Server[]): void {
    if (this.destroyed) return;
    this.servers = servers;
    const { cbServer } = this.MIDDLE_CENTER;
    cbServer.labels = servers.map((server) => server.server_name);
    cbServer.selectedIndex = Number.parseInt(deviceStorage.read(SERVER_KEY) ?? '', 10) || 0;
    cbServer.onSelect((index) => deviceStorage.write(SERVER_KEY, String(index)));
  }

  private onBtnMM(): void {
    const { textInput1, textInput2 } = this.MIDDLE_CENTER.boxDecode;
    textInput2.text = GameUtil.decryptNormal(textInput1.text);
  }

  private onEnterClick(): void {
    const { testSdkAccount, labMissing, cbServer } = this.MIDDLE_CENTER;
    const account = testSdkAccount.text.trim();
    if (!account) {
      testSdkAccount.text = '';
      labMissing.visible = true;
      void squash(testSdkAccount, REFUSAL, 80);
      testSdkAccount.input.focus();
      return;
    }
    testSdkAccount.text = account;
    this.saveValues();
    this.setInvite();
    UserController.getInstance().getModel().setOpenid(account);
    const server = this.servers[cbServer.selectedIndex];
    if (server) PlatformManager.getInstance().getSdk().setServerUrl([server.url].flat());
    this.callback();
  }

  private saveValues(): void {
    for (const [key, field] of Object.entries(this.keptFields)) if (field.text) deviceStorage.write(key, field.text);
  }

  private setInvite(): void {
    if (!this.isTester) return;
    const { textInvite, textShareType, textPid, textFragment, textClothes } = this.MIDDLE_CENTER.spTest;
    const inviteId = Number.parseInt(textInvite.text, 10);
    if (inviteId) UserController.getInstance().getModel().setInviteId(inviteId);
    const link = shareLinkOf({
      invite: textInvite.text,
      shareType: textShareType.text,
      pid: textPid.text,
      fragment: textFragment.text,
      clothes: textClothes.text,
    });
    if (link) PlatformManager.getInstance().getSdk().extendinfo = link;
  }
}
