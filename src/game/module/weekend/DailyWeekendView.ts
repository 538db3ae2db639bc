import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { PlatformManager } from '#platform/PlatformManager';
import { WeekendTabType } from '#protocol/enums/WeekendTabType';
import { DailyWeekendUI, dailyWeekendResources } from '#ui/skin/weekend/DailyWeekendUI';
import type { WeekendTab } from './runtime/WeekendTabItem';
import { WeekendController } from './WeekendController';

const { Exchange, Clothes, Chip } = WeekendTabType;

/** In the order of the pages. */
const TABS = [Exchange, Clothes, Chip];

const tabs = (): WeekendTab[] => [
  { type: Exchange, iconUrl: 'icon/star.png', title: tr('兑换') },
  { type: Clothes, iconUrl: 'icon/t-shirt.png', title: tr('服装') },
  { type: Chip, iconUrl: 'icon/puzzle-piece.png', title: tr('拼图') },
];

/** The picnic at the end of the week. */
export class DailyWeekendView extends BaseView<typeof DailyWeekendUI> {
  private curTabType = Exchange;

  constructor(layer: UILayer) {
    super(layer, DailyWeekendUI);
    this.setResources(dailyWeekendResources);
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, listTab } = this.ui.MIDDLE_CENTER.sp;
    this.closeBy(btnClose, this.ui.bgMask);
    listTab.render = (cell, tab) => cell.init(tab.type === this.curTabType, tab);
    this.whileOpen(listTab.onItemTap(({ type }) => this.selectTab(type)));
    const weekend = WeekendController.getInstance().getModel();
    weekend.setTodayFirstRedComplete();
    // Outfits and photos may have come on other ways meanwhile.
    weekend.checkInviteState();
    weekend.checkPuzzleState();
  }

  override open(type = Exchange): void {
    // Where nobody can be invited, nobody earns an outfit that way.
    const { haveInvite } = PlatformManager.getInstance().getSdk();
    this.ui.MIDDLE_CENTER.sp.listTab.items = tabs().filter((tab) => tab.type !== Clothes || haveInvite);
    this.selectTab(type);
  }

  private selectTab(type: WeekendTabType): void {
    const { listTab, vsMain } = this.ui.MIDDLE_CENTER.sp;
    this.curTabType = type;
    vsMain.selected = TABS.indexOf(type);
    listTab.refresh();
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }
}
