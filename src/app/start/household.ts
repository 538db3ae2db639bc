import { ConfigManager } from '#app/config/ConfigManager';
import { GuideController } from '#app/guide/GuideController';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { shopPictures } from '#app/resource/resourceLists';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { ActivityController } from '#game/module/activity/ActivityController';
import { CardController } from '#game/module/card/CardController';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { CramController } from '#game/module/cram/CramController';
import { CzController } from '#game/module/cz/CzController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { FriendController } from '#game/module/friend/FriendController';
import { GameHallController } from '#game/module/gameHall/GameHallController';
import { AgeGrowthTimer } from '#game/module/home/AgeGrowthTimer';
import { HomeController } from '#game/module/home/HomeController';
import { HomePopupSequencer } from '#game/module/home/HomePopupSequencer';
import { MoodManager } from '#game/module/home/MoodManager';
import { InviteController } from '#game/module/invite/InviteController';
import { LifeController } from '#game/module/life/LifeController';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import { MallController } from '#game/module/mall/MallController';
import { NpcController } from '#game/module/npc/NpcController';
import { OutController } from '#game/module/out/OutController';
import { PetController } from '#game/module/pet/PetController';
import { PkController } from '#game/module/pk/PkController';
import { RankController } from '#game/module/rank/RankController';
import { RedBagController } from '#game/module/redBag/RedBagController';
import { RedPacketController } from '#game/module/redpacket/RedPacketController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { SummaryController } from '#game/module/summary/SummaryController';
import { TrashController } from '#game/module/trash/TrashController';
import { TurntableController } from '#game/module/turntable/TurntableController';
import { WeekendController } from '#game/module/weekend/WeekendController';
import { WorkIncomeTimerManager } from '#game/module/working/WorkIncomeTimerManager';
import { WorkingController } from '#game/module/working/WorkingController';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { Household } from '#session/Household';
import { ownPlayer } from '#session/ownPlayer';
import { whenFree } from './firstLook';

const home = () => HomeController.getInstance();
const clothes = () => ClothesController.getInstance();
const work = () => WorkingController.getInstance();

/** Data of features behind the home's buttons, whose tables come after those of the home. */
function askForTheRest(): void {
  CardController.getInstance().reqCardData();
  FriendController.getInstance().startData();
  askForOffers();
  const activities = ActivityController.getInstance();
  const activity = activities.getModel().getCurActivity();
  if (activity && activities.getModel().getActivityIsOpenByType(activity) !== ActivityOpenState.Over) {
    activities.reqActivityData();
  }
}

/** What can be had once or a few times a day. */
function askForOffers(): void {
  InviteController.getInstance().reqInviteData();
  MallController.getInstance().reqShopData();
  const redBag = RedBagController.getInstance();
  if (redBag.getActivityCondition()) redBag.getCashData();
}

/** The child's room is furnished in his first minutes: the shop opens without a wait. What is open already comes first. */
function fetchShop(): void {
  const pictures = shopPictures(ownPlayer().getStage());
  void whenFree().then(() => ResourceLoader.getInstance().fetchAhead(pictures));
}

/** The features, as the session sees them. */
export const household: Household = {
  data: {
    'game.speHandler.reqSpeData'(reply) {
      const talents = SpecialtyController.getInstance();
      talents.getModel().initData(reply.data);
      talents.getModel().initCourseData(reply.data2);
      talents.checkEndTime();
    },
    'game.roomHandler.reqRoomData': ({ data }) => DecorationController.getInstance().getModel().setBuildInfo(data),
    'game.workHandler.reqWorkData': ({ data }) => work().getModel().setWorkInfo(data),
    'game.schoolHandler.reqSchoolData': ({ data }) =>
      ExaminationController.getInstance().getModel().setSchoolInfo(data),
    'game.achievmentHandler.reqAchievmentData': ({ data }) =>
      AchievementController.getInstance().getModel().setAchievementInfo(data),
    'game.staskHandler.reqStaskData': ({ data }) => LifeController.getInstance().getModel().setLifeTaskInfo(data),
    'game.taskHandler.reqTaskData': ({ data }) => AchievementController.getInstance().getModel().setDailyTaskInfo(data),
    'game.clothesHandler.reqClothesData': ({ data }) => clothes().getModel().setClothesData(data),
    'game.eventHandler.reqEventData'(reply) {
      const events = EmergencyController.getInstance().getModel();
      events.setEmergencyInfos(reply.data);
      events.setHolidayInfos(reply.data2);
      WeekendController.getInstance().getModel().initWeekendPuzzleData(reply.data3);
    },
  },

  open() {
    OutController.getInstance().reqOutItem();
    RedPacketController.getInstance().getMsg().reqRedPackData();
    CzController.getInstance().resumeAdvJump();
    CzController.getInstance().resumeOrders();
    GameHallController.getInstance().resumeReport();
    PkController.getInstance().resumeBeginning();
    this.openStage();
    ConfigManager.getInstance().whenComplete(askForTheRest);
  },

  openStage() {
    const guide = GuideController.getInstance().getModel();
    if (guide.getNewHandGuideIsCompleteByStep(GuideStep.GuideEnd)) AgeGrowthTimer.getInstance().start();
    WorkIncomeTimerManager.getInstance().start();
    TrashController.getInstance().reqCleanData();
    PetController.getInstance().startData();
    ConfigManager.getInstance().whenComplete(() => {
      NpcController.getInstance().startData();
      SummaryController.getInstance().reqSumData();
      fetchShop();
    });
    LifeController.getInstance().reqLifeData();
    MainTaskController.getInstance().reqMainTaskData();
    MoodManager.getInstance().init();
    this.checkPurse();
  },

  stageResources: () => home().getModel().getStageIconRes(),
  isOpen: () => home().getRoomDirector().getRoom() !== undefined && !UIManager.getInstance().isShow(ScreenId.Upgrade),
  welcome: () => RankController.getInstance().getModel().updateUserInteractiveStorage(),

  refresh() {
    // First of all: what the room tells would have the greetings go on where they were.
    HomePopupSequencer.getInstance().welcomeBack();
    home().refreshRoom();
  },

  enterStage() {
    home().refreshRoom();
    EmergencyController.getInstance().getModel().removeEmergencyProcessingInfosByType(EmergencyType.Friends);
  },

  pause() {
    WorkIncomeTimerManager.getInstance().clearTimers();
    AgeGrowthTimer.getInstance().clear();
    home().getRoomDirector().getGarbageDirector().clear();
  },

  close() {
    TurntableController.getInstance().getModel().resetTurnData();
    WorkIncomeTimerManager.getInstance().clearTimers();
    AgeGrowthTimer.getInstance().clear();
    home().getRoomDirector().clear();
    MoodManager.getInstance().clear();
  },

  forgetChild() {
    home().getModel().clearOldStageRes(ownPlayer().getStage());
    clothes().getModel().reset();
    SummaryController.getInstance().getModel().reset();
    EmergencyController.getInstance().getModel().reset();
    GameHallController.getInstance().getModel().reset();
    CardController.getInstance().getModel().reset();
    RankController.getInstance().getModel().reset();
  },

  askForToday() {
    GameHallController.getInstance().beginDay();
    AchievementController.getInstance().reqTaskData();
    PetController.getInstance().sendReqActData();
    NpcController.getInstance().getMsg().reqPoints();
    ConfigManager.getInstance().whenComplete(askForOffers);
  },

  growOlder() {
    RedPacketController.getInstance().getMsg().addPack(RedPacketType.Day30);
    AgeGrowthTimer.getInstance().start();
    const firstOfferDay = clothes().getModel().clothesShowInfo()?.data1 ?? Number.POSITIVE_INFINITY;
    if (ownPlayer().getExp() >= firstOfferDay) clothes().timeDownSpecial();
  },

  isEarning: () => work().getModel().getPerSecondWorkMoney() !== 0,

  takeWork(slots) {
    for (const slot of slots) if (slot) work().getModel().updateWorkInfo(slot);
  },

  checkPurse() {
    work().checkWorkingRed();
    DecorationController.getInstance().checkRoomRed();
  },

  takeAttributes: (attributes) => CramController.getInstance().getModel().updateCurAttrData(attributes),
  ownsOutfit: (id) => clothes().getModel().getClothesIsOwn(id),
  fetchOutfit: (id) => clothes().takePresent(id),
  takeThanks: (reply) => clothes().retAddFriendNum(reply),
};
