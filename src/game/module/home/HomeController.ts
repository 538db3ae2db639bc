import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock } from '#engine';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { runningOuting } from '#game/module/out/runningOuting';
import { NormalStoryType } from '#game/module/setting/NormalStoryType';
import { TrashController } from '#game/module/trash/TrashController';
import { WorkingController } from '#game/module/working/WorkingController';
import { attributeNames } from '#protocol/attributeNames';
import { AttrType } from '#protocol/enums/AttrType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ResultCode } from '#protocol/ResultCode';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { AgeGrowthTimer } from './AgeGrowthTimer';
import { robotPrice } from './growthRules';
import { HomeModel } from './HomeModel';
import type { HomeView } from './HomeView';
import { MoodManager } from './MoodManager';
import type { RoomDirector } from './room/RoomDirector';

/** The home hub. It isn't in the dispatcher's list: it gets the replies to its own requests and no pushes. */
export class HomeController extends BaseController {
  override readonly model: HomeModel = new HomeModel(this);
  private roomDirector!: RoomDirector;
  /** The attribute of the study that is being ended. */
  private curLeranType = AttrType.None;

  override init(): void {
    EventCenter.getInstance().on(EventName.NewGuideEnd, this, this.beginExp);
  }

  getModel(): HomeModel {
    return this.model;
  }

  /** The start of the game builds the room. */
  setRoomDirector(room: RoomDirector): void {
    this.roomDirector = room;
  }

  getRoomDirector(): RoomDirector {
    return this.roomDirector;
  }

  protected override readonly replies: ReplyTable = {
    'game.roomHandler.reqBeginLearn': (reply) => this.retBeginLearn(reply),
    'game.roomHandler.reqEndLearn': (reply) => this.retEndLearn(reply),
    'game.roomHandler.reqSetLearnBuff': (reply) => this.retSetLearnBuff(reply),
    'game.userHandler.sysEnergyState': (reply) => this.retSysEnergyState(reply),
    'game.userHandler.subEnergy': (reply) => this.retSubEnergy(reply),
    'game.userHandler.reqAddGarbage': (reply) => this.retAddGarbage(reply),
    'game.userHandler.reqCleanGarbage': (reply) => this.retCleanGarbage(reply),
    'game.userHandler.reqGarbageReward': () => this.retGarbageReward(),
    'game.userHandler.beginAutoGarbage': (reply) => this.retBeginAutoGarbage(reply),
    'game.userHandler.beginExp': (reply) => this.retBeginExp(reply),
    'game.userHandler.addAgeBuff': (reply) => this.retAddAgeBuff(reply),
    'game.userHandler.sysMoodUser': (reply) => this.retSysMoodUser(reply),
  };

  protected override readonly refusals: RefusalTable = {
    'game.roomHandler.reqBeginLearn': (refusal) => this.tellWhyNoStudy(refusal),
    'game.roomHandler.reqEndLearn': ({ code }) => {
      if (code === ResultCode.StudyHasEnded) this.clearStudy();
    },
    'game.userHandler.sysEnergyState': ({ code }) =>
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.faultWithCode, code)),
    'game.userHandler.reqCleanGarbage': ({ code }) => {
      if (code === ResultCode.CfgNotFound) GameUtil.flyTipsByKey(TextId.litterDoesNotExist);
      else if (code === ResultCode.GarbageNotFound) this.tellOfCleanRoom();
    },
    'game.userHandler.reqGarbageReward': () => console.log(GameUtil.getDictionaryByKey(TextId.notReceived)),
  };

  // ---- the room ----

  /** Shows the home screen with the room in it. */
  enterRoom(): void {
    const home = UIManager.getInstance().open(ScreenId.Home) as HomeView | undefined;
    if (home?.view) this.roomDirector.enterRoom(home.ui.TOP_LEFT);
  }

  /** After a new login, or for a new stage of life. */
  refreshRoom(): void {
    EventCenter.event(EventName.Relogin);
    ownPlayer().tellAll();
    this.roomDirector.refreshRoom();
  }

  playBgMusic(): void {
    const room = this.model.getRoomInfoByStage(ownPlayer().getStage());
    if (room) AudioManager.getInstance().playMusic(room.music);
  }

  // ---- study ----

  /** Begins a study that takes so much energy, unless the child is busy or too tired or its mood spoils the attempt. */
  reqBeginLearn(buildId: number, points: number, energy: number): void {
    if (this.model.getIsInStudy()) {
      this.tellOfStudy(TextId.noStudyDuringMotion);
    } else if (runningOuting(ownPlayer())) {
      GameUtil.flyTipsByKey(TextId.noStudyWhileOut);
    } else if (ownPlayer().getCramId() > 0) {
      GameUtil.flyTipsByKey(TextId.noStudyDuringClass);
    } else if (ownPlayer().getEnergyNum() < energy) {
      this.offerRest();
    } else {
      this.sysEnergyState(EnergyState.No, () => this.tryToLearn(buildId, points, energy));
    }
  }

  private tryToLearn(build_id: number, learn_exp: number, energy: number): void {
    if (MoodManager.getInstance().getStudyFailed()) {
      this.subEnergy(energy);
      UIManager.getInstance().close(ScreenId.StudyUse);
      EventCenter.event(EventName.MOOD_OUT_TIPS);
      return;
    }
    this.ask('game.roomHandler.reqBeginLearn', { build_id, learn_exp });
  }

  retBeginLearn(reply: ReplyFields<'game.roomHandler.reqBeginLearn'>): void {
    ownPlayer().setLearnId(reply.build_id);
    ownPlayer().setLearnExp(reply.learn_exp);
    ownPlayer().setLearnTime(reply.learn_time);
    ownPlayer().setEnergyNum(reply.energy_num);
    ownPlayer().setUserMood(reply.mood_user);
    this.roomDirector.getAttrDirector().checkProcess();
    this.tellOfStudy(TextId.motionBegins);
    DecorationController.getInstance().getModel().updateStudyBuildInfo(reply.cur_road_blocks);
    UIManager.getInstance().close(ScreenId.StudyUse);
    this.introduceTeacher();
  }

  private tellWhyNoStudy(refusal: { code: number }): void {
    switch (refusal.code) {
      case ResultCode.InStudyOthers:
        if (this.model.getIsInStudy()) this.tellOfStudy(TextId.stillBusyWithMotion);
        break;
      case ResultCode.CE_LACK_EN:
        this.offerRest();
        break;
      case ResultCode.CE_LACK_MOOD:
        UIManager.getInstance().close(ScreenId.StudyUse);
        GameUtil.flyTipsByKey(TextId.moodIsTooLow);
        break;
      default:
        this.showErrorTips(refusal);
    }
  }

  /** He is too tired for a study. */
  private offerRest(): void {
    UIManager.getInstance().close(ScreenId.StudyUse);
    UIManager.getInstance().open(ScreenId.EnergyTips, null, true);
  }

  /** A text with what the child is doing; nothing without a name for it. */
  private tellOfStudy(text: TextId): void {
    const motionId = this.model.getAddAttrInfo().cfg?.motion_id ?? 0;
    const motion = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.MOTION_TYPE, motionId);
    if (motion) GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(text, motion.name));
  }

  private introduceTeacher(): void {
    const isKnown = GuideController.getInstance().getModel().getGuideIsCompleteById(GuideStep.FuncGuideTeacher);
    if (isKnown || GuideDirector.getInstance().isRunning) return;
    UIManager.getInstance().open(ScreenId.StudySpeedUp, null, true);
  }

  reqEndLearn(train_type: AttrType): void {
    this.curLeranType = train_type;
    this.sendPackFun('game.roomHandler.reqEndLearn', { train_type });
  }

  private retEndLearn(reply: ReplyFields<'game.roomHandler.reqEndLearn'>): void {
    const { result, cur_road_blocks, work } = reply;
    ownPlayer().setLearnExp(result.learn_exp);
    ownPlayer().setLearnId(result.learn_id);
    ownPlayer().setLearnTime(result.learn_time);
    const learned = attributeNames[this.curLeranType];
    if (learned) ownPlayer().setAttr(this.curLeranType, result[learned]);
    DecorationController.getInstance().getModel().updateStudyBuildInfo(cur_road_blocks);
    for (const slot of Object.values(work)) WorkingController.getInstance().getModel().updateWorkInfo(slot);
    this.clearStudy();
    if (GameUtil.onlyHomeView()) AudioManager.getInstance().playSound(SoundName.FINISHI);
  }

  private clearStudy(): void {
    this.redrawStudyItem();
    this.roomDirector.getAttrDirector().clear();
  }

  /** A study ended before its time: the room draws its thing once more when the study is gone. */
  private redrawStudyItem(): void {
    if (!this.model.getIsInStudy()) return;
    const buildId = this.model.getAddAttrInfo().cfg?.build_id ?? 0;
    const build = DecorationController.getInstance().getModel().getBuildInfoByBuildId(buildId);
    if (build) clock.after(10, () => EventCenter.event(EventName.UpdateStudyBuild, [build]));
  }

  /** Hires a teacher: 0 for free or for an advertisement, 1 for flowers. The first one comes with his guide. */
  reqSetLearnBuff(type = 0, isFirst = false): void {
    this.ask('game.roomHandler.reqSetLearnBuff', { type }, ({ result }) => {
      const chips = (result.chip ?? 0) - ownPlayer().getChip();
      if (chips > 0) this.takePresent(chips, isFirst);
    });
  }

  private retSetLearnBuff(reply: ReplyFields<'game.roomHandler.reqSetLearnBuff'>): void {
    const { result } = reply;
    LocalStorageManager.getInstance().removeData(StorageKey.TEACHER_SIGN);
    ownPlayer().setFlower(result.flower);
    ownPlayer().setLearnExp(result.learn_exp);
    ownPlayer().setLearnId(result.learn_id);
    ownPlayer().setLearnTime(result.learn_time);
    ownPlayer().setLearnBuff(result.learn_buff);
    GameUtil.flyTipsByKey(TextId.teacherAlreadyHired);
    UIManager.getInstance().close(ScreenId.StudySpeedUp);
    EventCenter.event(EventName.StudySpeedUp);
  }

  /** The teacher has brought pieces for an outfit. Who was only just introduced has nothing to give thanks for. */
  private takePresent(chips: number, isFirst: boolean): void {
    ownPlayer().changeChip(chips);
    if (isFirst) return;
    const screens = UIManager.getInstance();
    const unpack = () => screens.open(ScreenId.ClothesChipReward, null, chips);
    screens.open(ScreenId.NormalStory, null, NormalStoryType.Teacher, unpack);
  }

  // ---- energy and mood ----

  /** Wakes the child or puts it to bed, then calls back; type 1 pays a quick rest with flowers. */
  sysEnergyState(state: EnergyState, callback: (() => void) | null = null, type = 0): void {
    if (state === EnergyState.QukickRecover) LocalStorageManager.getInstance().removeData(StorageKey.ENERGY_SIGN);
    this.ask('game.userHandler.sysEnergyState', { state, type }, ({ energy_state }) => {
      if (state !== EnergyState.No && energy_state !== EnergyState.No) GameUtil.flyTipsByKey(TextId.restBegins);
      callback?.();
    });
  }

  /** The server knows how much energy he has, and whether he has slept enough. */
  syncEnergy(): void {
    this.sendPackFun('game.userHandler.sysEnergyState', { state: ownPlayer().getEnergyState(), type: 0 });
  }

  private retSysEnergyState(reply: ReplyFields<'game.userHandler.sysEnergyState'>): void {
    ownPlayer().setFlower(reply.flower);
    ownPlayer().setEnergyState(reply.energy_state);
    ownPlayer().setEnergyTime(reply.energy_time);
    ownPlayer().setEnergyNum(reply.energy_num);
    EventCenter.event(EventName.CHANGE_ENERGY_STATE);
  }

  /** Energy lost in a study that the mood spoiled. */
  subEnergy(num: number): void {
    if (!(num > 0)) return;
    this.ask('game.userHandler.subEnergy', { num });
  }

  private retSubEnergy(reply: ReplyFields<'game.userHandler.subEnergy'>): void {
    ownPlayer().setEnergyNum(reply.energy_num);
    GameUtil.flyTipsByKey(TextId.badMoodSpoiledStudy);
  }

  /** Has the server work out the child's mood anew. */
  sysMoodUser(): void {
    this.sendPackFun('game.userHandler.sysMoodUser', {});
  }

  private retSysMoodUser(reply: ReplyFields<'game.userHandler.sysMoodUser'>): void {
    ownPlayer().setUserMood(reply.mood_user);
    ownPlayer().setUserMoodLajiTime(reply.mood_user_laji);
    ownPlayer().setUserMoodTime(reply.mood_user_time);
    MoodManager.getInstance().init();
  }

  // ---- garbage ----

  reqAddGarbage(): void {
    this.sendPackFun('game.userHandler.reqAddGarbage', {});
  }

  private retAddGarbage(reply: ReplyFields<'game.userHandler.reqAddGarbage'>): void {
    if (reply.garbage_num > ownPlayer().getGarbageNum()) {
      ownPlayer().setGarbageNum(reply.garbage_num);
      this.createGarbage();
    }
    EventCenter.event(EventName.CHANGE_TRASH_NUM);
    ownPlayer().setUserMoodLajiTime(reply.mood_user_laji);
  }

  createGarbage(): void {
    this.roomDirector.getGarbageDirector().createGarbage();
  }

  reqCleanGarbage(id: number): void {
    this.sendPackFun('game.userHandler.reqCleanGarbage', { id });
  }

  private retCleanGarbage(reply: ReplyFields<'game.userHandler.reqCleanGarbage'>): void {
    ownPlayer().setGarbageNum(reply.garbage_num);
    const { garbage_de, garbage_zhi, garbage_ti, garbage_mei, garbage_lao } = reply;
    ownPlayer().setGarbageReward(garbage_de, garbage_zhi, garbage_ti, garbage_mei, garbage_lao);
    EventCenter.event(EventName.CHANGE_TRASH_NUM);
  }

  private tellOfCleanRoom(): void {
    GameUtil.flyTipsByKey(TextId.noLitterLeft);
    ownPlayer().setGarbageNum(0);
    this.roomDirector.getGarbageDirector().clearAllGarbage();
  }

  /** The goods for an advertisement watched while sweeping; they arrive as a push. */
  reqGarbageReward(): void {
    this.sendPackFun('game.userHandler.reqGarbageReward', {});
  }

  private retGarbageReward(): void {
    console.log(GameUtil.getDictionaryByKey(TextId.received));
    // The thing was taken out of the trash can.
    TrashController.getInstance().reqCleanData();
  }

  /** Has the room swept by itself for some time; type 1 pays with flowers. */
  beginAutoGarbage(type = 0): void {
    this.ask('game.userHandler.beginAutoGarbage', { type });
  }

  private retBeginAutoGarbage(reply: ReplyFields<'game.userHandler.beginAutoGarbage'>): void {
    ownPlayer().setAutoCleanTime(reply.auto_clean);
    ownPlayer().setFlower(reply.flower);
    LocalStorageManager.getInstance().removeData(StorageKey.TRASH_SIGN);
    GameUtil.flyTipsByKey(TextId.sweeperSwitchedOn);
  }

  // ---- growth ----

  /** The beginners' guide is over: the child starts to grow. */
  beginExp(): void {
    this.sendPackFun('game.userHandler.beginExp', {});
  }

  private retBeginExp(reply: ReplyFields<'game.userHandler.beginExp'>): void {
    ownPlayer().setAddTime(reply.add_time);
    AgeGrowthTimer.getInstance().start();
  }

  /** Hires a time robot: 0 for free or for an advertisement, 1 for flowers. */
  addAgeBuff(type: number): void {
    this.ask('game.userHandler.addAgeBuff', { type });
  }

  private retAddAgeBuff(reply: ReplyFields<'game.userHandler.addAgeBuff'>): void {
    ownPlayer().setFlower(reply.flower);
    ownPlayer().setAgeBuffTime(reply.age_buff_time);
    ownPlayer().setAgeBuffNum(reply.age_buff_num);
    ownPlayer().updateAgeCount(reply.age_count);
    UIManager.getInstance().close(ScreenId.AgeRobot);
    GameUtil.flyTipsByKey(TextId.growthSpedUp);
    LocalStorageManager.getInstance().removeData(StorageKey.AGE_SPEED_SIGN);
  }

  /** Flowers for the next time robot. */
  getConsumeByCurCount(hired: number): number {
    const { nBaseCount, nAddCount, nUseCount } = this.model.getAgeConSumeCfg();
    return robotPrice(hired, { base: nBaseCount, more: nAddCount, from: nUseCount });
  }
}
