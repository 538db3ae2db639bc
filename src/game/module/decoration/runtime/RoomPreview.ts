import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { Box, Image } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { ownRoom } from '#game/module/home/room/ownRoom';
import { RoomThings } from '#game/module/home/room/RoomThings';
import { readPoint } from '#game/module/home/room/roomRules';
import { ChildFigure } from '#game/uicustom/ChildFigure';
import { GuideStep } from '#protocol/enums/GuideStep';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';

/** The height in the room at which the paper begins. */
const PAPER_EDGE = 1130;
const ROOM_SCALE = 0.62;
const CHILD_SCALE = 1.37;
/** As much of the child looks over the paper. */
const CHILD_SEEN = 232;

/** A look into the child's room, with everything that stands in it; the child looks over the paper. Ends at its y. */
export class RoomPreview extends Box {
  private readonly picture = new Image();
  private readonly items = new Box();
  private readonly things: RoomThings;

  constructor() {
    super();
    this.interactiveChildren = false;
    const user = ownPlayer();
    const stage = user.getStage();
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(stage);
    const size = readPoint(room?.img_size ?? '');
    this.things = new RoomThings(this.items, new Box({ visible: false }), ownRoom, () => size.x);
    if (!room) return;

    this.picture.skin = `stage${stage}/bigIcon/${room.img}`;
    this.picture.resize(size.x, size.y);
    this.picture.addChild(this.items);
    this.addChild(this.picture);
    this.things.init();
    listenWhileThere(this, () => this.things.init(), EventName.Relogin);
    fitToScreen(this, (width) => {
      // The middle of a screen may lie a unit beside its anchor.
      const scale = Math.max(ROOM_SCALE, (width + 2) / size.x);
      this.picture.place({ x: (-size.x / 2) * scale, y: -PAPER_EDGE * scale, scale });
    });

    // Before the beginners' guide has got that far, the child isn't there yet.
    if (user.getGuide() === GuideStep.GuideBuyNewPlayer) return;
    this.addChild(new ChildFigure({ figureScale: CHILD_SCALE, seen: CHILD_SEEN }));
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.things.clear();
    super.destroy();
  }
}
