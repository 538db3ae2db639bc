import { GuideController } from '#app/guide/GuideController';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { ActivityController } from '#game/module/activity/ActivityController';
import { BattleController } from '#game/module/battle/BattleController';
import { CardController } from '#game/module/card/CardController';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { CreditCardController } from '#game/module/creditcard/CreditCardController';
import { CzController } from '#game/module/cz/CzController';
import { DailyController } from '#game/module/daily/DailyController';
import { SignController } from '#game/module/daily/SignController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { EndingController } from '#game/module/ending/EndingController';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { FansController } from '#game/module/fans/FansController';
import { FriendController } from '#game/module/friend/FriendController';
import { GameHallController } from '#game/module/gameHall/GameHallController';
import { HomeController } from '#game/module/home/HomeController';
import { InviteController } from '#game/module/invite/InviteController';
import { LifeController } from '#game/module/life/LifeController';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import { MallController } from '#game/module/mall/MallController';
import { NoticeController } from '#game/module/notice/NoticeController';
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
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { WeekendController } from '#game/module/weekend/WeekendController';
import { MonthMoneyController } from '#game/module/working/MonthMoneyController';
import { WorkingController } from '#game/module/working/WorkingController';
import { HostButtonFilter } from '#platform/HostButtonFilter';
import { AntiAddictionController } from '#session/AntiAddictionController';
import { UserController } from '#session/UserController';

/**
 * Everything that registers its screens and starts to listen before the first scene.
 * A push reaches the controllers in this order, so one further down may count on what the ones above have done with it.
 */
export const controllers: readonly { getInstance(): { init(): void } }[] = [
  UserController,
  DecorationController,
  ActivityController,
  GuideController,
  HomeController,
  EmergencyController,
  AchievementController,
  CardController,
  BattleController,
  WorkingController,
  UpgradeController,
  InviteController,
  OutController,
  PkController,
  RankController,
  ExaminationController,
  TurntableController,
  NoticeController,
  DailyController,
  ClothesController,
  TrashController,
  PetController,
  AntiAddictionController,
  GameHallController,
  FriendController,
  WeekendController,
  NpcController,
  FansController,
  SummaryController,
  MallController,
  SignController,
  LifeController,
  HostButtonFilter,
  MonthMoneyController,
  MainTaskController,
  CreditCardController,
  SpecialtyController,
  RedBagController,
  RedPacketController,
  CzController,
  EndingController,
];
