import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import type { Tables } from '#content/table';
import { type Box, clock, textures } from '#engine';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { RoomTrashItem } from '#game/module/trash/RoomTrashItem';
import { squash } from '#game/uicustom/squash';
import { BuildType } from '#protocol/enums/BuildType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { Effect } from '#ui/kit';
import { NewItemFloat } from './NewItemFloat';
import { RoomBuildItem } from './RoomBuildItem';
import { RoomNormalItem } from './RoomNormalItem';
import type { RoomOwner } from './RoomOwner';
import { RoomStudyItem } from './RoomStudyItem';
import { areaOf, type Point, picturesOf, skinOf } from './roomRules';

type DecorateRow = Tables['decorate_type'];

/** The dust of building has its own size around a thing so large. */
const EFFECT_SIZE = 260;
/** So much room something small needs beside a thing. */
const BESIDE = 50;
/** So long it takes until nothing can be seen through the dust. */
export const DUST_MS = 240;
const POP_IN_MS = 140;
const POP_IN = [
  [0.92, 1.1],
  [1.05, 0.95],
  [1, 1],
] as const;

/** What its owner has put into the room, and the bubbles of what can be studied with. */
export class RoomThings {
  constructor(
    private readonly items: Box,
    private readonly floats: Box,
    private readonly owner: RoomOwner,
    private readonly roomWidth: () => number,
  ) {
    items.sortableChildren = true;
  }

  /** Furnishes the room as it is now. */
  init(): void {
    this.clear();
    for (const build of this.owner.builds) {
      for (const row of this.picturesOf(build)) this.createOneItem(row);
      this.updateFloat(build);
    }
    this.hideWhatIsInUse();
  }

  /** Takes out the things. The child and the cat stay: they change by themselves. */
  clear(): void {
    for (const item of this.all) item.clear();
    for (const float of this.studyFloats()) float.clear();
  }

  get skins(): string[] {
    return this.all.map((item) => item.skin);
  }

  /** Every picture that stands in the room. */
  get all(): RoomBuildItem[] {
    return this.items.children.filter((child) => child instanceof RoomBuildItem);
  }

  /** Whether nothing to learn with stands there. */
  isFree({ x, y }: Point): boolean {
    const covers = (item: RoomBuildItem) =>
      Math.abs(item.x - x) < (item.width + BESIDE) / 2 && Math.abs(item.y - y) < (item.height + BESIDE) / 2;
    return !this.all.some((item) => item instanceof RoomStudyItem && covers(item));
  }

  /** What a change of a build brings into the room, if anything. */
  newsOf(build: BuildRecord): DecorateRow | undefined {
    const standing = this.all;
    return this.picturesOf(build).find((row) => !standing.some((item) => item.row === row));
  }

  /** Builds something new before the player's eyes: it takes its place under a cloud of dust. */
  async build(build: BuildRecord, news: DecorateRow): Promise<void> {
    const picture = skinOf(news);
    await textures.acquire(picture);
    textures.release(picture);
    if (this.floats.destroyed) return;
    const { x, y, width, height } = areaOf(news);
    const dust = new Effect({ x: x + width / 2, y: y + height / 2, scale: Math.max(width, height) / EFFECT_SIZE });
    this.floats.addChild(dust);
    dust.onEnd(() => dust.destroy());
    dust.play('build');
    AudioManager.getInstance().playSound(SoundName.BUILDED);
    const place = () => {
      this.replace(build);
      const item = this.all.find(({ row }) => row === news);
      if (item) void squash(item, POP_IN, POP_IN_MS);
    };
    clock.after(DUST_MS, place, dust);
  }

  /** Lets the room show what has become of a build. */
  replace(build: BuildRecord): void {
    const wanted = this.picturesOf(build);
    const standing = this.all.filter((item) => item.row?.build_id === build.build_id);
    for (const row of wanted) if (!standing.some((item) => item.row === row)) this.createOneItem(row);
    for (const item of standing) if (item.row && !wanted.includes(item.row)) item.clear();
    this.updateFloat(build);
    this.hideWhatIsInUse();
  }

  /** Some things are in the child's hands while it studies with them. */
  hideWhatIsInUse(): void {
    const { inHand } = this.owner;
    for (const item of this.all) item.visible = item.row?.build_id !== inHand;
    for (const float of this.studyFloats()) float.visible = float.build !== inHand;
  }

  private createOneItem(row: DecorateRow): RoomBuildItem {
    const item = newItem(row.type);
    item.init(row);
    if (item instanceof RoomStudyItem) item.openStudy = this.owner.openStudy;
    this.items.addChild(item);
    return item;
  }

  private updateFloat(build: BuildRecord): void {
    this.studyFloats()
      .find((float) => float.build === build.build_id)
      ?.clear();
    if (build.type !== BuildType.Study) return;
    if (this.owner.studyState(build.build_id) !== StudyBuildState.AlreadyOwned) return;
    const item = this.all.find(({ row }) => row?.build_id === build.build_id);
    if (!item) return;
    const float = ObjectPool.take(PoolSign.ItemFloat, () => new NewItemFloat());
    float.init(item, this.roomWidth(), this.owner.openStudy);
    this.floats.addChild(float);
  }

  private picturesOf(build: BuildRecord): DecorateRow[] {
    const study = this.owner.studyState(build.build_id);
    return picturesOf(build, study, (level) =>
      DecorationController.getInstance().getModel().getUpgradeableDecorationByBuildIdAndLv(build.build_id, level),
    );
  }

  private studyFloats(): NewItemFloat[] {
    return this.floats.children.filter((child) => child instanceof NewItemFloat);
  }
}

function newItem(type: BuildType): RoomBuildItem {
  switch (type) {
    case BuildType.Study:
      return ObjectPool.take(PoolSign.RoomStudyItem, () => new RoomStudyItem());
    case BuildType.Trash:
      return ObjectPool.take(PoolSign.RoomTrashItem, () => new RoomTrashItem());
    default:
      return ObjectPool.take(PoolSign.RoomNormalItem, () => new RoomNormalItem());
  }
}
