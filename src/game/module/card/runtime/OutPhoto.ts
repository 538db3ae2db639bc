import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ResourcePath } from '#app/resource/ResourcePath';
import { prints } from '#art/kit/prints';
import type { Tables } from '#content/table';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { isAttribute, readRewards } from '#protocol/rewards';
import { OutPhotoUI } from '#ui/skin/illustration/OutPhotoUI';

type Photo = Tables['illustration_type'];

const LANDSCAPE = { y: 100, w: 220, h: 180, picture: { w: 180, h: 144 } } as const;
const PORTRAIT = { y: 108, w: 180, h: 215, picture: { w: 144, h: 180 } } as const;
/** White paper above the picture; below it there is more. */
const EDGE = 14;
const QUESTION = { w: 45, h: 67 } as const;
/** No two prints beside each other hang the same. */
const TILTS = [-1.6, 1.2, -0.8, 1.8, -1.2];

/** A print in the album, blank as long as nobody has taken it. */
export class OutPhoto extends OutPhotoUI.Base {
  init(photo: Photo): void {
    const events = EmergencyController.getInstance().getModel();
    const event = events.getEmergencyCfgById(photo.event_friends_id);
    const tables = ConfigManager.getInstance();
    const post =
      event?.type === EmergencyType.Friends
        ? tables.getDataByIdFromObject(ConfigTable.CIRCLE_OF_FRIENDS, event.event_type_id)
        : null;
    const taken = post && events.getEmergencyCompleteInfosById(photo.event_friends_id);

    this.frame(photo, isLandscape(post?.image_size) ? LANDSCAPE : PORTRAIT, taken ? post.image : '');
    this.imgFlag.visible = taken ? !taken.completed : post !== null && events.getHolidayFlag(photo.event_friends_id);
    this.showReward(photo.id);
  }

  private frame({ id, rare }: Photo, { y, w, h, picture }: typeof LANDSCAPE | typeof PORTRAIT, image: string): void {
    const { imgPhoto } = this;
    const { img, blank, imgRate } = imgPhoto;
    imgPhoto.art = rare ? prints.rare : prints.plain;
    imgPhoto.place({ y, w, h });
    imgPhoto.angle = TILTS[id % TILTS.length]!;
    imgRate.visible = rare > 0;
    blank.visible = !image;
    blank.place({ x: (w - picture.w) / 2, y: EDGE, ...picture });
    img.skin = image ? (ResourcePath.getImgUrl(image, 'circleImg') ?? '') : 'illustration/tj_img_03.png';
    img.place({ x: w / 2, y: EDGE + picture.h / 2, ...(image ? picture : QUESTION) });
  }

  /** What the outing teaches on which the photo is taken. */
  private showReward(photoId: number): void {
    const outing = ConfigManager.getInstance().getDataByType(ConfigTable.OUT_TYPE, 'illustration_id', photoId);
    const points = readRewards(outing?.reward2 ?? '').find(isAttribute);
    this.pill.visible = this.imgAttr.visible = this.labNum.visible = points !== undefined;
    if (!points) return;
    this.imgAttr.skin = GameUtil.getRewardSkinByType(points.type);
    this.labNum.text = `+${points.num}`;
  }
}

function isLandscape(size = ''): boolean {
  const [width = 0, height = 0] = size.split('|').map((part) => Number.parseInt(part, 10));
  return width > height;
}
