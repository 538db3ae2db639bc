import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { baseOf, textures } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { FansItemUI } from '#ui/skin/fans/FansItemUI';
import { FansController } from './FansController';

const PHOTO_MAX_WIDTH = 272;
const PHOTO_MAX_HEIGHT = 211;
const NEAR = 1.5;

/** A drawing in the contest. */
export class FansItem extends baseOf(() => FansItemUI) {
  private row?: Tables['fan_works'];

  constructor() {
    super();
    this.btnVote.onTap(() => this.vote());
    this.spK.onTap(() => UIManager.getInstance().open(ScreenId.ImageDetail, null, this.imgPhoto.skin, NEAR));
    listenWhileThere(this, () => this.showLikes(), EventName.FANS_NUM_REFRESH);
    listenWhileThere(this, () => this.showVotes(), EventName.FANS_DATA_UPDATE);
  }

  init(row: Tables['fan_works']): void {
    this.row = row;
    this.labName.text = row.player_name;
    this.showLikes();
    this.showVotes();
    const photo = row.img && ResourcePath.getImgUrl(row.img, 'fansPhoto');
    if (photo) void this.showPhoto(photo);
    else this.imgPhoto.skin = '';
  }

  private showLikes(): void {
    this.btnVote.skin = ownPlayer().getLikeNum() > 0 ? 'fans/tr_icon_01.png' : 'fans/tr_icon_00.png';
  }

  private showVotes(): void {
    const model = FansController.getInstance().getModel();
    if (this.row) this.fontNum.value = model.getFansDataByName(this.row.player_name);
  }

  /** As large as the frame allows. */
  private async showPhoto(url: string): Promise<void> {
    const { imgPhoto } = this;
    imgPhoto.skin = url;
    await textures.acquire(url, undefined, true);
    const picture = textures.texture(url);
    if (picture && !this.destroyed && imgPhoto.skin === url) {
      const { width, height } = picture;
      const scale = Math.min(PHOTO_MAX_WIDTH / width, PHOTO_MAX_HEIGHT / height);
      imgPhoto.resize(width * scale, height * scale);
    }
    textures.release(url);
  }

  private vote(): void {
    if (ownPlayer().getLikeNum() <= 0) GameUtil.flyTipsByKey(TextId.noLikesLeft);
    else if (this.row) FansController.getInstance().addDraw(this.row.id);
  }
}
