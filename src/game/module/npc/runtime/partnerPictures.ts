import type { PastelName } from '#art/kit/tones';
import { ownPlayer } from '#session/ownPlayer';

const ownStage = () => ownPlayer().getStage();

/** The whole figure of a partner as old as he is. */
export const getPartnerSkin = (file: string, stage = ownStage()): string => `partner/${stage}_${file}`;

/** Her head in the same way. */
export const getPartnerIcon = (file: string, stage = ownStage()): string => `partnerIcon/${stage}_${file}`;

/** Her arm, to wave with. */
export const wavingArm = (file: string): string => getPartnerIcon(file.replace('.png', '_wave.png'));

/** He himself, seen from behind. */
export const ownBack = (stage = ownStage()): string => `partner/${stage}_son.png`;

/** Behind each of them her own colour. */
const grounds: readonly PastelName[] = ['violet', 'rose', 'mint', 'honey', 'coral', 'sky', 'rose', 'leaf'];

export const groundOf = (partner: number): PastelName => grounds[partner - 1] ?? 'sand';
