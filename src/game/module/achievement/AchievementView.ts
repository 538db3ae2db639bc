import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { CardController } from '#game/module/card/CardController';
import { PlatformManager } from '#platform/PlatformManager';
import { CardFace } from '#protocol/enums/CardFace';
import { GuideStep } from '#protocol/enums/GuideStep';
import { IllustrationTab } from '#protocol/enums/IllustrationTab';
import { AchievementUI } from '#ui/skin/achievement/AchievementUI';
import { AchievementController } from './AchievementController';

const [DAILY_TASKS, ACHIEVEMENTS] = [0, 1];

/** Today's tasks and the achievements of the child's stage. */
export class AchievementView extends BaseView<typeof AchievementUI> {
  override readonly fillsScreen = true;
  /** The page that was shown when the screen was closed. */
  private lastIndex = -1;

  constructor(layer: UILayer) {
    super(layer, AchievementUI);
    this.setResources(['achievement/room.png', 'achievement/father.png']);
  }

  private get model() {
    return AchievementController.getInstance().getModel();
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, btnIllustration, tabMain } = this.parts;
    this.ui.TOP_LEFT.viewCoinAndFlower.setFlowerEffect(true);
    this.closeBy(btnClose);
    this.whileOpen(
      btnIllustration.onTap(() => UIManager.getInstance().open(ScreenId.Illustration, null, IllustrationTab.Card)),
    );
    this.whileOpen(tabMain.onSelect((page) => this.showPage(page)));
    this.listen([EventName.AchievementRed, EventName.DailyTaskRed, EventName.IllustrationRed], () =>
      this.showRedDots(),
    );
    this.listen(EventName.GetCardEffect, (card: Tables['card_type']) => this.showCard(card));
    this.listen(EventName.ILL_UNLOCK, () => {
      btnIllustration.visible = true;
    });
    btnIllustration.visible = GuideController.getInstance()
      .getModel()
      .getGuideIsCompleteById(GuideStep.FuncGuideIllustration);
    PlatformManager.getInstance().getSdk().showInterstitialAd();
  }

  /** Without a page it opens where something can be claimed, or where it was closed. */
  override open(page = -1): void {
    const { item0, item1 } = this.parts.vsMain;
    this.showRedDots();
    item1.init();
    item0.init();
    this.showPage(page >= 0 ? page : this.firstPage);
  }

  override close(isHomeBack = true): void {
    this.lastIndex = this.parts.vsMain.selected;
    if (isHomeBack) EventCenter.event(EventName.HomeUIShow);
  }

  /** The lists go down to the lower edge of the screen. */
  override onResize(): void {
    super.onResize();
    if (!this.view) return;
    const { vsMain } = this.parts;
    const height = ScreenAdapter.ins.uiScreenHeight / 2 - vsMain.y;
    for (const { listData } of [vsMain.item0, vsMain.item1]) listData.resize(listData.width, height - listData.y);
  }

  private get firstPage(): number {
    if (this.model.getDailyTaskRed()) return DAILY_TASKS;
    if (this.model.getAchievementRed()) return ACHIEVEMENTS;
    return Math.max(DAILY_TASKS, this.lastIndex);
  }

  private showPage(page: number): void {
    this.parts.tabMain.selected = page;
    this.parts.vsMain.selected = page;
  }

  private showRedDots(): void {
    const { taskRed, achiRed, btnIllustration } = this.parts;
    taskRed.visible = this.model.getDailyTaskRed();
    achiRed.visible = this.model.getAchievementRed();
    btnIllustration.illustrationRed.visible = CardController.getInstance().getModel().getIllustrationNum().length > 0;
  }

  /** A new card flies to the album. */
  private showCard({ id }: Tables['card_type']): void {
    this.parts.newCard.viewCard.init(id, CardFace.Open);
    this.ui.ani1.play();
  }
}
