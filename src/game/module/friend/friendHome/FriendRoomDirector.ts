import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, chance } from '#engine';
import { studyOf } from '#game/module/home/room/openStudy';
import type { RoomOwner } from '#game/module/home/room/RoomOwner';
import { RoomView } from '#game/module/home/room/RoomView';
import { readPoint } from '#game/module/home/room/roomRules';
import type { GarbageItem } from '#game/module/trash/GarbageItem';
import { BuildType } from '#protocol/enums/BuildType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { UserInfo } from '#session/UserInfo';
import { FriendGarbageItem } from './FriendGarbageItem';
import { FriendRoleDirector } from './FriendRoleDirector';

function openStudy(id: number): void {
  const study = studyOf(id);
  if (study) UIManager.getInstance().open(ScreenId.FriendStudyUse, null, study);
}

/** A friend's room as he has furnished it, with whoever lives there and what lies about. */
export class FriendRoomDirector {
  private room: RoomView | undefined;
  private role: FriendRoleDirector | undefined;
  private garbage: FriendGarbageItem[] = [];

  constructor(
    private readonly friend: UserInfo,
    private readonly builds: readonly BuildRecord[],
  ) {}

  /** Opens the room below the other controls of the parent. */
  enterRoom(parent: Box): void {
    this.room = new RoomView(this.owner);
    this.room.init();
    parent.addChildAt(this.room, 0);
    this.role = new FriendRoleDirector(this.friend, this.room, this.levelOf);
    this.playRoleMotion();
    const { x, y } = readPoint(this.role.getData()?.coordinate ?? '');
    this.room.lookAt(x, y);
    this.layGarbage(this.room);
  }

  private get owner(): RoomOwner {
    const { friend, builds } = this;
    const inHand = () => {
      const study = this.role?.getStudy();
      return study?.hide ? study.build_id : 0;
    };
    return {
      stage: friend.getStage(),
      builds,
      studyState: (id) => (this.levelOf(id) ? StudyBuildState.AlreadyOwned : StudyBuildState.CanBuy),
      get inHand() {
        return inHand();
      },
      openStudy,
    };
  }

  private readonly levelOf = (id: number): number => this.builds.find(({ build_id }) => build_id === id)?.lv ?? 0;

  private layGarbage(room: RoomView): void {
    const stage = this.friend.getStage();
    const kinds = ConfigManager.getInstance().getDataByType(ConfigTable.CLEAN_TYPE, 'stage_id', stage, false) ?? [];
    const swept = (item: GarbageItem) => {
      this.garbage = this.garbage.filter((other) => other !== item);
      item.destroy();
    };
    for (let left = kinds.length && this.friend.getGarbageNum(); left > 0; left--) {
      const item = new FriendGarbageItem(kinds[Math.floor(chance() * kinds.length)]!, swept, (place) =>
        room.isFree(place),
      );
      this.garbage.push(item);
      room.addGarbage(item);
    }
  }

  /** What he has to learn with. */
  get studies(): readonly BuildRecord[] {
    return this.builds.filter(({ type, lv }) => type === BuildType.Study && lv > 0);
  }

  offerStudy(): void {
    const study = this.studies[Math.floor(chance() * this.studies.length)];
    if (study) openStudy(study.build_id);
  }

  /** Sweeps what lies nearest to the middle of the view, and says whether more is left. */
  sweep(): boolean {
    const { room, garbage } = this;
    if (!room) return true;
    const [next] = garbage
      .filter((item) => item.canBeSwept)
      .sort((one, other) => room.distanceTo(one) - room.distanceTo(other));
    if (!next) return garbage.length > 0;
    next.sweep();
    room.showOnFloor(next);
    return garbage.some((item) => item.canBeSwept);
  }

  /** One of the child's own pastimes, or what a guest begins with him. */
  playRoleMotion(id = 0): void {
    this.role?.playRoleMotion(id);
    this.room?.hideWhatIsInUse();
  }

  exitRoom(): void {
    this.role?.clear();
    this.room?.destroy();
    this.role = undefined;
    this.room = undefined;
    this.garbage = [];
  }
}
