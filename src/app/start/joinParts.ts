import './guides';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { HomeController } from '#game/module/home/HomeController';
import { MoodManager } from '#game/module/home/MoodManager';
import { RoomDirector } from '#game/module/home/room/RoomDirector';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { household } from './household';

/** Hands everybody what he needs of those who need him too, before the first of them begins. */
export function joinParts(): void {
  UserController.getInstance().household = household;
  ownPlayer().limits = SpecialtyController.getInstance().getModel();

  const guide = GuideController.getInstance();
  GuideDirector.getInstance().keeper = guide;
  guide.getModel().mainTasks = MainTaskController.getInstance().getModel();

  const home = HomeController.getInstance();
  home.setRoomDirector(new RoomDirector());
  MoodManager.getInstance().askServer = () => home.sysMoodUser();
}
