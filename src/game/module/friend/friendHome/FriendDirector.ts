import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import type { FriendDetail } from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';
import type { UserInfo } from '#session/UserInfo';
import type { Visit } from '../FriendController';
import { FriendRoomDirector } from './FriendRoomDirector';
import { furnish } from './friendRoom';

/** One visit to a friend: the way there, his room, and the way back to the house of friends. */
export class FriendDirector implements Visit {
  private readonly roomDirector: FriendRoomDirector;
  /** What only a friend of another age needs. It goes after the visit. */
  private readonly foreignStage: number;

  constructor(
    readonly friendUserinfo: UserInfo,
    room: FriendDetail['room'] = {},
  ) {
    const stage = friendUserinfo.getStage();
    this.foreignStage = stage === ownPlayer().getStage() ? 0 : stage;
    this.roomDirector = new FriendRoomDirector(friendUserinfo, furnish(stage, room));
  }

  private get home() {
    return HomeController.getInstance();
  }

  loadPreRes(): void {
    const pictures = this.foreignStage ? this.home.getModel().getStageIconRes(this.foreignStage) : [];
    ResourceLoader.getInstance().load(pictures, () => this.enterFriendHome());
  }

  private enterFriendHome(): void {
    this.home.getRoomDirector().clear();
    SceneManager.getInstance().runScene(SceneId.FriendHome);
  }

  createRoom(parent: Box): void {
    this.roomDirector.enterRoom(parent);
  }

  playMotion(id = 0): void {
    this.roomDirector.playRoleMotion(id);
  }

  get hasStudies(): boolean {
    return this.roomDirector.studies.length > 0;
  }

  offerStudy(): void {
    this.roomDirector.offerStudy();
  }

  sweep(): boolean {
    return this.roomDirector.sweep();
  }

  exitFirendHome(): void {
    this.roomDirector.exitRoom();
    this.home.getModel().clearOldStageRes(this.foreignStage);
    // The bar at home counts up the child's energy, and it wasn't there during the visit.
    this.home.syncEnergy();
    SceneManager.getInstance().runScene(SceneId.Home, () => UIManager.getInstance().open(ScreenId.FriendIndexLayer));
  }
}
