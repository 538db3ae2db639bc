import { IconHeadUI } from '#ui/skin/common/IconHeadUI';

const DEFAULT_HEAD = 'head/icon1001.jpg';

/** Somebody's picture in a frame. */
export class IconHead extends IconHeadUI.Base {
  setIcon(url: string | null | undefined): void {
    this.bg.skin = 'common/pk_frame_03.png';
    this.imgHead.skin = url || DEFAULT_HEAD;
  }

  /** Shows an empty seat. */
  clearIcon(): void {
    this.bg.skin = 'common_s/yqhy_frame_00.png';
    this.imgHead.skin = '';
  }
}
