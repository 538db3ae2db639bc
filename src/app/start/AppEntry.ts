import { LoadingTestView } from '#app/account/LoadingTestView';
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { refusalText } from '#app/common/refusalText';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { LanguageManager } from '#app/language/LanguageManager';
import { FriendHomeScene } from '#app/layer/FriendHomeScene';
import { LoadingScene } from '#app/layer/LoadingScene';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { fetchJson } from '#app/resource/fetchFile';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import {
  RES_COMMON,
  RES_CONFIG,
  RES_CONFIG_LATER,
  RES_GUIDE_WELCOME,
  RES_LOADING,
  RES_PRELOAD,
  type ResourceList,
} from '#app/resource/resourceLists';
import { isOutdated, useBasePath, useVersionMap, type VersionMap } from '#app/resource/versionMap';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { chance, engineHooks, stage } from '#engine';
import { HomeScene } from '#game/module/home/HomeScene';
import { gameSurroundings } from '#net/gameSurroundings';
import { NetClient } from '#net/NetClient';
import { NativeBridge } from '#platform/NativeBridge';
import { PlatformManager } from '#platform/PlatformManager';
import type { PlatformSdk } from '#platform/PlatformSdk';
import { EventReporter } from '#session/EventReporter';
import { ownPlayer } from '#session/ownPlayer';
import { ReportEvent } from '#session/ReportEvent';
import { UserController } from '#session/UserController';
import { onPaper } from '#ui/kit/onPaper';
import './firstScreens';
import { controllers } from './controllers';
import { openDriverDoor } from './driverDoor';
import { loadFirstLook, loadOrThrow, loadTheRestAtHome } from './firstLook';
import { followUpdates, isOldPage } from './followUpdates';
import { initDebug } from './initDebug';
import { joinParts } from './joinParts';
import { announceLaterParts } from './laterParts';
import { pageQuery } from './pageQuery';
import { playerFromBefore, reload, rememberPlayer } from './reload';
import { startNotice } from './startNotice';
import { untilDone } from './untilDone';

type VersionConfig = { versionName?: string } | null;

const SKY = '#8ccbf4';

/** Takes the game from the blank page to the connection with the gate server. */
export class AppEntry {
  private firstTables?: Promise<void>;

  constructor(private readonly sdk: PlatformSdk) {
    PlatformManager.getInstance().setSdk(sdk);
    console.log(sdk.sdkName);
  }

  async start(): Promise<void> {
    await this.initEngine();
    initDebug(pageQuery().debug === 'true');
    if ('driver' in pageQuery()) openDriverDoor();
    await this.entryGame();
    await this.initPlatForm();
    if (this.sdk.isAndroid) SceneManager.getInstance().runScene(SceneId.Loading);
    await this.loadRes();
    await this.loadCfg();
    this.entryGameBeginning();
  }

  private async initEngine(): Promise<void> {
    await stage.open({ parent: document.getElementById('stage') ?? undefined, background: SKY });
    engineHooks.color = onPaper;
    engineHooks.buttonSound = (sound) => AudioManager.getInstance().playSound(sound ?? SoundName.SCALE_BUTTON);
    LanguageManager.getInstance().init();
    useBasePath(this.sdk.cdn);
    ScreenAdapter.ins.init();
    NativeBridge.init();
    this.sdk.setLoadingProgress(0);
  }

  private async entryGame(): Promise<void> {
    this.report(ReportEvent.initGame);
    this.initScene();
    this.initController();
    await untilDone(loadFirstLook);
    if (!this.sdk.asksForAccount) return;
    const user = UserController.getInstance().getModel();
    const player = playerFromBefore();
    // Testers pick their server as well.
    if (player && !this.sdk.isForTesters) user.setOpenid(player);
    else await this.askForAccount();
    rememberPlayer(user.getOpenid());
  }

  private async askForAccount(): Promise<void> {
    startNotice.hide();
    this.fetchAhead().catch((error) => console.warn('Nothing comes ahead:', error));
    await new Promise<void>((resolve) => stage.root.addChild(new LoadingTestView(resolve)));
    stage.root.getChildByLabel('loadingTest')?.destroy();
    startNotice.show();
  }

  /** While the player types who he is, the line is free for what he sees next. */
  private async fetchAhead(): Promise<void> {
    this.useVersions(await fetchJson<VersionMap>(await this.findVersionMap()));
    const loader = ResourceLoader.getInstance();
    loader.fetchAhead(RES_LOADING);
    await this.loadFirstTables();
    loader.fetchAhead(RES_COMMON, () => loader.fetchAhead(RES_GUIDE_WELCOME));
  }

  private initScene(): void {
    const scenes = SceneManager.getInstance();
    scenes.register(SceneId.Loading, new LoadingScene());
    scenes.register(SceneId.Home, new HomeScene());
    scenes.register(SceneId.FriendHome, new FriendHomeScene());
  }

  private initController(): void {
    const connection = NetClient.getInstance();
    connection.game = gameSurroundings;
    const packets = PacketManager.getInstance();
    packets.connection = connection;
    packets.tellRefusal = (code) => GameUtil.flyTipsByKey(refusalText(code));
    joinParts();
    for (const controller of controllers) controller.getInstance().init();
    const user = ownPlayer();
    LocalStorageManager.getInstance().serverTime = () => user.getServerTimeMs();
  }

  /** Learns which files the build has made. */
  private async initPlatForm(): Promise<void> {
    const address = await this.findVersionMap();
    this.report(ReportEvent.LoadVersion);
    const versions = await untilDone(() => fetchJson<VersionMap>(address));
    // What has come ahead may be of another build, too.
    if (isOutdated(versions) || (await isOldPage(versions))) await reload();
    this.useVersions(versions);
    followUpdates(async () => fetchJson<VersionMap>(await this.findVersionMap()));
  }

  private useVersions(versions: VersionMap): void {
    // First the language: the map keeps its pictures by the language's folders.
    LanguageManager.getInstance().useBuiltEdition(versions);
    useVersionMap(versions);
  }

  private async findVersionMap(): Promise<string> {
    const { versionUrl } = this.sdk;
    const config: VersionConfig = await fetchJson<VersionConfig>(`${versionUrl}verCfg.json?${chance()}`).catch(
      () => null,
    );
    return `${versionUrl}${config?.versionName || 'version.json'}`;
  }

  private async loadRes(): Promise<void> {
    console.log('load preloadRes start');
    this.sdk.setLoadingProgress(10);
    this.report(ReportEvent.LoadPreloadRes);
    // The next screen's pictures travel beside the tables.
    ResourceLoader.getInstance().fetchAhead(RES_LOADING);
    await untilDone(() => loadOrThrow(RES_PRELOAD));
  }

  private async loadCfg(): Promise<void> {
    this.sdk.setLoadingProgress(20);
    console.log('load preloadRes end');
    console.log('load cfg start');
    this.report(ReportEvent.LoadCfg);
    await untilDone(() => this.loadFirstTables());
    console.log('load cfg end');
    this.sdk.setLoadingProgress(50);
  }

  private loadFirstTables(): Promise<void> {
    this.firstTables ??= this.loadTables(RES_CONFIG).catch((error) => {
      this.firstTables = undefined;
      throw error;
    });
    return this.firstTables;
  }

  private loadTables(archives: ResourceList): Promise<void> {
    const tables = ConfigManager.getInstance();
    return this.sdk.unpacksTables ? tables.loadunzip(archives, this.sdk) : tables.load(archives);
  }

  private entryGameBeginning(): void {
    EventCenter.getInstance().once(EventName.OPENEND, startNotice, startNotice.hide);
    loadTheRestAtHome(announceLaterParts(() => this.loadTables(RES_CONFIG_LATER)));
    if (!this.sdk.isAndroid) SceneManager.getInstance().runScene(SceneId.Loading);
    this.sdk.init(() => this.connectToGate());
  }

  private connectToGate(): void {
    console.log('start to connect gate');
    this.report(ReportEvent.ConnectToGate);
    UserController.getInstance().connectToGate();
  }

  private report(event: ReportEvent): void {
    EventReporter.getInstance().sendEvent(event);
  }
}
