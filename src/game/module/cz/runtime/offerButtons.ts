import { TimeFormatter } from '#app/common/TimeFormatter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock } from '#engine';
import type { LimitedOffer } from '#protocol/routes/shopHandler';
import { ownPlayer } from '#session/ownPlayer';
import type { TimePill } from '#ui/kit';
import { HomeCollectCardUI, HomeFirstPackUI } from '#ui/skin/home/shopButtons';
import { CzController } from '../CzController';
import { OFFER_TIME } from './offerTime';

type OfferButton = Box & { readonly btnCard: Box; readonly lbTime: TimePill };

/** Shows a button of the home as long as there is its offer, and for how long that is. */
function follow(
  button: OfferButton,
  screen: ScreenId.FirstPack | ScreenId.CollectPack,
  find: () => LimitedOffer | null,
): void {
  const show = () => {
    const offer = find();
    button.visible = !!offer;
    if (!offer) return;
    const left = offer.time - ownPlayer().getServerTime();
    button.lbTime.value = TimeFormatter.getInstance().getFormatBySecond(left, OFFER_TIME);
  };
  show();
  clock.every(1000, show, button);
  button.btnCard.onTap(() => {
    const offer = find();
    if (offer) UIManager.getInstance().open(screen, null, offer.id);
  });
}

const model = () => CzController.getInstance().getModel();

export class FirstPackBtn extends HomeFirstPackUI.Base {
  constructor() {
    super();
    follow(this, ScreenId.FirstPack, () => model().getFirstPackOffer());
  }
}

export class CollectPackBtn extends HomeCollectCardUI.Base {
  constructor() {
    super();
    follow(this, ScreenId.CollectPack, () => model().getCardOffer());
  }
}
