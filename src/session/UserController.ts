import type { Packet } from '#app/base/PacketManager';
import { handlePacket, type PacketTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ComBigTipsView } from '#app/dialog/ComBigTipsView';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { FlowerCostView } from '#app/dialog/FlowerCostView';
import { PolicyTipsView } from '#app/dialog/PolicyTipsView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { UILayers } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { ActivityController } from '#game/module/activity/ActivityController';
import { CardController } from '#game/module/card/CardController';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { FriendController } from '#game/module/friend/FriendController';
import { AgeGrowthTimer } from '#game/module/home/AgeGrowthTimer';
import { HomeController } from '#game/module/home/HomeController';
import { MoodManager } from '#game/module/home/MoodManager';
import { InviteController } from '#game/module/invite/InviteController';
import { LifeController } from '#game/module/life/LifeController';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import { MallController } from '#game/module/mall/MallController';
import { NpcController } from '#game/module/npc/NpcController';
import { OutController } from '#game/module/out/OutController';
import { PetController } from '#game/module/pet/PetController';
import { RankController } from '#game/module/rank/RankController';
import { RedPacketController } from '#game/module/redpacket/RedPacketController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { SummaryController } from '#game/module/summary/SummaryController';
import { TrashController } from '#game/module/trash/TrashController';
import { TurntableController } from '#game/module/turntable/TurntableController';
import { WeekendController } from '#game/module/weekend/WeekendController';
import { WorkIncomeTimerManager } from '#game/module/working/WorkIncomeTimerManager';
import { WorkingController } from '#game/module/working/WorkingController';
import { NetClient } from '#net/NetClient';
import { PlatformManager } from '#platform/PlatformManager';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { isSuccess } from '#protocol/isSuccess';
import { ResultCode } from '#protocol/ResultCode';
import type { Reply } from '#protocol/routes';
import { AntiAddictionController } from './AntiAddictionController';
import { EventReporter } from './EventReporter';
import { ExchangeGiftView } from './ExchangeGiftView';
import { LoadingStep } from './LoadingStep';
import { LoadingView } from './LoadingView';
import { LoginModel } from './LoginModel';
import { PlayerOperations } from './PlayerOperations';
import { PlayLimitResult } from './PlayLimitResult';
import { RenameView } from './RenameView';
import { ReportEvent } from './ReportEvent';
import { Retries } from './Retries';
import type { UserInfo } from './UserInfo';

const MONEY_SYNC_MS = 2000;
/** Without the work data the coins would be wrong, so a server that can't give them isn't asked for ever. */
const MAX_WORK_RETRIES = 3;
/** The picture of the new player's welcome, which is shown before anything of the room. */
const WELCOME_ATLAS = 'guideWelcome.json';

/** What has to be here before home is shown, each named by the login step that brings it. */
const HOME_DATA = [
  LoadingStep.GET_ROOM_DATA,
  LoadingStep.GET_WORK_DATA,
  LoadingStep.GET_ACHIEVEMENT_DATA,
  LoadingStep.GET_STASK_DATA,
  LoadingStep.GET_TASK_DATA,
  LoadingStep.GET_CLOTHES_DATA,
  LoadingStep.GET_EVENT_DATA,
  LoadingStep.SYNC_VERSION,
];
/** The part of it that belongs to the child's stage of life. */
const STAGE_DATA = HOME_DATA.slice(0, HOME_DATA.indexOf(LoadingStep.GET_EVENT_DATA));

/**
 * The session, from the gate to the child's room and back again after every loss of the connection:
 *
 * 1. the gate names the game server, the game server sends the player record;
 * 2. the player's data come one table after another, each reply asking for the next;
 * 3. home is entered when they and the Loading screen's resources are there.
 *
 * A step up in the child's life stays logged in and repeats the part of 2 that belongs to the stage.
 */
export class UserController extends PlayerOperations {
  override readonly model: LoginModel = new LoginModel(this);
  private readonly chainRetries = new Retries(this);
  private readonly arrived = new Set<LoadingStep>();
  private isResLoaded = false;
  /** The login was accepted and home isn't entered yet. */
  private isconnect = false;
  private isInUpgrade = false;
  private isFirstEnterGame = true;
  private workTimes = 0;

  constructor() {
    super();
    const { UI_Main, UI_Popup, UI_Tips } = UILayers.getInstance();
    const screens = UIManager.getInstance();
    screens.register(ScreenId.Loading, new LoadingView(UI_Main));
    screens.register(ScreenId.Alert, new ComTipsView(UI_Tips));
    screens.register(ScreenId.FlowerCost, new FlowerCostView(UI_Tips));
    screens.register(ScreenId.BigAlert, new ComBigTipsView(UI_Tips));
    screens.register(ScreenId.Policy, new PolicyTipsView(UI_Tips));
    screens.register(ScreenId.Rename, new RenameView(UI_Popup));
    screens.register(ScreenId.ExchangeGift, new ExchangeGiftView(UI_Popup));
  }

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

  checkIsOnLine(): boolean {
    return NetClient.getInstance().isConnected();
  }

  getIsGuiding(): boolean {
    return GuideDirector.getInstance().isRunning;
  }

  private readonly loginReplies: PacketTable = {
    'gate.gateHandler.queryEntryConnector': (reply) => this.retEntryConnector(reply),
    'connector.entryHandler.login': (reply) => this.retLogin(reply),
    'game.speHandler.reqSpeData': (reply) => this.retSpeData(reply),
    'game.roomHandler.reqRoomData': (reply) => this.retRoomData(reply),
    'game.workHandler.reqWorkData': (reply) => this.retWorkData(reply),
    'game.schoolHandler.reqSchoolData': (reply) => this.retSchoolWorkInfo(reply),
    'game.achievmentHandler.reqAchievmentData': (reply) => this.retAchievmentData(reply),
    'game.staskHandler.reqStaskData': (reply) => this.retStaskData(reply),
    'game.taskHandler.reqTaskData': (reply) => this.retTaskData(reply),
    'game.clothesHandler.reqClothesData': (reply) => this.retClothesData(reply),
    'game.eventHandler.reqEventData': (reply) => this.retEventData(reply),
    'game.roomHandler.sysVersion': (reply) => this.retVersion(reply),
    'game.workHandler.reqGetMoney': (reply) => this.retGetMoney(reply),
  };

  override PacketHandler(...packet: Packet): void {
    if (!handlePacket(this.loginReplies, ...packet)) super.PacketHandler(...packet);
  }

  // ---- gate and login ----

  /** Begins a login, the first one or a new one. */
  connectToGate(): void {
    const { ip, port } = PlatformManager.getInstance().getSdk();
    NetClient.getInstance().Connect(ip, port, this.sendqQeryEntryConnector, this);
  }

  /** The gate is connected: which game server shall it be? */
  sendqQeryEntryConnector(): void {
    // What an earlier login has left half done would count as this one's.
    this.chainRetries.clear();
    this.arrived.clear();
    this.isconnect = false;
    const openid = this.model.getOpenid();
    if (!openid) {
      GameUtil.flyTipsByKey(700);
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
      GameUtil.flyTipsByKey(701);
      return;
    }
    EventReporter.getInstance().sendEvent(ReportEvent.GetLogin);
    const sdk = PlatformManager.getInstance().getSdk();
    this.sendPackFun('connector.entryHandler.login', {
      account: openid,
      inviting_uid: this.model.getInviteId(),
      channel: sdk.combine_channel || '',
      game_identify: sdk.appid || '',
    });
  }

  private retLogin(reply: Reply<'connector.entryHandler.login'>): void {
    if (!isSuccess(reply)) {
      this.offerNewLogin();
      return;
    }
    this.model.setUserinfo(reply);
    this.isconnect = true;
    this.reportUserInfo();
    EventCenter.event(EventName.SUPERPROPER);
    if (PlatformManager.getInstance().getSdk().antiAddictionOpen) this.checkPlayLimit();
    else this.startReqEveryInfo();
    EventReporter.getInstance().sendRegister();
    this.model.updateLoadingSetp(LoadingStep.CONNECT_LOGIN);
  }

  reportUserInfo(): void {
    PlatformManager.getInstance().getSdk().reportUserInfo();
  }

  /** The login can't go on by itself: the player is told and can try again. */
  private offerNewLogin(): void {
    GameUtil.showAlertByKey(ComTipsView.NO_CLOSE, 8, () => {
      NetClient.getInstance().Disconnect();
      this.connectToGate();
    });
  }

  /** Minors and unverified players may have to stop here. */
  private checkPlayLimit(): void {
    switch (AntiAddictionController.getInstance().getModel().checkLimitType()) {
      case PlayLimitResult.TouristMaxTime:
        UIManager.getInstance().open(ScreenId.AntiAddiction, null, () => this.startReqEveryInfo());
        break;
      case PlayLimitResult.TeenageMaxTime:
        GameUtil.showAlertByKey(ComTipsView.OK, 714);
        break;
      case PlayLimitResult.TeenageNotTime:
        GameUtil.showAlertByKey(ComTipsView.OK, 715);
        break;
      default:
        this.startReqEveryInfo();
    }
  }

  // ---- the player's data, one table after another ----

  startReqEveryInfo(): void {
    RankController.getInstance().checkRankStorage();
    this.tryToEnterHome();
    this.reqSpeData();
  }

  reqSpeData(): void {
    this.sendPackFun('game.speHandler.reqSpeData', {});
  }

  private retSpeData(reply: Reply<'game.speHandler.reqSpeData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.speHandler.reqSpeData', {});
      return;
    }
    const talents = SpecialtyController.getInstance();
    talents.getModel().initData(reply.data);
    talents.getModel().initCourseData(reply.data2);
    talents.checkEndTime();
    if (reply.user) {
      const user = this.getUserInfo();
      user.setEnergyNum(reply.user.energy_num);
      user.setEnergyTime(reply.user.energy_time);
      user.setUserMood(reply.user.mood_user);
      user.setUserMoodTime(reply.user.mood_user_time);
    }
    this.reqRoomData();
  }

  reqRoomData(): void {
    this.sendPackFun('game.roomHandler.reqRoomData', {});
  }

  private retRoomData(reply: Reply<'game.roomHandler.reqRoomData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.roomHandler.reqRoomData', {});
      return;
    }
    DecorationController.getInstance().getModel().setBuildInfo(reply.data);
    this.model.updateLearnInfo(reply.user_data);
    this.arrived.add(LoadingStep.GET_ROOM_DATA);
    this.reqWorkData();
    this.model.updateLoadingSetp(LoadingStep.GET_ROOM_DATA);
  }

  reqWorkData(): void {
    this.sendPackFun('game.workHandler.reqWorkData', {});
  }

  private retWorkData(reply: Reply<'game.workHandler.reqWorkData'>): void {
    if (!isSuccess(reply)) {
      this.workTimes++;
      if (this.workTimes <= MAX_WORK_RETRIES) this.chainRetries.askAgain('game.workHandler.reqWorkData', {});
      else this.offerNewLogin();
      return;
    }
    this.workTimes = 0;
    WorkingController.getInstance().getModel().setWorkInfo(reply.data);
    this.model.setOfflineMoney(reply.data.outlineMoney ?? 0);
    this.arrived.add(LoadingStep.GET_WORK_DATA);
    this.reqSchoolWorkInfo();
    this.model.updateLoadingSetp(LoadingStep.GET_WORK_DATA);
  }

  reqSchoolWorkInfo(): void {
    this.sendPackFun('game.schoolHandler.reqSchoolData', {});
  }

  private retSchoolWorkInfo(reply: Reply<'game.schoolHandler.reqSchoolData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.schoolHandler.reqSchoolData', {});
      return;
    }
    ExaminationController.getInstance().getModel().setSchoolInfo(reply.data);
    EventCenter.event(EventName.ExaminationDataRefresh);
    this.reqAchievmentData();
  }

  reqAchievmentData(): void {
    this.sendPackFun('game.achievmentHandler.reqAchievmentData', {});
  }

  private retAchievmentData(reply: Reply<'game.achievmentHandler.reqAchievmentData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.achievmentHandler.reqAchievmentData', {});
      return;
    }
    AchievementController.getInstance().getModel().setAchievementInfo(reply.data);
    this.arrived.add(LoadingStep.GET_ACHIEVEMENT_DATA);
    this.reqStaskData();
    this.model.updateLoadingSetp(LoadingStep.GET_ACHIEVEMENT_DATA);
  }

  reqStaskData(): void {
    this.sendPackFun('game.staskHandler.reqStaskData', {});
  }

  private retStaskData(reply: Reply<'game.staskHandler.reqStaskData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.staskHandler.reqStaskData', {});
      return;
    }
    LifeController.getInstance().getModel().setLifeTaskInfo(reply.data);
    this.arrived.add(LoadingStep.GET_STASK_DATA);
    this.reqTaskData();
    this.model.updateLoadingSetp(LoadingStep.GET_STASK_DATA);
  }

  reqTaskData(): void {
    this.sendPackFun('game.taskHandler.reqTaskData', {});
  }

  private retTaskData(reply: Reply<'game.taskHandler.reqTaskData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.taskHandler.reqTaskData', {});
      return;
    }
    AchievementController.getInstance().getModel().setDailyTaskInfo(reply.data);
    this.arrived.add(LoadingStep.GET_TASK_DATA);
    this.reqClothesData();
    this.model.updateLoadingSetp(LoadingStep.GET_TASK_DATA);
  }

  reqClothesData(): void {
    this.sendPackFun('game.clothesHandler.reqClothesData', {});
  }

  private retClothesData(reply: Reply<'game.clothesHandler.reqClothesData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.clothesHandler.reqClothesData', {});
      return;
    }
    if (reply.clothes_id) this.getUserInfo().setClothesId(reply.clothes_id);
    ClothesController.getInstance().getModel().setClothesData(reply.data);
    this.arrived.add(LoadingStep.GET_CLOTHES_DATA);
    // A login that follows a connection lost during a step up needs all data, not only the stage's.
    if (this.isInUpgrade && !this.isconnect) this.upgradeDataComplete();
    else this.reqEventData();
    this.model.updateLoadingSetp(LoadingStep.GET_CLOTHES_DATA);
  }

  reqEventData(): void {
    this.sendPackFun('game.eventHandler.reqEventData', {});
  }

  private retEventData(reply: Reply<'game.eventHandler.reqEventData'>): void {
    if (!isSuccess(reply)) {
      this.chainRetries.askAgain('game.eventHandler.reqEventData', {});
      return;
    }
    const events = EmergencyController.getInstance().getModel();
    events.setEmergencyInfos(reply.data);
    events.setHolidayInfos(reply.data2);
    WeekendController.getInstance().getModel().initWeekendPuzzleData(reply.data3);
    this.arrived.add(LoadingStep.GET_EVENT_DATA);
    this.reqVersion();
    this.model.updateLoadingSetp(LoadingStep.GET_EVENT_DATA);
  }

  reqVersion(): void {
    this.sendPackFun('game.roomHandler.sysVersion', {});
  }

  private retVersion(reply: Reply<'game.roomHandler.sysVersion'>): void {
    if (isSuccess(reply) && reply.flag === 0) {
      NetClient.getInstance().Disconnect();
      this.connectToGate();
      return;
    }
    this.arrived.add(LoadingStep.SYNC_VERSION);
    this.tryToEnterHome();
    this.model.updateLoadingSetp(LoadingStep.SYNC_VERSION);
  }

  clearReq(): void {
    this.chainRetries.clear();
  }

  // ---- entering home ----

  private loadResComplete(): void {
    this.isResLoaded = true;
    this.tryToEnterHome();
  }

  tryToEnterHome(): void {
    if (!this.isResLoaded || !this.isconnect || !HOME_DATA.every((step) => this.arrived.has(step))) return;
    this.clearReq();
    this.isconnect = false;
    this.arrived.clear();
    this.readyToHome();
    EventCenter.event(EventName.TRACK, ['login', this.getUserInfo().getNewUser()]);
    EventReporter.getInstance().sendEvent(ReportEvent.EnterGameHome);
    EventReporter.getInstance().sendLogin();
  }

  /** Starts everything that runs while the player is at home, then shows it. */
  readyToHome(): void {
    this.loopSyncMoney();
    const guide = GuideController.getInstance().getModel();
    if (guide.getNewHandGuideIsCompleteByStep(GuideStep.GuideEnd)) AgeGrowthTimer.getInstance().start();
    WorkIncomeTimerManager.getInstance().start();

    CardController.getInstance().reqCardData();
    InviteController.getInstance().reqInviteData();
    OutController.getInstance().reqOutItem();
    TrashController.getInstance().reqCleanData();
    AntiAddictionController.getInstance().startLoopTime();
    FriendController.getInstance().startData();
    PetController.getInstance().startData();
    NpcController.getInstance().startData();
    SummaryController.getInstance().reqSumData();
    MallController.getInstance().reqShopData();
    LifeController.getInstance().reqLifeData();
    MainTaskController.getInstance().reqMainTaskData();
    RedPacketController.getInstance().getMsg().reqRedPackData();
    MoodManager.getInstance().init();
    const activities = ActivityController.getInstance();
    const activity = activities.getModel().getCurActivity();
    if (activity && activities.getModel().getActivityIsOpenByType(activity) !== ActivityOpenState.Over) {
      activities.reqActivityData();
    }
    this.checkMoneyToDoOthers();

    if (this.isFirstEnterGame) {
      this.isFirstEnterGame = false;
      this.isInUpgrade = false;
      this.loadStageRes(() => this.enterHome());
      PlatformManager.getInstance().getSdk().hideLoading();
      RankController.getInstance().getModel().updateUserInteractiveStorage();
    } else if (this.isInUpgrade) {
      this.loadStageRes(() => this.upgradeAllComplete());
    } else {
      HomeController.getInstance().refreshRoom();
    }
  }

  private loadStageRes(onLoaded: () => void): void {
    const resources = HomeController.getInstance().getModel().getStageIconRes();
    if (resources.length > 0) ResourceLoader.getInstance().load(resources, onLoaded);
    else onLoaded();
  }

  enterHome(): void {
    PlatformManager.getInstance().getSdk().setLoadingProgress(100);
    const runHome = () => SceneManager.getInstance().runScene(SceneId.Home);
    if (this.getUserInfo().getGuide() === GuideStep.GuideBuyNewPlayer) {
      ResourceLoader.getInstance().load(WELCOME_ATLAS, runHome);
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
    if (WorkingController.getInstance().getModel().getPerSecondWorkMoney() === 0) return;
    this.sendPackFun('game.workHandler.reqGetMoney', {});
  };

  private stopSyncMoney(): void {
    clock.cancel(this, this.reqGetMoney);
  }

  private retGetMoney(reply: Reply<'game.workHandler.reqGetMoney'>): void {
    if (isSuccess(reply)) {
      this.getUserInfo().setMoney(reply.money);
      this.getUserInfo().setServerMoney(reply.money);
      for (const slot of Object.values(reply.cur_road_blocks)) {
        if (slot) WorkingController.getInstance().getModel().updateWorkInfo(slot);
      }
      this.checkMoneyToDoOthers();
    } else if (reply.code === ResultCode.WorkTimeNotEnough) {
      console.log(GameUtil.getDictionaryByKey(710));
    }
  }

  /** What the coins can buy has changed: red dots may come and go. */
  checkMoneyToDoOthers(): void {
    WorkingController.getInstance().checkWorkingRed();
    DecorationController.getInstance().checkRoomRed();
  }

  // ---- a step up in the child's life ----

  /** While set, the data end with the stage's part, and the room is rebuilt then. */
  setIsInUpgrade(isInUpgrade: boolean): void {
    this.isInUpgrade = isInUpgrade;
  }

  getIsInUpgrade(): boolean {
    return this.isInUpgrade;
  }

  upgradeDataComplete(): void {
    if (!this.isResLoaded || !STAGE_DATA.every((step) => this.arrived.has(step))) return;
    this.clearReq();
    this.arrived.clear();
    this.loopSyncMoney();
    AgeGrowthTimer.getInstance().start();
    WorkIncomeTimerManager.getInstance().start();
    this.checkMoneyToDoOthers();
    TrashController.getInstance().reqCleanData();
    PetController.getInstance().startData();
    NpcController.getInstance().startData();
    SummaryController.getInstance().reqSumData();
    LifeController.getInstance().reqLifeData();
    MainTaskController.getInstance().reqMainTaskData();
    MoodManager.getInstance().init();
    this.loadStageRes(() => this.upgradeAllComplete());
  }

  upgradeAllComplete(): void {
    EventCenter.event(EventName.UpgradeAllComplete);
    this.isInUpgrade = false;
    HomeController.getInstance().refreshRoom();
    EmergencyController.getInstance().getModel().removeEmergencyProcessingInfosByType(EmergencyType.Friends);
  }

  // ---- new logins ----

  /** The connection is lost: stops what would go on asking over it. */
  relogin(): void {
    this.clearReq();
    this.stopSyncMoney();
    WorkIncomeTimerManager.getInstance().clearTimers();
    AgeGrowthTimer.getInstance().clear();
    HomeController.getInstance().getRoomDirector().getGarbageDirector()?.clear();
  }

  override stopSomeReq(): void {
    TurntableController.getInstance().getModel().resetTurnData();
    this.stopSyncMoney();
    WorkIncomeTimerManager.getInstance().clearTimers();
    AgeGrowthTimer.getInstance().clear();
    HomeController.getInstance().getRoomDirector().clear();
    MoodManager.getInstance().clear();
  }

  protected override startNewLife(hasNewChild: boolean): void {
    if (hasNewChild) {
      HomeController.getInstance().getModel().clearOldStageRes(this.getUserInfo().getStage());
      ClothesController.getInstance().getModel().reset();
    }
    this.isFirstEnterGame = true;
    NetClient.getInstance().Disconnect();
    SceneManager.getInstance().runScene(SceneId.Loading);
    this.connectToGate();
  }
}
