import type { Packet, PacketReceiver } from '#app/base/PacketManager';
import { handlePacket, type PacketTable } from '#app/base/PacketTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { isSuccess } from '#protocol/isSuccess';
import type { Body, Reply, ReplyFields, Route } from '#protocol/routes';
import { AnswerWatch } from './AnswerWatch';
import type { DataTable } from './Household';
import { LoadingStep } from './LoadingStep';
import { PlayerOperations } from './PlayerOperations';
import { Retries } from './Retries';

/** Without the work data the coins would be wrong, so a server that can't give them isn't asked for ever. */
const MAX_WORK_RETRIES = 3;

/** Steps of the login that bring none of the player's data. */
const OTHER_STEPS: ReadonlySet<string> = new Set<Route>([
  'gate.gateHandler.queryEntryConnector',
  'connector.entryHandler.login',
  'game.roomHandler.sysVersion',
]);

/** What a new stage of the child's life waits for, each named by the login step that brings it. */
const STAGE_DATA = [
  LoadingStep.GET_ROOM_DATA,
  LoadingStep.GET_WORK_DATA,
  LoadingStep.GET_ACHIEVEMENT_DATA,
  LoadingStep.GET_STASK_DATA,
  LoadingStep.GET_TASK_DATA,
  LoadingStep.GET_CLOTHES_DATA,
];
/** What home waits for after a login. */
const HOME_DATA = [LoadingStep.CONNECT_LOGIN, ...STAGE_DATA, LoadingStep.GET_EVENT_DATA, LoadingStep.SYNC_VERSION];

/**
 * Gets the player's data, one table after another: each reply goes to the model of its feature and asks for the next.
 * What the server refuses is asked for again, and the rest waits.
 */
export abstract class PlayerData extends PlayerOperations {
  protected readonly chainRetries = new Retries(this);
  /** What this login has brought so far, until the player is at home. */
  protected readonly arrived = new Set<LoadingStep>();
  private workTimes = 0;
  private readonly watch = new AnswerWatch(() => this.offerNewLogin(TextId.connectionTimedOut));

  /** Called whenever what home waits for may be complete. */
  abstract tryToEnterHome(): void;
  /** Called when the data of the child's new stage of life are here. */
  abstract upgradeDataComplete(): void;
  protected abstract isStageDataEnough(): boolean;
  protected abstract logInAnew(): void;
  protected abstract offerNewLogin(text?: TextId): void;

  private readonly data: DataTable = {
    'game.speHandler.reqSpeData': (reply) => this.retSpeData(reply),
    'game.roomHandler.reqRoomData': (reply) => this.retRoomData(reply),
    'game.workHandler.reqWorkData': (reply) => this.retWorkData(reply),
    'game.schoolHandler.reqSchoolData': () => this.retSchoolWorkInfo(),
    'game.achievmentHandler.reqAchievmentData': () => this.retAchievmentData(),
    'game.staskHandler.reqStaskData': () => this.retStaskData(),
    'game.taskHandler.reqTaskData': () => this.retTaskData(),
    'game.clothesHandler.reqClothesData': (reply) => this.retClothesData(reply),
    'game.eventHandler.reqEventData': () => this.retEventData(),
  };

  override sendPackFun<R extends Route>(route: R, body: Body<R>, handler?: PacketReceiver): void {
    if (this.isStep(route)) this.watch.begin();
    super.sendPackFun(route, body, handler);
  }

  /** One of the requests that follow one another until the player is at home. */
  private isStep(route: string): boolean {
    return Object.hasOwn(this.data, route) || OTHER_STEPS.has(route);
  }

  /** Whatever the answer is: the next step, or the same once more, is waited for anew. */
  protected heard(route: string): void {
    if (this.isStep(route)) this.watch.end();
  }

  override PacketHandler(...packet: Packet): void {
    const [route, reply] = packet;
    if (route === 'game.roomHandler.sysVersion') this.retVersion(reply);
    else if (!Object.hasOwn(this.data, route)) super.PacketHandler(...packet);
    else if (isSuccess(reply as { code: number })) this.takeData(...packet);
    else this.askAgain(route as Route);
  }

  /** The feature comes first: the session goes on from what it knows then. */
  private takeData(...packet: Packet): void {
    handlePacket(this.household.data as PacketTable, ...packet);
    handlePacket(this.data as PacketTable, ...packet);
  }

  private askAgain(route: Route): void {
    if (route === 'game.workHandler.reqWorkData' && ++this.workTimes > MAX_WORK_RETRIES) {
      this.workTimes = 0;
      this.offerNewLogin();
    } else {
      this.chainRetries.askAgain(route, {});
    }
  }

  protected hasAllData(): boolean {
    return HOME_DATA.every((step) => this.arrived.has(step));
  }

  protected hasStageData(): boolean {
    return STAGE_DATA.every((step) => this.arrived.has(step));
  }

  /** The next time, everything has to come anew. */
  protected forgetData(): void {
    this.clearReq();
    this.arrived.clear();
  }

  /** Another part is there: home may have waited for it, the Loading screen shows how far the login has come. */
  private reach(step: LoadingStep, goOn: () => void): void {
    this.arrived.add(step);
    goOn();
    this.getModel().updateLoadingSetp(step);
  }

  startReqEveryInfo(): void {
    this.tryToEnterHome();
    this.reqSpeData();
  }

  reqSpeData(): void {
    this.sendPackFun('game.speHandler.reqSpeData', {});
  }

  private retSpeData(reply: ReplyFields<'game.speHandler.reqSpeData'>): void {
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

  private retRoomData(reply: ReplyFields<'game.roomHandler.reqRoomData'>): void {
    this.getModel().updateLearnInfo(reply.user_data);
    this.reach(LoadingStep.GET_ROOM_DATA, () => this.reqWorkData());
  }

  reqWorkData(): void {
    this.sendPackFun('game.workHandler.reqWorkData', {});
  }

  private retWorkData(reply: ReplyFields<'game.workHandler.reqWorkData'>): void {
    this.workTimes = 0;
    this.getModel().setOfflineMoney(reply.data.outlineMoney ?? 0);
    this.reach(LoadingStep.GET_WORK_DATA, () => this.reqSchoolWorkInfo());
  }

  reqSchoolWorkInfo(): void {
    this.sendPackFun('game.schoolHandler.reqSchoolData', {});
  }

  private retSchoolWorkInfo(): void {
    EventCenter.event(EventName.ExaminationDataRefresh);
    this.reqAchievmentData();
  }

  reqAchievmentData(): void {
    this.sendPackFun('game.achievmentHandler.reqAchievmentData', {});
  }

  private retAchievmentData(): void {
    this.reach(LoadingStep.GET_ACHIEVEMENT_DATA, () => this.reqStaskData());
  }

  reqStaskData(): void {
    this.sendPackFun('game.staskHandler.reqStaskData', {});
  }

  private retStaskData(): void {
    this.reach(LoadingStep.GET_STASK_DATA, () => this.reqTaskData());
  }

  reqTaskData(): void {
    this.sendPackFun('game.taskHandler.reqTaskData', {});
  }

  private retTaskData(): void {
    this.reach(LoadingStep.GET_TASK_DATA, () => this.reqClothesData());
  }

  reqClothesData(): void {
    this.sendPackFun('game.clothesHandler.reqClothesData', {});
  }

  private retClothesData(reply: ReplyFields<'game.clothesHandler.reqClothesData'>): void {
    if (reply.clothes_id) this.getUserInfo().setClothesId(reply.clothes_id);
    this.reach(LoadingStep.GET_CLOTHES_DATA, () => {
      if (this.isStageDataEnough()) this.upgradeDataComplete();
      else this.reqEventData();
    });
  }

  reqEventData(): void {
    this.sendPackFun('game.eventHandler.reqEventData', {});
  }

  private retEventData(): void {
    this.reach(LoadingStep.GET_EVENT_DATA, () => this.reqVersion());
  }

  reqVersion(): void {
    this.sendPackFun('game.roomHandler.sysVersion', {});
  }

  private retVersion(reply: Reply<'game.roomHandler.sysVersion'>): void {
    if (isSuccess(reply) && reply.flag === 0) {
      this.logInAnew();
      return;
    }
    this.reach(LoadingStep.SYNC_VERSION, () => this.tryToEnterHome());
  }

  clearReq(): void {
    this.watch.end();
    this.chainRetries.clear();
  }
}
