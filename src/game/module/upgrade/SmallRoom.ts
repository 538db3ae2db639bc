import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { Box, clock, ease, Image } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { ownRoom } from '#game/module/home/room/ownRoom';
import type { RoomOwner } from '#game/module/home/room/RoomOwner';
import { RoomThings } from '#game/module/home/room/RoomThings';
import { readPoint } from '#game/module/home/room/roomRules';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';

/** The part of a room that is seen, around its middle and from its boards down. */
const SEEN = { width: 960, top: 470 };
const FALL = 60;
const FALL_MS = 420;

/** A room as a picture that fits into a frame: its walls, and the very things that stand in it. */
export class SmallRoom extends Box {
  private readonly things: RoomThings;

  constructor(frame: Box, owner: RoomOwner) {
    super({ name: 'SmallRoom', scale: frame.width / SEEN.width });
    this.interactiveChildren = false;
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(owner.stage);
    const size = readPoint(room?.img_size ?? '');
    const items = new Box({ name: 'items' });
    this.things = new RoomThings(items, new Box({ visible: false }), owner, () => size.x);
    this.addChild(
      new Image({ skin: room ? `stage${owner.stage}/bigIcon/${room.img}` : '', w: size.x, h: size.y }),
      items,
    );
    this.position.set(((SEEN.width - size.x) / 2) * this.scaleX, -SEEN.top * this.scaleY);
    this.things.init();
    frame.addChild(this);
  }

  /** Carries everything out, to bring it in load by load. */
  empty(): void {
    for (const piece of this.things.all) piece.visible = false;
  }

  /** One of so many loads comes in from above. */
  bring(load: number, loads: number): void {
    for (const [i, piece] of this.things.all.entries()) {
      if (i % loads !== load) continue;
      const { y } = piece;
      piece.visible = true;
      piece.y = y - FALL;
      piece.alpha = 0;
      void clock.tween(piece, { y, alpha: 1 }, { ms: FALL_MS, ease: ease.backOut(1.2) });
    }
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.things.clear();
    super.destroy();
  }
}

/** His room of today stays as it is, whatever becomes of him. */
export const roomOfToday = (): RoomOwner => ({
  ...ownRoom,
  builds: ownRoom.builds.map((build) => ({ ...build })),
  inHand: 0,
});

/** The room that a stage begins with: what nobody has to buy. */
export function roomToCome(stage: number): RoomOwner {
  const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.DECORATE_TYPE) ?? [];
  return {
    stage,
    builds: rows
      .filter((row) => row.stage_id === stage && row.lv === 1 && row.purchase_type === PurchaseType.ByDefault)
      .map(({ build_id, type }) => ({ build_id, stage, type, lv: 1, buy: 0, used: 0, num: 0 })),
    studyState: () => StudyBuildState.CanBuy,
    inHand: 0,
    openStudy: () => undefined,
  };
}
