import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ClothesController } from './ClothesController';
import { ClothesDescView } from './ClothesDescView';
import { ClothesDetailView } from './ClothesDetailView';
import { ClothesRewardView } from './ClothesRewardView';
import { ClothesTipsView } from './ClothesTipsView';
import { ClothesView } from './ClothesView';

screensOf(ClothesController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.ClothesDesc, new ClothesDescView(UI_Popup));
  screens.register(ScreenId.Clothes, new ClothesView(UI_Popup));
  screens.register(ScreenId.ClothesTips, new ClothesTipsView(UI_Popup));
  screens.register(ScreenId.ClothesDetail, new ClothesDetailView(UI_Popup));
  screens.register(ScreenId.ClothesChipReward, new ClothesRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.ClothesDesc]: ClothesDescView;
    [ScreenId.Clothes]: ClothesView;
    [ScreenId.ClothesTips]: ClothesTipsView;
    [ScreenId.ClothesDetail]: ClothesDetailView;
    [ScreenId.ClothesChipReward]: ClothesRewardView;
  }
}
