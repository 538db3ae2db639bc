import type { PastelName } from '#art/kit/tones';
import type { Image } from '#engine';
import { ownPlayer } from '#session/ownPlayer';

const ownStage = () => ownPlayer().getStage();

/** The whole figure of a partner as old as he is. */
export const getPartnerSkin = (file: string, stage = ownStage()): string => `partner/${stage}_${file}`;

/** Where her head begins in it, in shares of its height: she grows from stage to stage. */
const CROWNS: Readonly<Record<number, number>> = { 6: 0.171, 7: 0.117, 8: 0.083 };

/** Shows her in a window, which is as high as her head and shoulders. */
export function showInWindow(image: Image, file: string): void {
  image.skin = getPartnerSkin(file);
  image.anchorY = CROWNS[ownStage()] ?? 0;
}

/** Her head in the same way. */
export const getPartnerIcon = (file: string, stage = ownStage()): string => `partnerIcon/${stage}_${file}`;

/** Her arm, to wave with. */
export const wavingArm = (file: string): string => getPartnerIcon(file.replace('.png', '_wave.png'));

/** He himself, seen from behind. */
export const ownBack = (stage = ownStage()): string => `partner/${stage}_son.png`;

/** Behind each of them her own colour. */
const grounds: readonly PastelName[] = ['violet', 'rose', 'mint', 'honey', 'coral', 'sky', 'rose', 'leaf'];

export const groundOf = (partner: number): PastelName => grounds[partner - 1] ?? 'sand';
