import type { Packet } from '#app/base/PacketManager';
import { handlePacket, type PacketTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { RES_GUIDE_WELCOME } from '#app/resource/resourceLists';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { LossReason } from '#net/LossReason';
import { NetClient } from '#net/NetClient';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { isSuccess } from '#protocol/isSuccess';
import { ResultCode, SAVE_DAMAGED } from '#protocol/ResultCode';
import type { Reply, ReplyFields } from '#protocol/routes';
import { AntiAddictionController } from './AntiAddictionController';
import { EventReporter } from './EventReporter';
import { LoadingStep } from './LoadingStep';
import { LoginModel } from './LoginModel';
import { PlayerData } from './PlayerData';
import { PlayLimitResult } from './PlayLimitResult';
import { ReportEvent } from './ReportEvent';
import { RewardType } from './RewardType';
import type { UserInfo } from './UserInfo';

const MONEY_SYNC_MS = 2000;

/**
 * The session, from the gate to the child's room and back again after every loss of the connection:
 *
 * 1. the gate names the game server, the game server sends the player record;
 * 2. the player's data come one table after another, each reply asking for the next;
 * 3. home is entered when they and the Loading screen's resources are there.
 *
 * A step up in the child's life stays logged in and repeats the part of 2 that belongs to the stage.
 */
export class UserController extends PlayerData {
  override readonly model: LoginModel = new LoginModel(this);
  private isResLoaded = false;
  /** Since the last connection was opened, the player has come as far as home. */
  private isLoggedIn = false;
  private isInUpgrade = false;
  private isFirstEnterGame = true;
  /** By how many minutes the device's clock was ahead of Greenwich's at the login: the server counts his days by it. */
  private ahead = minutesAhead();
  /** Of this moment is what the player's record says. */
  private loggedInAt = 0;

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.LoadCommonRes, this, this.loadResComplete);
  }

  getModel(): LoginModel {
    return this.model;
  }

  /** The one player record. */
  getUserInfo(): UserInfo {
    return this.model.getUserinfo();
  }

  /** Whether the game server takes requests now. Before the login it would drop them, and the gate knows none. */
  checkIsOnLine(): boolean {
    return this.isLoggedIn && NetClient.getInstance().isConnected();
  }

  getIsGuiding(): boolean {
    return GuideDirector.getInstance().isRunning;
  }

  private readonly loginReplies: PacketTable = {
    'gate.gateHandler.queryEntryConnector': (reply) => this.retEntryConnector(reply),
    'connector.entryHandler.login': (reply) => this.retLogin(reply),
    'game.workHandler.reqGetMoney': (reply) => this.retGetMoney(reply),
  };

  override PacketHandler(...packet: Packet): void {
    this.heard(packet[0]);
    if (!handlePacket(this.loginReplies, ...packet)) super.PacketHandler(...packet);
  }

  // ---- gate and login ----

  /** Begins a login, the first one or a new one. */
  connectToGate(): void {
    this.isLoggedIn = false;
    const { ip, port } = PlatformManager.getInstance().getSdk();
    NetClient.getInstance().Connect(ip, port, this.sendqQeryEntryConnector, this);
  }

  /** The gate is connected: which game server shall it be? */
  sendqQeryEntryConnector(): void {
    // What an earlier login has left half done would count as this one's.
    this.forgetData();
    const openid = this.model.getOpenid();
    if (!openid) {
      GameUtil.flyTipsByKey(TextId.accountNotReceived);
      return;
    }
    EventReporter.getInstance().sendEvent(ReportEvent.EntryConnector);
    this.sendPackFun('gate.gateHandler.queryEntryConnector', { account: String(openid) });
  }

  private retEntryConnector(reply: Reply<'gate.gateHandler.queryEntryConnector'>): void {
    if (reply.code === ResultCode.SeverErr) {
      this.chainRetries.askAgain('gate.gateHandler.queryEntryConnector', { account: String(this.model.getOpenid()) });
      return;
    }
    if (!isSuccess(reply)) {
      this.offerNewLogin();
      return;
    }
    NetClient.getInstance().Disconnect();
    EventReporter.getInstance().sendEvent(ReportEvent.ConnectGameServer);
    const isNumericAddress = /^[\d.]+$/.test(reply.host);
    const address = isNumericAddress ? reply.host : `wss://${reply.host}`;
    NetClient.getInstance().Connect(address, reply.port, this.sendLogin, this);
    this.model.updateLoadingSetp(LoadingStep.CONNECT_GATE);
  }

  /** The game server is connected: log in. */
  sendLogin(): void {
    const openid = this.model.getOpenid();
    if (!openid) {
      GameUtil.flyTipsByKey(TextId.accountRefused);
      return;
    }
    EventReporter.getInstance().sendEvent(ReportEvent.GetLogin);
    const sdk = PlatformManager.getInstance().getSdk();
    this.ahead = minutesAhead();
    this.sendPackFun('connector.entryHandler.login', {
      account: openid,
      inviting_uid: this.model.getInviteId(),
      channel: sdk.combine_channel || '',
      game_identify: sdk.appid || '',
      utc_offset: this.ahead,
    });
  }

  private retLogin(reply: Reply<'connector.entryHandler.login'>): void {
    if (!isSuccess(reply)) {
      this.offerNewLogin(reply.code === SAVE_DAMAGED ? TextId.saveIsDamaged : undefined);
      return;
    }
    if (this.isOutdated(reply)) {
      this.beginAnew();
      return;
    }
    this.model.setUserinfo(reply);
    this.loggedInAt = this.getUserInfo().getServerTimeMs();
    this.arrived.add(LoadingStep.CONNECT_LOGIN);
    const sdk = PlatformManager.getInstance().getSdk();
    sdk.reportUserInfo();
    EventCenter.event(EventName.SUPERPROPER);
    if (this.isRestarting) this.reqRestart();
    else if (sdk.antiAddictionOpen) this.checkPlayLimit();
    else this.startReqEveryInfo();
    EventReporter.getInstance().sendRegister();
    this.model.updateLoadingSetp(LoadingStep.CONNECT_LOGIN);
  }

  /**
   * On another device the child has grown up, another one has come, or the guide has gone on. Whatever is open here is
   * from before, and a new life that was wished for one child isn't meant for his successor.
   */
  private isOutdated({ exp, stage, guide }: ReplyFields<'connector.entryHandler.login'>): boolean {
    const known = this.getUserInfo();
    if (this.isRestarting) return exp !== known.getExp();
    const isLedOn = !GuideController.getInstance().getModel().getNewHandGuideIsCompleteByStep(guide);
    return this.household.isOpen() && (stage !== known.getStage() || isLedOn);
  }

  /** The login can't go on by itself: the player is told and can try again. */
  protected override offerNewLogin(text: TextId = TextId.networkFault): void {
    LoadingIndicator.getInstance().hideLoading();
    GameUtil.showAlertByKey(ComTipsView.NO_CLOSE, text, () => this.logInAnew());
  }

  /** Minors and unverified players may have to stop here. */
  private checkPlayLimit(): void {
    switch (AntiAddictionController.getInstance().getModel().checkLimitType()) {
      case PlayLimitResult.TouristMaxTime:
        UIManager.getInstance().open(ScreenId.AntiAddiction, null, () => this.startReqEveryInfo());
        break;
      case PlayLimitResult.TeenageMaxTime:
        GameUtil.showAlertByKey(ComTipsView.OK, TextId.minorMayNotLogInAgainToday);
        break;
      case PlayLimitResult.TeenageNotTime:
        GameUtil.showAlertByKey(ComTipsView.OK, TextId.minorMayNotLogInAtNight);
        break;
      default:
        this.startReqEveryInfo();
    }
  }

  // ---- entering home ----

  private loadResComplete(): void {
    this.isResLoaded = true;
    this.tryToEnterHome();
  }

  override tryToEnterHome(): void {
    if (!this.isResLoaded || !this.hasAllData()) return;
    this.forgetData();
    this.readyToHome();
    EventCenter.event(EventName.TRACK, ['login', this.getUserInfo().getNewUser()]);
    EventReporter.getInstance().sendEvent(ReportEvent.EnterGameHome);
    EventReporter.getInstance().sendLogin();
  }

  /** Starts everything that runs while the player is at home, then shows it. */
  readyToHome(): void {
    this.isLoggedIn = true;
    this.resumeAccount();
    this.loopSyncMoney();
    // On a slow line midnight may have passed since.
    this.awaitMidnight(this.loggedInAt);
    AntiAddictionController.getInstance().startLoopTime();
    this.household.open();
    if (this.isFirstEnterGame) {
      this.isFirstEnterGame = false;
      this.isInUpgrade = false;
      this.loadStageRes(() => this.enterHome());
      PlatformManager.getInstance().getSdk().hideLoading();
      this.household.welcome();
    } else if (this.isInUpgrade) {
      this.loadStageRes(() => this.upgradeAllComplete());
    } else {
      this.household.refresh();
    }
  }

  private awaitMidnight(since: number): void {
    const midnight = new Date(since).setHours(24, 0, 1, 0);
    clock.after(midnight - this.getUserInfo().getServerTimeMs(), this.beginDay, this);
  }

  /** Midnight has come while the player is there. */
  readonly beginDay = (): void => {
    this.getUserInfo().beginDay();
    this.household.askForToday();
    this.awaitMidnight(this.getUserInfo().getServerTimeMs());
  };

  private loadStageRes(onLoaded: () => void): void {
    const resources = this.household.stageResources();
    if (resources.length > 0) ResourceLoader.getInstance().load(resources, onLoaded);
    else onLoaded();
  }

  enterHome(): void {
    PlatformManager.getInstance().getSdk().setLoadingProgress(100);
    const runHome = () => SceneManager.getInstance().runScene(SceneId.Home);
    if (this.getUserInfo().getGuide() === GuideStep.GuideBuyNewPlayer) {
      ResourceLoader.getInstance().fetchAhead(RES_GUIDE_WELCOME, runHome);
    } else {
      runHome();
    }
  }

  // ---- the coins, kept in step with the server ----

  loopSyncMoney(): void {
    clock.every(MONEY_SYNC_MS, this.reqGetMoney, this);
    this.reqGetMoney();
  }

  readonly reqGetMoney = (): void => {
    // In the night on which clocks are changed, or after a journey: only a login tells the server of it.
    if (this.ahead !== minutesAhead()) NetClient.getInstance().reConnect(LossReason.Closed);
    else if (this.household.isEarning()) this.sendPackFun('game.workHandler.reqGetMoney', {});
  };

  private stopSyncMoney(): void {
    clock.cancel(this, this.reqGetMoney);
  }

  private retGetMoney(reply: Reply<'game.workHandler.reqGetMoney'>): void {
    if (isSuccess(reply)) {
      this.getUserInfo().setMoney(reply.money);
      this.getUserInfo().setServerMoney(reply.money);
      this.household.takeWork(Object.values(reply.cur_road_blocks));
      this.checkMoneyToDoOthers();
    } else if (reply.code === ResultCode.WorkTimeNotEnough) {
      console.log(GameUtil.getDictionaryByKey(TextId.workedTooShort));
    }
  }

  /** What the coins can buy has changed: red dots may come and go. */
  checkMoneyToDoOthers(): void {
    this.household.checkPurse();
  }

  // ---- a step up in the child's life ----

  /** While set, the data end with the stage's part, and the room is rebuilt then. */
  setIsInUpgrade(isInUpgrade: boolean): void {
    this.isInUpgrade = isInUpgrade;
  }

  getIsInUpgrade(): boolean {
    return this.isInUpgrade;
  }

  override upgradeDataComplete(): void {
    if (!this.isResLoaded || !this.hasStageData()) return;
    this.forgetData();
    this.loopSyncMoney();
    this.household.openStage();
    this.loadStageRes(() => this.upgradeAllComplete());
  }

  upgradeAllComplete(): void {
    EventCenter.event(EventName.UpgradeAllComplete);
    this.isInUpgrade = false;
    this.household.enterStage();
  }

  /** A login that follows a connection lost during a step up needs all data. */
  protected override isStageDataEnough(): boolean {
    return this.isInUpgrade && !this.arrived.has(LoadingStep.CONNECT_LOGIN);
  }

  // ---- new logins ----

  protected override logInAnew(): void {
    NetClient.getInstance().Disconnect();
    this.connectToGate();
  }

  /** The connection is lost: stops what would go on asking over it. */
  relogin(): void {
    this.forgetData();
    this.setRewardType(RewardType.Usual);
    this.dayAndLifeRetries.clear();
    this.stopSyncMoney();
    this.household.pause();
  }

  override stopSomeReq(): void {
    this.stopSyncMoney();
    this.household.close();
  }

  protected override startNewLife(hasNewChild: boolean): void {
    if (hasNewChild) {
      this.household.forgetChild();
      this.getUserInfo().clearOffExp();
    }
    this.isFirstEnterGame = true;
    // The screens of a running guide close with the home.
    GuideDirector.getInstance().reset();
    NetClient.getInstance().Disconnect();
    SceneManager.getInstance().runScene(SceneId.Loading);
    this.connectToGate();
  }
}

const minutesAhead = (): number => 0 - new Date().getTimezoneOffset();
