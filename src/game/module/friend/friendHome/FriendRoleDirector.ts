import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { type ChildState, chooseForGuest, nextPastimes } from '#game/module/home/room/motionRules';
import { studyOf } from '#game/module/home/room/openStudy';
import { RoleEntity } from '#game/module/home/room/RoleEntity';
import type { RoomView } from '#game/module/home/room/RoomView';
import { CatEntity } from '#game/module/pet/CatEntity';
import { PetBubbleManager } from '#game/module/pet/PetBubbleManager';
import { MoodState } from '#protocol/enums/MoodState';
import type { UserInfo } from '#session/UserInfo';

type Motion = Tables['motion_type'];

/** What a friend's child does while he has a guest, and the cat with him. */
export class FriendRoleDirector {
  private readonly roleEntity = new RoleEntity({ hasLight: false });
  private catEntity: CatEntity | undefined;
  private motion: Motion | undefined;

  constructor(
    private readonly friend: UserInfo,
    private readonly room: RoomView,
    private readonly levelOf: (build: number) => number,
  ) {}

  /** 0 leaves it to him. */
  playRoleMotion(id = 0): void {
    const chosen = id
      ? ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.MOTION_TYPE, id)
      : chooseForGuest(this.motions, this.child, chance);
    if (!chosen) return;
    if (chosen !== this.motion) {
      this.motion = chosen;
      void this.show(chosen);
      void this.showCat(chosen);
    }
    // A guest may join in what he is learning already.
    EventCenter.event(EventName.FRIEND_MOTION_CHANGE, [chosen, id > 0]);
  }

  getData(): Motion | undefined {
    return this.motion;
  }

  /** What he learns with at the moment. */
  getStudy(): Tables['decorate_train_type'] | null {
    const { id } = this.motion ?? {};
    return id ? ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'motion_id', id) : null;
  }

  clear(): void {
    this.motion = undefined;
    this.roleEntity.clear();
    this.clearCat();
  }

  private get motions(): readonly Motion[] {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.MOTION_TYPE) ?? [];
  }

  /** With a guest there nobody sulks, but whoever learns goes on with it. */
  private get child(): ChildState {
    const { friend, levelOf } = this;
    const study = studyOf(friend.getLearnId())?.motion_id ?? 0;
    return { stage: friend.getStage(), study, isResting: false, mood: MoodState.GOOD, outing: 0, levelOf };
  }

  private async show(motion: Motion): Promise<void> {
    const pastimes = nextPastimes(motion, this.motions, this.child);
    const isShown = await this.roleEntity.createRole(motion, this.friend.getClothesId(), pastimes);
    if (isShown && this.motion === motion) this.room.addRoleModel(this.roleEntity.getModel(), motion.motion_type);
  }

  private async showCat({ cat_motion_id }: Motion): Promise<void> {
    const motion = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CAT_MOTION_TYPE, cat_motion_id);
    if (!motion) {
      this.clearCat();
      return;
    }
    this.catEntity ??= new CatEntity();
    const cat = this.catEntity;
    if (!(await cat.createCat(motion))) return;
    this.room.addRoleModel(cat.getModel());
    PetBubbleManager.getInstance().start(cat.getModel(), this.friend, true);
  }

  private clearCat(): void {
    this.catEntity?.clear();
    this.catEntity = undefined;
  }
}
