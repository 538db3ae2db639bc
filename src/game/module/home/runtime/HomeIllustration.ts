import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CardController } from '#game/module/card/CardController';
import { RoundButton } from '#ui/kit';
import { HomeIllustrationUI } from '#ui/skin/home/homeButtons';
import { showNews } from './homeButton';

/** To the album of cards and photos. */
export class HomeIllustration extends RoundButton {
  constructor() {
    super(HomeIllustrationUI);
    const hasNewCards = () => CardController.getInstance().getModel().getIllustrationNum().length > 0;
    showNews(this.dot, hasNewCards, EventName.IllustrationRed);
    this.onTap(() => UIManager.getInstance().open(ScreenId.Illustration));
  }
}
