import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { CramController } from '#game/module/cram/CramController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { OutController } from '#game/module/out/OutController';
import { CatEntity } from '#game/module/pet/CatEntity';
import { PetBubbleManager } from '#game/module/pet/PetBubbleManager';
import { PetController } from '#game/module/pet/PetController';
import type { AttrType } from '#protocol/enums/AttrType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { MotionCategory } from '#protocol/enums/MotionCategory';
import { ownPlayer } from '#session/ownPlayer';
import { HomeController } from '../HomeController';
import { MoodManager } from '../MoodManager';
import { type ChildState, chooseMotion, nextPastimes } from './motionRules';
import { RoleEntity } from './RoleEntity';
import type { RoomDirector } from './RoomDirector';

type Motion = Tables['motion_type'];

/** Decides what the child does, and the cat with him. Whoever changes his day asks for a new decision. */
export class RoleDirector {
  private readonly roleEntity = new RoleEntity();
  private catEntity: CatEntity | undefined;
  private motion: Motion | undefined;

  constructor(private readonly mainDirector: RoomDirector) {}

  /** Begins anew, after a login or in another stage. */
  init(): void {
    this.motion = undefined;
    this.changeAction();
  }

  /** Chooses what he does now. He goes on when it is the same as before, unless he has to be dressed anew. */
  changeAction(isForced = false): void {
    const chosen = this.chooseMotion() ?? this.motion;
    if (!chosen) {
      console.error(`There is nothing to do for a child of stage ${ownPlayer().getStage()}.`);
      return;
    }
    if (isForced || chosen !== this.motion) void this.show(chosen);
  }

  /** Puts him to bed or gets him up, if he isn't already. */
  followEnergy(): void {
    const isInBed = this.motion?.type === MotionCategory.Rest;
    if (this.child.isResting !== isInBed) this.changeAction();
  }

  /** Test panel: shows a motion whatever the child should be doing. */
  changeActionTest(motion: Motion): void {
    void this.show(motion);
  }

  /** What the child is doing. */
  getData(): Motion | undefined {
    return this.motion;
  }

  addAttr(type: AttrType, gain: number): void {
    this.roleEntity.addAttr(type, gain);
  }

  addEnergy(gain: number): void {
    this.roleEntity.addEnergy(gain);
  }

  /** The cat is found again, or has run away. */
  addPetToRoom(): void {
    if (this.motion) void this.showCat(this.motion);
  }

  clear(): void {
    this.motion = undefined;
    this.roleEntity.clear();
    this.clearCat();
  }

  private chooseMotion(): Motion | undefined {
    return chooseMotion(this.motions, this.child, chance);
  }

  private get motions(): readonly Motion[] {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.MOTION_TYPE) ?? [];
  }

  private get child(): ChildState {
    const outing = ConfigManager.getInstance().getDataByIdFromObject(
      ConfigTable.OUT_TYPE,
      OutController.getInstance().getModel().getIsInOut(),
    );
    return {
      stage: ownPlayer().getStage(),
      study: HomeController.getInstance().getModel().getAddAttrInfo().cfg?.motion_id ?? 0,
      isResting: ownPlayer().getEnergyState() !== EnergyState.No,
      mood: MoodManager.getInstance().getCurMoodState(),
      outing: outing?.motion_id ?? 0,
      levelOf: (build) => DecorationController.getInstance().getModel().getBulidLv(build),
    };
  }

  /**
   * The room keeps the old motion until every picture of the new one is there. What he learns with comes when the home
   * stands: whoever arrives sees him think about it first.
   */
  private async show(motion: Motion): Promise<void> {
    this.motion = motion;
    void this.showCat(motion);
    this.roleEntity.isAway = CramController.getInstance().getModel().getIsInCram();
    const tables = ConfigManager.getInstance();
    const isEarly = motion.held !== '' && !tables.isComplete;
    if (isEarly) tables.whenComplete(() => this.motion === motion && void this.show(motion));
    const pastimes = nextPastimes(motion, this.motions, this.child);
    const seen = isEarly ? { ...motion, motion: 'idle', thing: '', held: '' as const, sound: '' } : motion;
    const isShown = await this.roleEntity.createRole(seen, ownPlayer().getClothesId(), pastimes);
    if (this.motion !== motion) return;
    if (isShown) this.mainDirector.getRoom()?.addRoleModel(this.roleEntity.getModel(), motion.motion_type);
    EventCenter.event(EventName.ChangeAction);
  }

  private async showCat({ cat_motion_id }: Motion): Promise<void> {
    if (!PetController.getInstance().getModel().getIsInHome()) return;
    if (!cat_motion_id) this.clearCat();
    const motion = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CAT_MOTION_TYPE, cat_motion_id);
    if (!motion) return;
    this.catEntity ??= new CatEntity();
    const cat = this.catEntity;
    if (!(await cat.createCat(motion))) return;
    this.mainDirector.getRoom()?.addRoleModel(cat.getModel());
    PetBubbleManager.getInstance().start(cat.getModel(), ownPlayer());
  }

  private clearCat(): void {
    this.catEntity?.clear();
    this.catEntity = undefined;
  }
}
