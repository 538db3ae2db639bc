import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { showBanner } from '#platform/showBanner';
import { CardKind } from '#protocol/enums/CardKind';
import { IllustrationTab } from '#protocol/enums/IllustrationTab';
import { fitToScreen } from '#script/fitToScreen';
import { IllustrationUI, illustrationResources } from '#ui/skin/card/IllustrationUI';
import { CardController } from './CardController';

/** The album: what he can do, and where he has been. */
export class IllustrationView extends BaseView<typeof IllustrationUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, IllustrationUI);
    this.setResources(illustrationResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  private get cards() {
    return CardController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { dic1, dic2, btnClose, tabMain, viewCard, viewStory } = this.parts;
    dic1.text = GameUtil.getDictionaryByKey(TextId.cardsTab);
    dic2.text = GameUtil.getDictionaryByKey(TextId.photosTab);
    fitToScreen(viewCard, (_width, height) => {
      for (const list of [viewCard.listCard, viewStory.listPhoto])
        list.resize(list.width, height / 2 - viewCard.y - list.y);
    });
    this.closeBy(btnClose, this.ui.bgMask);
    this.whileOpen(tabMain.onSelect((tab) => this.choose(tab)));
    this.listen(EventName.IllustrationRed, () => this.showRed());
    this.listen([EventName.RefreshPhoto, EventName.UpdateToday], () => this.countPhotos());
    this.whileOpen(showBanner());
  }

  override open(tab = IllustrationTab.Card): void {
    this.choose(tab);
    this.showRed();
    const { fontNow, fontAll, fontOutAll, viewCard, viewStory } = this.parts;
    fontNow.value = this.cards.getCardInfosByType(CardKind.Normal).length;
    fontAll.value = this.cards.getNormalCardCfgs().length;
    viewCard.init();
    this.countPhotos();
    fontOutAll.value = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ILLUSTRATION_TYPE)?.length ?? 0;
    viewStory.init();
  }

  private countPhotos(): void {
    this.parts.fontOutNow.value = EmergencyController.getInstance().getModel().getIllCompleteNum();
  }

  private choose(tab: IllustrationTab): void {
    const { tabMain, viewCard, viewStory } = this.parts;
    tabMain.selected = tab;
    viewCard.visible = tab === IllustrationTab.Card;
    viewStory.visible = !viewCard.visible;
    if (viewCard.visible) this.cards.clearIllustrationNum();
  }

  private showRed(): void {
    this.parts.imgCardRed.visible = this.cards.getIllustrationNum().length > 0;
  }
}
