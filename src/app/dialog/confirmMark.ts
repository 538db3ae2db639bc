import type { View } from '#engine';
import { lettersOn } from '#ui/kit';
import { CAPTION_X } from '#ui/skin/common/dialogButtons';
import type { ComBigTipsUI } from '#ui/skin/dialog/ComBigTipsUI';

type ConfirmButton = View<typeof ComBigTipsUI>['MIDDLE_CENTER']['boxPanel']['btnConfirm'];

export interface ConfirmMark {
  /** Confirming costs a video or a share. */
  ad: boolean;
  /** The mark shows a video even where a share would do. */
  onlyAd?: boolean;
  /** Confirming leads to an advertisement that fills the screen. */
  isFullAd?: boolean;
}

/** Lets a dialog's confirm button say beforehand what confirming costs. */
export function markConfirm(button: ConfirmButton, { ad, onlyAd = false, isFullAd = false }: ConfirmMark): void {
  const { imgConfirm, viewAd, viewFull } = button;
  if (ad && onlyAd) viewAd.setOnlyAd();
  viewAd.visible = ad && !isFullAd;
  viewFull.visible = ad && isFullAd;
  button.tone = ad ? 'violet' : 'honey';
  imgConfirm.outline = lettersOn(button.tone, imgConfirm.size).outline;
  imgConfirm.x = ad ? CAPTION_X.marked : CAPTION_X.alone;
}
