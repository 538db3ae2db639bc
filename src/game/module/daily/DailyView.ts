import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { DailyUI } from '#ui/skin/daily/DailyUI';
import { type DailyTab, dailyTabs } from './dailyTabs';

const TAB_WIDTH = 172;
/** Up to the cross; more tabs than fit beside each other get smaller. */
const TABS_WIDTH = 556;

/** What comes back day by day. A page is made when it is first looked at. */
export class DailyView extends BaseView<typeof DailyUI> {
  private tabArray: readonly DailyTab[] = [];
  private curTabType = DailyTabType.None;
  /** The page that the player has asked for last. On a slow line it is still on its way. */
  private wanted = DailyTabType.None;

  constructor(layer: UILayer) {
    super(layer, DailyUI);
  }

  /** The page that shows first is waited for with the screen. */
  override getResources(): ResourceList {
    return dailyTabs.find((tab) => tab.isAvailable())?.resources ?? [];
  }

  override initUI(): void {
    super.initUI();
    const { boxPanel, boxEmpty, labTips } = this.ui.MIDDLE_CENTER;
    labTips.text = GameUtil.getDictionaryByKey(TextId.noEventsNow);
    const leave = () => UIManager.getInstance().close(ScreenId.Daily);
    this.whileOpen(this.ui.bgMask.onTap(leave));
    for (const { btnClose } of [boxPanel, boxEmpty]) this.whileOpen(btnClose.onTap(leave));
    this.whileOpen(boxPanel.listTab.onItemTap(({ tab }) => this.onSelectTab(tab.type)));
    this.listen(EventName.UpdateToday, () => this.changeTabs());
  }

  /** Without a page it opens on the first. */
  override open(type?: DailyTabType): void {
    this.tabArray = dailyTabs.filter((tab) => tab.isAvailable());
    const { boxPanel, boxEmpty, labTips } = this.ui.MIDDLE_CENTER;
    boxEmpty.visible = labTips.visible = this.tabArray.length === 0;
    boxPanel.btnClose.visible = !boxEmpty.visible;
    this.setSelect(DailyTabType.None);
    const first = type ?? this.tabArray[0]?.type;
    if (first !== undefined) this.onSelectTab(first);
  }

  /** Some pages belong to certain days. */
  private changeTabs(): void {
    const isLeft = dailyTabs.some((tab) => tab.type === this.wanted && tab.isAvailable());
    this.open(isLeft ? this.wanted : undefined);
  }

  override close(): void {
    this.tabArray = [];
  }

  private onSelectTab(type: DailyTabType): void {
    const tab = this.tabArray.find((one) => one.type === type);
    if (!tab) return;
    this.wanted = type;
    if (type === this.curTabType) return;
    if (this.hasPage(type)) this.setSelect(type);
    else this.fetchPage(tab);
  }

  private hasPage(type: DailyTabType): boolean {
    return this.pages.some(({ label }) => label === nameOf(type));
  }

  private get pages() {
    return this.ui.MIDDLE_CENTER.boxPanel.vsMain.children;
  }

  /** Its pictures come first, and go with it. */
  private fetchPage({ type, resources, makePage }: DailyTab): void {
    const { vsMain } = this.ui.MIDDLE_CENTER.boxPanel;
    const loader = ResourceLoader.getInstance();
    const letGo = LoadingIndicator.getInstance().hold();
    loader.load(resources, () => {
      letGo();
      if (vsMain.destroyed || type !== this.wanted || this.hasPage(type)) {
        loader.clearRes(resources);
        return;
      }
      const page = makePage();
      page.label = nameOf(type);
      vsMain.addChild(page);
      page.once('destroyed', () => loader.clearRes(resources));
      page.init();
      this.setSelect(type);
    });
  }

  private setSelect(type: DailyTabType): void {
    for (const page of this.pages) page.visible = page.label === nameOf(type);
    this.curTabType = type;
    this.showTabs();
  }

  private showTabs(): void {
    const { listTab } = this.ui.MIDDLE_CENTER.boxPanel;
    listTab.items = this.tabArray.map((tab) => ({ tab, isSelected: tab.type === this.curTabType }));
    listTab.scale.set(Math.min(1, TABS_WIDTH / (this.tabArray.length * TAB_WIDTH)));
  }
}

/** Cells of the pages may have such a name, too. */
const nameOf = (type: DailyTabType): string => `item${type}`;
