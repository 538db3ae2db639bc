import { ConfigManager } from '#app/config/ConfigManager';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { baseOf } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { WeekendExchangeUI } from '#ui/skin/weekend/WeekendExchangeUI';
import { exchangeOffers } from '../weekendRules';

/** The stalls at which lucky stars are spent. */
export class WeekendExchangePage extends baseOf(() => WeekendExchangeUI) {
  constructor() {
    super();
    const offers = ConfigManager.getInstance().getDataByNameFromArray('weekend_exchange') ?? [];
    this.listReward.render = (cell, row) => cell.init(row);
    this.listReward.items = exchangeOffers(offers, ownPlayer().getStage());
    this.showStars();
    listenWhileThere(this, () => this.showStars(), EventName.UpdateStar);
  }

  private showStars(): void {
    this.numBg.value = ownPlayer().getStar();
  }
}
