import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { ClothesUI } from '#ui/skin/clothes/ClothesUI';
import { ClothesController } from './ClothesController';
import { bonusesOf } from './clothesRules';

const BONUS_HEIGHT = 36;

/** The wardrobe: outfits of every stage so far, tried on before the mirror. */
export class ClothesView extends BaseView<typeof ClothesUI> {
  override readonly fillsScreen = true;
  /** Place of the chosen stage among the tabs. */
  private curTabIndex = -1;

  constructor(layer: UILayer) {
    super(layer, ClothesUI);
  }

  override getResources(): ResourceList {
    return ['clothes/wall.png', 'clothes.json', `clothesIcon/stage${ownPlayer().getStage()}.json`];
  }

  private get controller() {
    return ClothesController.getInstance();
  }

  override initUI(): void {
    super.initUI();
    const { listTab, listClothes, listReward, btnTips, btnClose, aniClothes } = this.ui.MIDDLE_CENTER;
    listTab.render = (tab, stage, index) =>
      tab.init(index === this.curTabIndex, stage, stage.stage_id > ownPlayer().getStage());
    listReward.render = (cell, { type, points }) => {
      cell.imgAttr.skin = GameUtil.getRewardSkinByType(type);
      cell.labNum.text = `+${points}`;
    };
    fitToScreen(listClothes, (_width, height) => listClothes.resize(listClothes.width, height / 2 - listClothes.y));

    const leave = () => this.leave();
    this.whileOpen(this.ui.bgMask.onTap(leave));
    this.whileOpen(btnClose.onTap(leave));
    this.whileOpen(btnTips.onTap(() => UIManager.getInstance().open(ScreenId.ClothesTips)));
    this.whileOpen(listTab.onItemTap((stage, index) => this.chooseStage(stage, index)));
    this.whileOpen(aniClothes.onEnd(() => this.dress()));
    this.whileOpen(
      listClothes.onScroll((position) => {
        // The finger of a guide points at a cell, which has to stay where it is.
        if (position !== 0 && GuideDirector.getInstance().isRunning) listClothes.scroll = 0;
      }),
    );
    this.listen(EventName.Relogin, () => this.changeBack());
    this.listen(EventName.UpdateChip, () => this.showChips());
    this.listen(EventName.RefreshClothes, () => this.showList());
    this.listen([EventName.WearClothes, EventName.TryWearClothes], (id: number) => this.updateRole(id));
    this.listen(EventName.SPECIAL_TIME, (time: string) => listClothes.cellAt(0)?.showTime(time));
    PlatformManager.getInstance().getSdk().showBanner();
    PlatformManager.getInstance().getSdk().showInterstitialAd();
  }

  override open(): void {
    const stages = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ROOM_TYPE) ?? [];
    // The outfit on offer may be one that he has just outgrown.
    this.curTabIndex = (this.controller.getSpecialClothes()?.stage_id ?? ownPlayer().getStage()) - 1;
    this.ui.MIDDLE_CENTER.listTab.items = stages;
    this.showList();
    this.updateRole(ownPlayer().getClothesId(), false);
    this.showChips();
    GuideController.getInstance().checkFuncGuideAndRun(GuideStep.FunGuideClothes);
    this.controller.updateShow();
  }

  /** Another full screen that follows keeps the home's controls away. */
  override close(withHome = true): void {
    PlatformManager.getInstance().getSdk().hideBanner();
    if (withHome) EventCenter.event(EventName.HomeUIShow);
  }

  private leave(): void {
    this.controller.getModel().setOldState();
    this.controller.updateShow();
    UIManager.getInstance().close(ScreenId.Clothes);
  }

  private chooseStage({ stage_id }: Tables['room_type'], index: number): void {
    if (index === this.curTabIndex) return;
    if (stage_id > ownPlayer().getStage()) {
      GameUtil.flyTipsByKey(TextId.stageNotReached);
      return;
    }
    this.curTabIndex = index;
    this.ui.MIDDLE_CENTER.listTab.refresh();
    this.ui.MIDDLE_CENTER.listClothes.scroll = 0;
    this.showList();
  }

  private showList(): void {
    const { listTab, listClothes } = this.ui.MIDDLE_CENTER;
    const stage = listTab.items[this.curTabIndex]?.stage_id ?? 0;
    listClothes.items = this.controller.getModel().getWardrobe(stage, this.controller.getSpecialClothes());
    this.showTryOn();
  }

  private showChips(): void {
    this.ui.MIDDLE_CENTER.fontChipNum.value = GameUtil.convertNum(ownPlayer().getChip());
  }

  // ---- the child before the mirror ----

  /** The outfit that the child wears here. */
  private shown?: Tables['clothes_type'];

  updateRole(id: number, isAnimated = true): void {
    const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, id);
    if (!row) return;
    const { imgRole, aniClothes, aniLight } = this.ui.MIDDLE_CENTER;
    this.shown = row;
    this.showTryOn();
    if (!isAnimated) {
      this.showOutfit(row);
      return;
    }
    aniLight.stop();
    imgRole.skin = '';
    aniClothes.play();
  }

  /** The answer to a change of clothes may have got lost. */
  private changeBack(): void {
    this.showList();
    if (!this.ui.MIDDLE_CENTER.tipsBuy.visible) this.updateRole(ownPlayer().getClothesId(), false);
  }

  private showTryOn(): void {
    const isTryOn = this.shown !== undefined && !this.controller.getModel().getClothesIsOwn(this.shown.id);
    this.ui.MIDDLE_CENTER.tipsBuy.visible = isTryOn;
  }

  /** The cloud in which he changed is gone. */
  private dress(): void {
    if (!this.shown) return;
    this.showOutfit(this.shown);
    this.ui.MIDDLE_CENTER.aniLight.play();
    AudioManager.getInstance().playSound(SoundName.BUILDED);
  }

  private showOutfit(row: Tables['clothes_type']): void {
    const { imgRole, labStage, listReward, plateReward } = this.ui.MIDDLE_CENTER;
    imgRole.skin = `stage${row.stage_id}/action/${row.try_img}`;
    labStage.text = row.stage_desc;
    const bonuses = bonusesOf(row);
    listReward.items = bonuses;
    const height = bonuses.length * BONUS_HEIGHT;
    plateReward.visible = height > 0;
    plateReward.place({ y: listReward.y - height - 8, h: height + 16 });
  }
}
