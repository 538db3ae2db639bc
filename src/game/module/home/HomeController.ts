import { AudioManager } from '#app/audio/AudioManager';
import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { isSuccess } from '#protocol/isSuccess';
import type { Reply } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { AgeGrowthTimer } from './AgeGrowthTimer';
import { HomeModel } from './HomeModel';
import { MoodManager } from './MoodManager';
import { RoomDirector } from './RoomDirector';

/** The home hub. It isn't in the dispatcher's list: it gets the replies to its own requests and no pushes. */
export class HomeController extends BaseController {
  override readonly model: HomeModel = new HomeModel(this);
  private readonly roomDirector = new RoomDirector();

  override init(): void {}

  getModel(): HomeModel {
    return this.model;
  }

  getRoomDirector(): RoomDirector {
    return this.roomDirector;
  }

  override PacketHandler(...[route, body]: Packet): void {
    switch (route) {
      case 'game.userHandler.beginExp':
        this.retBeginExp(body);
        break;
      case 'game.userHandler.sysMoodUser':
        this.retSysMoodUser(body);
        break;
    }
  }

  /** Shows the home screen with the room in it. */
  enterRoom(): void {
    UIManager.getInstance().open(ScreenId.Home);
  }

  /** After a new login, or for a new stage of life. */
  refreshRoom(): void {
    EventCenter.event(EventName.Relogin);
    this.roomDirector.refreshRoom();
  }

  playBgMusic(): void {
    const room = this.model.getRoomInfoByStage(UserController.getInstance().getUserInfo().getStage());
    if (room) AudioManager.getInstance().playMusic(room.music);
  }

  /** The beginners' guide is over: the child starts to grow. */
  beginExp(): void {
    this.sendPackFun('game.userHandler.beginExp', {});
  }

  private retBeginExp(reply: Reply<'game.userHandler.beginExp'>): void {
    if (!isSuccess(reply)) return;
    UserController.getInstance().getUserInfo().setAddTime(reply.add_time);
    AgeGrowthTimer.getInstance().start();
  }

  /** Has the server work out the child's mood anew. */
  sysMoodUser(): void {
    this.sendPackFun('game.userHandler.sysMoodUser', {});
  }

  private retSysMoodUser(reply: Reply<'game.userHandler.sysMoodUser'>): void {
    if (!isSuccess(reply)) return;
    const user = UserController.getInstance().getUserInfo();
    user.setUserMood(reply.mood_user);
    user.setUserMoodLajiTime(reply.mood_user_laji);
    user.setUserMoodTime(reply.mood_user_time);
    MoodManager.getInstance().init();
  }
}
