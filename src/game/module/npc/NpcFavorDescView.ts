/*
 * Lists the photo events of one partner and draws each as a taken photo or as a locked place. The
 * model decides which it is, from the events completed so far. The same test steers the tap: a
 * taken photo opens its story again, any other opens the view that tells what leads to it. The
 * renderer and the tap handler are set up once, and open supplies the events.
 */
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { View } from '#engine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { ItemFavorDescUI } from '#ui/skin/npc/ItemFavorDescUI';
import { NpcFavorDescUI } from '#ui/skin/npc/NpcFavorDescUI';
import { NpcController } from './NpcController';
import { groundOf } from './runtime/partnerPictures';
import { schoolOf } from './runtime/schoolOf';

type Event = Tables['partner_event'];

/** Paper and picture of a photo, lying and upright. */
const LYING = { paper: [220, 180], picture: [180, 144] } as const;
const UPRIGHT = { paper: [180, 215], picture: [144, 180] } as const;
/** The lock where one is still to come. */
const UNSEEN = [45, 67] as const;

/** The photos of him and a partner, and the places for those that are still to come. */
export class NpcFavorDescView extends BaseView<typeof NpcFavorDescUI> {
  constructor(layer: UILayer) {
    super(layer, NpcFavorDescUI);
    this.setResources(['NpcAssets.json']);
  }

  override initUI(): void {
    super.initUI();
    const { lstNpcFavor, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(btnClose);
    lstNpcFavor.render = showPhoto;
    this.whileOpen(
      lstNpcFavor.onItemTap((event) => {
        // The last argument sets this apart from a first showing: NpcChatView opens the same
        // screen with the event id alone.
        if (isTaken(event)) UIManager.getInstance().open(ScreenId.NpcStory, null, event.id, true);
        else UIManager.getInstance().open(ScreenId.NpcFavorLock, null, event, event.stage_id);
      }),
    );
  }

  override open(partner?: Tables['partner_npc_type']): void {
    if (!partner) return;
    const events = NpcController.getInstance().getModel().getEventsByTypeAndParterId(partner.id, NpcEventType.Illu);
    this.ui.MIDDLE_CENTER.boxPanel.lstNpcFavor.items = events;
  }
}

/**
 * An event that was completed with another answer than LINE_1 doesn't count as taken, though the
 * model calls it over.
 */
const isTaken = ({ partner_id, id }: Event): boolean =>
  NpcController.getInstance().getModel().getCompleteIllEventByParterIdAndId(partner_id, id);

/** The photos hang on the left and on the right by turns, with a word beside them. */
function showPhoto({ imgPhoto, boxWord, width }: View<typeof ItemFavorDescUI>, event: Event, index: number): void {
  const photo = ConfigManager.getInstance().getDataByIdFromObject(
    ConfigTable.PARTNER_ILLUSTRATED,
    event.partner_event_id,
  );
  // A taken event without an illustration row is drawn as unseen. This is also what allows
  // photo.img to be read below without another null check.
  const isSeen = photo !== null && isTaken(event);
  // A size of "600:800" gives w 600 and h 800, hence an upright photo. Without a row both are 0.
  const [w = 0, h = 0] = photo?.img_size.split(':').map(Number) ?? [];
  // A square photo counts as upright. isSeen has to be asked too, since 0 by 0 would pass the
  // comparison and turn the locked places upright.
  const { paper, picture } = isSeen && h >= w ? UPRIGHT : LYING;
  // Three units above the centre of the paper: 220 by 180 gives x 110 and y 87.
  const middle = { x: paper[0] / 2, y: paper[1] / 2 - 3 };
  const { img, window } = imgPhoto;
  imgPhoto.resize(paper[0], paper[1]);
  img.skin = isSeen ? `NpcStudy/${photo.img}` : 'NpcAssets/tj_img_03.png';
  const [imgWidth, imgHeight] = isSeen ? picture : UNSEEN;
  img.place({ ...middle, w: imgWidth, h: imgHeight });
  window.pastel = groundOf(event.partner_id);
  window.place({ ...middle, visible: !isSeen });

  // Index 0 hangs the photo 134 left of the middle, tilted by -1.5, with its word 124 to the
  // right. Index 1 mirrors this.
  const side = index % 2 ? 1 : -1;
  imgPhoto.place({ x: width / 2 + side * 134, rotation: side * 1.5 });
  boxWord.x = width / 2 - side * 124;
  boxWord.lblStage.text = schoolOf(event.stage_id);
  // Covers completed events as well as outgrown ones, so a taken photo shows its word. The favour
  // that is needed appears just while the event can still happen.
  const isPast = NpcController.getInstance().getModel().isPast(event);
  boxWord.lblWord.visible = isPast;
  boxWord.lblWord.text = isSeen ? tr('点一下，回到那天') : tr('重生后再来拍');
  boxWord.boxFavour.visible = !isPast;
  boxWord.boxFavour.lblFavour.text = String(event.likability);
}
