import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import type { Tables } from '#content/table';
import { clock, Image } from '#engine';
import { ClassNote } from '#game/module/cram/runtime/ClassNote';
import { PetCallBtnFloat } from '#game/module/pet/PetCallBtnFloat';
import { BuildType } from '#protocol/enums/BuildType';
import { COT } from '#protocol/guideGoods';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { GuideChildUI } from '#ui/skin/room/GuideChildUI';
import { HomeController } from '../HomeController';
import { BedBtnFloat } from './BedBtnFloat';
import { GuideChild } from './GuideChild';
import { ownRoom } from './ownRoom';
import { DUST_MS } from './RoomThings';
import { RoomView } from './RoomView';
import { areaOf, readPoint } from './roomRules';

/** How long the camera takes to something new. */
const CAMERA_MS = 600;
const CRADLE = 'guideWelcome/bed0.png';
/** So long the player sees what he has bought; then the view goes back to the child. */
const LOOK_MS = 3500;

/** The player's own room, which follows whatever he changes in it. */
export class HomeRoomView extends RoomView {
  private readonly bed = new BedBtnFloat();
  /** Stands where the newborn gets his cot. */
  private readonly cradle = new Image({ name: 'cradle', x: 381, y: 770, order: 104 });
  private readonly catCall = new PetCallBtnFloat();
  private readonly classNote = new ClassNote();
  private readonly undo = [
    EventCenter.listen(EventName.UpdateRoomBuild, (build: BuildRecord) => this.updateItems(build)),
    EventCenter.listen(EventName.UpdateStudyBuild, (build: BuildRecord) => this.updateItems(build)),
    EventCenter.listen(EventName.StudyStart, () => this.hideWhatIsInUse()),
    EventCenter.listen(EventName.StudyEnd, () => this.hideWhatIsInUse()),
  ];

  constructor() {
    super(ownRoom);
    this.pnl.onPress(() => clock.cancel(this, this.lookBack));
  }

  protected override initBackground(room: Tables['room_type']): void {
    super.initBackground(room);
    const bed = readPoint(room.sleep_coordinate);
    this.bed.position.set(bed.x, bed.y);
    this.catCall.init();
    this.classNote.init();
    this.pnl.imgBg.floats.addChild(this.bed, this.catCall, this.classNote);
    this.pnl.imgBg.items.addChild(this.cradle);
    const hasCot = ownRoom.builds.some(({ build_id, lv }) => build_id === COT && lv > 0);
    this.cradle.skin = ownRoom.stage === 1 && !hasCot ? CRADLE : '';
  }

  /** Something was built, improved, bought or used up. The player is taken to what is new. */
  private updateItems(build: BuildRecord): void {
    const news = this.things.newsOf(build);
    // Under the dust.
    if (build.build_id === COT) clock.after(CAMERA_MS + DUST_MS, () => (this.cradle.skin = ''), this);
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

  /** A cradle in place of the child, in the middle of the view from the first moment on. */
  showGuideChild(): void {
    this.removeGuideChild();
    this.cradle.skin = '';
    const child = new GuideChild();
    this.pnl.imgBg.items.addChild(child);
    this.lookAt(child.x + child.width / 2, child.y + child.height / 2);
  }

  removeGuideChild(): void {
    this.findByName(GuideChildUI.name)?.destroy();
  }

  override destroy(): void {
    for (const undo of this.undo.splice(0)) undo();
    super.destroy();
  }
}
