import type { View } from '#engine';
import { lettersOn } from '#ui/kit';
import { CAPTION_X, CONFIRM_X } from '#ui/skin/common/dialogButtons';
import type { ComBigTipsUI } from '#ui/skin/dialog/ComBigTipsUI';
import { AlertMode } from './AlertMode';

type AlertPanel = View<typeof ComBigTipsUI>['MIDDLE_CENTER']['boxPanel'];

export interface ConfirmMark {
  /** Confirming costs a video or a share. */
  ad: boolean;
  /** The mark shows a video even where a share would do. */
  onlyAd: boolean;
  /** Confirming leads to an advertisement that fills the screen. */
  isFullAd?: boolean;
}

/** Writes a message into the middle of an alert and arranges the buttons below it. */
export function fillAlert(
  { boxHtml, btnConfirm, btnCancel }: AlertPanel,
  mode: number,
  html: string,
  mark: ConfirmMark,
): void {
  const { htmlContent } = boxHtml;
  htmlContent.html = html;
  htmlContent.y = (boxHtml.height - htmlContent.contentHeight) / 2;
  const isAlone = mode === AlertMode.OK || mode === AlertMode.NO_CLOSE;
  btnCancel.visible = !isAlone;
  btnConfirm.x = isAlone ? 0 : CONFIRM_X;
  markConfirm(btnConfirm, mark);
}

/** Lets the confirm button say beforehand what confirming costs. */
function markConfirm(button: AlertPanel['btnConfirm'], { ad, onlyAd, isFullAd = false }: ConfirmMark): void {
  const { imgConfirm, viewAd, viewFull } = button;
  if (ad && onlyAd) viewAd.setOnlyAd();
  viewAd.visible = ad && !isFullAd;
  viewFull.visible = ad && isFullAd;
  button.tone = ad ? 'violet' : 'honey';
  imgConfirm.outline = lettersOn(button.tone, imgConfirm.size).outline;
  imgConfirm.x = ad ? CAPTION_X.marked : CAPTION_X.alone;
}
