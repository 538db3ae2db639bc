import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import type { CountDownTimeLabel } from '#game/uicustom/CountDownTimeLabel';
import type { LimitedOffer } from '#protocol/routes/shopHandler';

/** Minutes and seconds, however many minutes. */
export const OFFER_TIME = 17;

/** Counts an offer down. It holds to the end of its last second, and then `onOver` is called. */
export function showOfferTime(label: CountDownTimeLabel, offer: LimitedOffer | null, onOver: () => void): void {
  label.visible = offer !== null;
  const end = () => void clock.after(1000, onOver, label);
  if (offer) label.showEffect(GameUtil.getDictionaryByKey(TextId.countdown), offer.time, OFFER_TIME, end);
  else label.stopEffect();
}
