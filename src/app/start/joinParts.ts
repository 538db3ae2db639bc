import './guides';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { BattleController } from '#game/module/battle/BattleController';
import { CardController } from '#game/module/card/CardController';
import { CreditCardController } from '#game/module/creditcard/CreditCardController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { FriendController } from '#game/module/friend/FriendController';
import { HomeController } from '#game/module/home/HomeController';
import { MoodManager } from '#game/module/home/MoodManager';
import { RoomDirector } from '#game/module/home/room/RoomDirector';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import { PkController } from '#game/module/pk/PkController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { WorkingController } from '#game/module/working/WorkingController';
import { PlatformManager } from '#platform/PlatformManager';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { hostedGame } from './hostedGame';
import { household } from './household';

/** Hands everybody what he needs of those who need him too, before the first of them begins. */
export function joinParts(): void {
  PlatformManager.getInstance().game = hostedGame;
  UserController.getInstance().household = household;
  ownPlayer().limits = SpecialtyController.getInstance().getModel();

  CreditCardController.getInstance().work = WorkingController.getInstance().getModel();

  const guide = GuideController.getInstance();
  GuideDirector.getInstance().keeper = guide;
  GuideDirector.getInstance().isOnline = () => UserController.getInstance().checkIsOnLine();
  guide.getModel().mainTasks = MainTaskController.getInstance().getModel();

  const home = HomeController.getInstance();
  home.setRoomDirector(new RoomDirector());
  MoodManager.getInstance().askServer = () => home.sysMoodUser();

  const friends = FriendController.getInstance();
  friends.takeCircle = (circle) => EmergencyController.getInstance().initEventMsg(circle);
  friends.getStrangers = () => PkController.getInstance().getModel().getPkPlayerList();

  CardController.getInstance().takeChallenges = (stored) =>
    PkController.getInstance().getModel().setChallengeInfo(stored);
  BattleController.getInstance().reports = {
    match: (double) => EmergencyController.getInstance().reqCompletedEvent(EmergencyType.Pk, double),
    challenge: (outcome, double) => PkController.getInstance().reqWinPK(outcome, double),
  };
}
