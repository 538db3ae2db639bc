import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CardController } from './CardController';
import { CardRewardView } from './CardRewardView';
import { FeatureIllustrationView } from './FeatureIllustrationView';
import { IllustrationDetailView } from './IllustrationDetailView';
import { IllustrationView } from './IllustrationView';
import { ShareRewardView } from './ShareRewardView';

screensOf(CardController, () => {
  const { UI_Popup, UI_Tips } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.CardReward, new CardRewardView(UI_Popup));
  screens.register(ScreenId.Illustration, new IllustrationView(UI_Popup));
  screens.register(ScreenId.IllustrationDetail, new IllustrationDetailView(UI_Popup));
  screens.register(ScreenId.FeatureIllustration, new FeatureIllustrationView(UI_Popup));
  screens.register(ScreenId.ShareReward, new ShareRewardView(UI_Tips));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.CardReward]: CardRewardView;
    [ScreenId.Illustration]: IllustrationView;
    [ScreenId.IllustrationDetail]: IllustrationDetailView;
    [ScreenId.FeatureIllustration]: FeatureIllustrationView;
    [ScreenId.ShareReward]: ShareRewardView;
  }
}
