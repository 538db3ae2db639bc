import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RankController } from './RankController';
import { RankView } from './RankView';

screensOf(RankController, () => {
  UIManager.getInstance().register(ScreenId.Rank, new RankView(UILayers.getInstance().UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Rank]: RankView;
  }
}
