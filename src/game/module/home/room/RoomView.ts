import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { type Box, clock, Image, textures } from '#engine';
import { PetCallBtnFloat } from '#game/module/pet/PetCallBtnFloat';
import { BuildType } from '#protocol/enums/BuildType';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { CameraMoveScript } from '#script/CameraMoveScript';
import { fitToScreen } from '#script/fitToScreen';
import { UserController } from '#session/UserController';
import { GuideChildUI } from '#ui/skin/room/GuideChildUI';
import { RoomUI } from '#ui/skin/room/RoomUI';
import { HomeController } from '../HomeController';
import { BedBtnFloat } from './BedBtnFloat';
import { GuideChild } from './GuideChild';
import { RoomThings } from './RoomThings';
import { areaOf, readPoint } from './roomRules';

/** How long the camera takes to something new. */
const CAMERA_MS = 600;
/** So long the player sees what he has bought; then the view goes back to the child. */
const LOOK_MS = 3500;
/** The music is larger than all the pictures. It comes when they are there and the player looks around. */
const MUSIC_DELAY_MS = 1500;
const APPEAR_MS = 200;

/** The child's room on the screen: its picture, the layers above it, and the part of it that is seen. */
export class RoomView extends RoomUI.Base {
  /** Size of the room's picture. */
  static ROOM_WIDTH = 1500;
  static ROOM_HEIGTH = 1624;

  private readonly camera = new CameraMoveScript(this.pnl);
  private readonly things = new RoomThings(this.pnl.imgBg.items, this.pnl.imgBg.floats, () => RoomView.ROOM_WIDTH);
  private readonly bed = new BedBtnFloat();
  private readonly catCall = new PetCallBtnFloat();
  private closeUp: Box | undefined;
  private readonly undo = [
    EventCenter.listen(EventName.UpdateRoomBuild, (build: BuildRecord) => this.updateItems(build)),
    EventCenter.listen(EventName.UpdateStudyBuild, (build: BuildRecord) => this.updateItems(build)),
    EventCenter.listen(EventName.StudyStart, () => this.things.hideWhatIsInUse()),
    EventCenter.listen(EventName.StudyEnd, () => this.things.hideWhatIsInUse()),
    EventCenter.listen(EventName.LoadEntityComplete, (x: number, y: number) => this.moveCameraToRole(x, y)),
  ];

  constructor() {
    super();
    fitToScreen(this, () => this.fit());
    this.pnl.onPress(() => clock.cancel(this, this.lookBack));
  }

  /** Shows the room of the child's stage, with everything that is in it now. */
  init(): void {
    clock.cancel(this);
    this.initBackground();
    this.things.init();
    void this.appear();
  }

  private initBackground(): void {
    const stage = UserController.getInstance().getUserInfo().getStage();
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(stage);
    if (!room) return;
    const { imgBg } = this.pnl;
    const size = readPoint(room.img_size);
    const bed = readPoint(room.sleep_coordinate);
    RoomView.ROOM_WIDTH = size.x;
    RoomView.ROOM_HEIGTH = size.y;
    imgBg.skin = `stage${stage}/bigIcon/${room.img}`;
    imgBg.resize(size.x, size.y);
    this.initMargins();
    this.bed.position.set(bed.x, bed.y);
    this.catCall.init();
    imgBg.floats.addChild(this.bed, this.catCall);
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
  private async appear(): Promise<void> {
    const { items, floats } = this.pnl.imgBg;
    const { skins } = this.things;
    const begun = clock.now;
    items.visible = floats.visible = false;
    await textures.acquire(skins);
    textures.release(skins);
    if (this.destroyed) return;
    items.visible = floats.visible = true;
    clock.after(MUSIC_DELAY_MS, () => HomeController.getInstance().playBgMusic(), this);
    if (clock.now === begun) return;
    for (const layer of [items, floats]) {
      layer.alpha = 0;
      void clock.tween(layer, { alpha: 1 }, { ms: APPEAR_MS });
    }
  }

  private fit(): void {
    const { uiScreenWidth, uiScreenHeight, uiOffsetY } = ScreenAdapter.ins;
    const scale = Math.max(1, uiScreenHeight / RoomView.ROOM_HEIGTH);
    // The screen's anchors stand below a notch; the room fills what is behind it, too.
    this.y = -uiOffsetY;
    this.resize(uiScreenWidth, uiScreenHeight);
    this.pnl.resize(uiScreenWidth, uiScreenHeight);
    this.pnl.imgBg.scale.set(scale);
    this.pnl.contentWidth = RoomView.ROOM_WIDTH * scale;
    this.pnl.contentHeight = RoomView.ROOM_HEIGTH * scale;
    this.pnl.scrollTo(this.pnl.scrollX, this.pnl.scrollY);
  }

  /** Something was built, improved, bought or used up. The player is taken to what is new. */
  private updateItems(build: BuildRecord): void {
    const news = this.things.newsOf(build);
    if (!news || news.type === BuildType.Trash) {
      this.things.replace(build);
    } else if (GuideDirector.getInstance().isRunning) {
      void this.things.build(build, news);
    } else {
      const { x, y, width, height } = areaOf(news);
      this.moveCameraToRole(x + width / 2, y + height / 2);
      clock.after(CAMERA_MS, () => void this.things.build(build, news), this);
      clock.cancel(this, this.lookBack);
      clock.after(LOOK_MS, this.lookBack, this);
    }
  }

  private readonly lookBack = (): void => {
    const motion = HomeController.getInstance().getRoomDirector().getRoleDirector()?.getData();
    if (!motion) return;
    const { x, y } = readPoint(motion.coordinate);
    this.moveCameraToRole(x, y);
  };

  // ---- who lives here, and what lies about ----

  /** Puts a figure among the things of the room; one that is seen from near stands before all of them. */
  addRoleModel(node: Box, motionType = 1): void {
    if (motionType === 0) this.closeUp = node;
    else if (this.closeUp === node) this.closeUp = undefined;
    const place = this.closeUp === node ? this.roleMask : this.pnl.imgBg.items;
    if (node.parent !== place) place.addChild(node);
    this.roleMask.visible = this.closeUp !== undefined;
  }

  /** A cradle in place of the child, in the middle of the view from the first moment on. */
  showGuideChild(): void {
    this.removeGuideChild();
    const child = new GuideChild();
    this.pnl.imgBg.items.addChild(child);
    this.lookAt(child.x + child.width / 2, child.y + child.height / 2);
  }

  removeGuideChild(): void {
    this.findByName(GuideChildUI.name)?.destroy();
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

  moveCameraToRole(x: number, y: number): void {
    const { scaleX, scaleY } = this.pnl.imgBg;
    this.camera.movePositionToCenter(x * scaleX, y * scaleY);
  }

  override destroy(): void {
    if (this.destroyed) return;
    for (const undo of this.undo) undo();
    this.things.clear();
    super.destroy();
  }
}
