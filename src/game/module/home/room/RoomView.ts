import { AudioManager } from '#app/audio/AudioManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Tables } from '#content/table';
import { type Box, clock, Image, textures } from '#engine';
import { CameraMoveScript } from '#script/CameraMoveScript';
import { fitToScreen } from '#script/fitToScreen';
import { RoomUI } from '#ui/skin/room/RoomUI';
import { HomeController } from '../HomeController';
import type { RoomOwner } from './RoomOwner';
import { RoomThings } from './RoomThings';
import { type Point, readPoint } from './roomRules';

/** The music is larger than all the pictures. It comes when they are there and the player looks around. */
const MUSIC_DELAY_MS = 1500;
const APPEAR_MS = 200;

/** A child's room on the screen, at any age: its picture, the layers above it, and the part of it that is seen. */
export class RoomView extends RoomUI.Base {
  protected readonly things: RoomThings;
  /** Size of the room's picture. */
  private size = { x: 1500, y: 1624 };
  private readonly camera = new CameraMoveScript(this.pnl);
  private closeUp: Box | undefined;
  private readonly stopFollowing = EventCenter.listen(EventName.LoadEntityComplete, (x: number, y: number) =>
    this.moveCameraToRole(x, y),
  );

  constructor(private readonly owner: RoomOwner) {
    super();
    const { items, floats } = this.pnl.imgBg;
    this.things = new RoomThings(items, floats, owner, () => this.size.x);
    fitToScreen(this, () => this.fit());
  }

  /** Shows the room of the child's stage, with everything that is in it now. */
  init(): void {
    clock.cancel(this);
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(this.owner.stage);
    if (room) this.initBackground(room);
    this.things.init();
    void this.appear(room?.music);
  }

  protected initBackground(room: Tables['room_type']): void {
    const { imgBg } = this.pnl;
    this.size = readPoint(room.img_size);
    imgBg.skin = `stage${room.stage_id}/bigIcon/${room.img}`;
    imgBg.resize(this.size.x, this.size.y);
    this.initMargins();
    this.fit();
  }

  /** Beyond each edge the room goes on as in a mirror, so that a finger never pulls it away from the screen's edge. */
  private initMargins(): void {
    const { skin, width: w, height: h, margins } = this.pnl.imgBg;
    for (const old of margins.removeChildren()) old.destroy();
    for (const across of [-1, 0, 1]) {
      for (const down of [-1, 0, 1]) {
        if (!across && !down) continue;
        const scale = [across ? -1 : 1, down ? -1 : 1] as const;
        margins.addChild(
          new Image({ skin, w, h, x: (across + 0.5) * w, y: (down + 0.5) * h, anchor: [0.5, 0.5], scale }),
        );
      }
    }
  }

  /** Everything in the room comes at once, when all its pictures are there. */
  private async appear(music: string | undefined): Promise<void> {
    const { items, floats } = this.pnl.imgBg;
    const { skins } = this.things;
    const begun = clock.now;
    items.visible = floats.visible = false;
    await textures.acquire(skins);
    textures.release(skins);
    if (this.destroyed) return;
    items.visible = floats.visible = true;
    if (music) clock.after(MUSIC_DELAY_MS, () => AudioManager.getInstance().playMusic(music), this);
    if (clock.now === begun) return;
    for (const layer of [items, floats]) {
      layer.alpha = 0;
      void clock.tween(layer, { alpha: 1 }, { ms: APPEAR_MS });
    }
  }

  private fit(): void {
    const { uiScreenWidth, uiScreenHeight, uiOffsetY } = ScreenAdapter.ins;
    const middle = this.middle;
    const scale = Math.max(1, uiScreenHeight / this.size.y);
    // The screen's anchors stand below a notch; the room fills what is behind it, too.
    this.y = -uiOffsetY;
    this.resize(uiScreenWidth, uiScreenHeight);
    this.pnl.resize(uiScreenWidth, uiScreenHeight);
    this.pnl.imgBg.scale.set(scale);
    this.pnl.contentWidth = this.size.x * scale;
    this.pnl.contentHeight = this.size.y * scale;
    this.lookAt(middle.x, middle.y);
  }

  /** The child has taken something into his hands or put it back. */
  hideWhatIsInUse(): void {
    this.things.hideWhatIsInUse();
  }

  // ---- who lives here, and what lies about ----

  /** Puts a figure among the things of the room; one that is seen from near stands before all of them. */
  addRoleModel(node: Box, motionType = 1): void {
    if (motionType === 0) this.closeUp = node;
    else if (this.closeUp === node) this.closeUp = undefined;
    const place = this.closeUp === node ? this.roleMask : this.pnl.imgBg.items;
    if (node.parent !== place) place.addChild(node);
    this.roleMask.visible = this.closeUp !== undefined;
  }

  /** Whether nothing to learn or play with stands at a place on the floor. */
  isFree(place: Point): boolean {
    return this.things.isFree(place);
  }

  addGarbage(node: Box): void {
    this.pnl.imgBg.garbages.addChild(node);
  }

  // ---- the view ----

  /** Shows a point in the middle at once, when the room opens. */
  lookAt(x: number, y: number): void {
    const { scaleX, scaleY } = this.pnl.imgBg;
    this.pnl.scrollTo(x * scaleX - this.width / 2, y * scaleY - this.height / 2);
  }

  /** The point of the room that is in the middle now. */
  private get middle(): Point {
    const { scrollX, scrollY, imgBg } = this.pnl;
    return { x: (scrollX + this.width / 2) / imgBg.scaleX, y: (scrollY + this.height / 2) / imgBg.scaleY };
  }

  /** How far something is from the middle of the view, along the room. */
  distanceTo(node: Box): number {
    return Math.abs(node.x - this.middle.x);
  }

  /** Goes along the room to something, unless it is seen already. */
  showOnFloor(node: Box): void {
    const reach = this.width / this.pnl.imgBg.scaleX / 2 - node.width / 2;
    if (this.distanceTo(node) > reach) this.moveCameraToRole(node.x, this.middle.y);
  }

  moveCameraToRole(x: number, y: number): void {
    const { scaleX, scaleY } = this.pnl.imgBg;
    this.camera.movePositionToCenter(x * scaleX, y * scaleY);
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.stopFollowing();
    this.things.clear();
    super.destroy();
  }
}
