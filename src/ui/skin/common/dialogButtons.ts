import { component, image, label } from '#engine';
import type { ShareAndAd } from '#game/uicustom/ShareAndAd';
import { lettersOn, type ToneButtonOptions, toneButton } from '#ui/kit';

/** The two buttons of a dialog, as wide as each other; one alone stands in the middle. */
const DIALOG_BUTTON = { w: 216, h: 92, anchor: [0.5, 0.5] } as const;
const CANCEL_X = -118;
export const CONFIRM_X = 121;
/** Middle of the caption, without and with a mark before it. */
export const CAPTION_X = { alone: 108, marked: 134 };
const IN_ROW = { y: 42, anchor: [0.5, 0.5] } as const;

export const cancelButton = (options: ToneButtonOptions) =>
  toneButton({ ...DIALOG_BUTTON, x: CANCEL_X, tone: 'mint', text: '取消', ...options });

export const confirmButton = (options: ToneButtonOptions) =>
  toneButton({ ...DIALOG_BUTTON, x: CONFIRM_X, text: '确定', textName: 'imgConfirm', ...options });

/** A confirm button that can carry a mark of what it costs: that of a video or a share, or that of a full screen. */
export const markedConfirmButton = (mark: () => typeof ShareAndAd, options: ToneButtonOptions) =>
  toneButton(
    { ...DIALOG_BUTTON, x: CONFIRM_X, ...options },
    {
      imgConfirm: label({ ...IN_ROW, ...lettersOn('honey', 34), text: '确定', x: CAPTION_X.alone }),
      viewAd: component(mark, { ...IN_ROW, x: 66 }),
      viewFull: image({ ...IN_ROW, skin: 'common/icon_00.png', x: 66 }),
    },
  );
