import { component, image, label } from '#engine';
import { ShareAndAd } from '#game/uicustom/ShareAndAd';
import { lettersOn, type ToneButtonOptions, toneButton } from '#ui/kit';

/** The two buttons of a dialog, as wide as each other; one alone stands in the middle. */
export const DIALOG_BUTTON = { w: 216, h: 92, anchor: [0.5, 0.5] } as const;
export const CANCEL_X = -118;
export const CONFIRM_X = 121;
/** Middle of the caption, without and with a mark before it. */
export const CAPTION_X = { alone: 108, marked: 134 };
const CAPTION_Y = 42;

export const cancelButton = (options: ToneButtonOptions) =>
  toneButton({ ...DIALOG_BUTTON, x: CANCEL_X, tone: 'mint', text: '取消', ...options });

export const confirmButton = (options: ToneButtonOptions) =>
  toneButton({ ...DIALOG_BUTTON, x: CONFIRM_X, text: '确定', textName: 'imgConfirm', ...options });

/** A confirm button that can carry a mark of what it costs. */
export const markedConfirmButton = (options: ToneButtonOptions) =>
  toneButton(
    { ...DIALOG_BUTTON, x: CONFIRM_X, ...options },
    {
      imgConfirm: label({
        ...lettersOn('honey', 34),
        text: '确定',
        x: CAPTION_X.alone,
        y: CAPTION_Y,
        anchor: [0.5, 0.5],
      }),
      viewAd: component(() => ShareAndAd, { x: 66, y: CAPTION_Y, anchor: [0.5, 0.5] }),
      viewFull: image({ skin: 'common/icon_00.png', x: 66, y: CAPTION_Y, anchor: [0.5, 0.5] }),
    },
  );
