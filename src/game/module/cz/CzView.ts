import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Box } from '#engine';
import { FlyIconEffect } from '#game/uicustom/effect/FlyIconEffect';
import { CzTab } from '#protocol/enums/CzTab';
import { currencySkins } from '#ui/kit';
import { CzViewUI, czViewResources } from '#ui/skin/cz/CzViewUI';
import { Cz0, Cz1, Cz2, Cz3 } from './runtime/pages';

/** The line at the foot says who should know of a purchase. */
const FOOT = 48;

const makers = [() => new Cz0(), () => new Cz1(), () => new Cz2(), () => new Cz3()];

/** The shop where there is a store. It opens at the page that was looked at last. */
export class CzView extends BaseView<typeof CzViewUI> {
  override readonly fillsScreen = true;
  private curTabType = CzTab.Type0;

  constructor(layer: UILayer) {
    super(layer, CzViewUI);
    this.setResources(czViewResources);
  }

  override initUI(): void {
    super.initUI();
    const { list, btnClose } = this.ui.MIDDLE_CENTER;
    const { coinPos, flyPos } = this.ui.TOP_LEFT;
    AudioManager.getInstance().playSound(SoundName.SHOP_BELL);
    this.closeBy(btnClose);
    this.whileOpen(list.onSelect((tab) => this.onSelectTab(tab)));
    const flowers = (id = 1) => this.flyIcons(currencySkins.flower, 8 * id, flyPos);
    const coins = (id = 1) => this.flyIcons(currencySkins.coin, 5 * id, coinPos);
    this.listen(EventName.UPDATE_CZ_CZ, flowers);
    this.listen(EventName.UPDATE_CZ_GASBAG, coins);
    this.listen(EventName.StorePrices, () => this.renewPages());
  }

  override open(tab = CzTab.None): void {
    this.onSelectTab(tab === CzTab.None ? this.curTabType : tab);
  }

  private renewPages(): void {
    for (const page of [...this.ui.MIDDLE_CENTER.vsMain.children]) page.destroy();
    this.onSelectTab(this.curTabType);
  }

  override onResize(): void {
    super.onResize();
    this.fitPages();
  }

  /** The pages go down to the line at the foot. */
  private fitPages(): void {
    const { vsMain } = this.ui.MIDDLE_CENTER;
    const height = ScreenAdapter.ins.uiScreenHeight / 2 - vsMain.y - FOOT;
    for (const page of vsMain.children) page.height = height;
  }

  /** A page is made when it is first looked at. */
  private onSelectTab(tab: CzTab): void {
    const make = makers[tab];
    if (!make) return;
    const { list, vsMain, words } = this.ui.MIDDLE_CENTER;
    const name = `item${tab}`;
    if (!vsMain.children.some((page) => page.label === name)) {
      const page = make();
      page.label = name;
      vsMain.addChild(page);
      page.init();
      this.fitPages();
    }
    for (const page of vsMain.children) page.visible = page.label === name;
    this.curTabType = tab;
    list.selected = tab;
    words.text = saying(tab);
  }

  private flyIcons(skin: string, count: number, target: Box): void {
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
    FlyIconEffect.getInstance().createIconsByPos(target, this.ui.MIDDLE_CENTER.fromPos, skin, count);
  }
}

function saying(tab: CzTab): string {
  if (tab === CzTab.Type0) return tr('免费的，先拿。');
  return tab === CzTab.Type3 ? tr('够用就别买。') : tr('不买也行，坐会儿。');
}
