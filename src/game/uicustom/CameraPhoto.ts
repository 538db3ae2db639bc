import { textures } from '#engine';
import { CameraPhotoUI } from '#ui/skin/photo/CameraPhotoUI';

/** What the paper is larger than its picture. */
const RIM = { width: 70, height: 100 };
/** The rim is broader below the picture than above it. */
const RAISED = 15;

/** A photo whose paper fits itself to the picture. */
export class CameraPhoto extends CameraPhotoUI.Base {
  private imgUrl = '';

  /** Without a size the photo takes that of the picture, once it is there. */
  init(url: string, width = 0, height = 0): void {
    this.imgUrl = url;
    this.imgPhoto.img.skin = url;
    if (width && height) this.fit(width, height);
    else void this.fitToPicture(url);
  }

  private async fitToPicture(url: string): Promise<void> {
    await textures.acquire(url, undefined, true);
    const picture = textures.texture(url);
    if (picture && !this.destroyed && this.imgUrl === url) this.fit(picture.width, picture.height);
    textures.release(url);
  }

  private fit(width: number, height: number): void {
    const { imgPhoto, tapes } = this;
    imgPhoto.resize(width + RIM.width, height + RIM.height);
    imgPhoto.img.place({ x: imgPhoto.width / 2, y: imgPhoto.height / 2 - RAISED, w: width, h: height });
    imgPhoto.labTime.y = imgPhoto.height - RIM.height / 2 - 4;
    const corner = { x: imgPhoto.width / 2 - 14, y: this.height / 2 - imgPhoto.height / 2 + 14 };
    tapes.left.place({ x: this.width / 2 - corner.x, y: corner.y });
    tapes.right.place({ x: this.width / 2 + corner.x, y: corner.y });
  }
}
