import type { ToneButton } from '#ui/kit';

/** Places in a dialog's panel: of the button for a video alone, and beside the one for flowers. */
const ALONE = 197;
const BESIDE = 62;

/** Shows the button for flowers where they are taken; the one for a video makes room for it. */
export function placeOffers(btnVideo: ToneButton, btnFlower: ToneButton, takesFlowers: boolean): void {
  btnFlower.visible = takesFlowers;
  btnVideo.x = takesFlowers ? BESIDE : ALONE;
}
