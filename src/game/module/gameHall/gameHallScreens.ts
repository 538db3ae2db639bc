import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { BabyRunSelectView } from './BabyRunSelectView';
import { BabyRunView } from './BabyRunView';
import { CoinRainResultView } from './CoinRainResultView';
import { CoinRainView } from './CoinRainView';
import { GameHallController } from './GameHallController';
import { GameHelpView } from './GameHelpView';
import { GameLianLianKanView } from './GameLianLianKanView';
import { HallView } from './HallView';
import { JiuGongPhotoView } from './JiuGongPhotoView';

screensOf(GameHallController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Hall, new HallView(UI_Popup));
  screens.register(ScreenId.HallLLK, new GameLianLianKanView(UI_Popup));
  screens.register(ScreenId.HallHelp, new GameHelpView(UI_Popup));
  screens.register(ScreenId.BabyRun, new BabyRunView(UI_Popup));
  screens.register(ScreenId.BabyRunSelect, new BabyRunSelectView(UI_Popup));
  screens.register(ScreenId.JIUGONGGE, new JiuGongPhotoView(UI_Popup));
  screens.register(ScreenId.CoinRain, new CoinRainView(UI_Popup));
  screens.register(ScreenId.CoinRainResult, new CoinRainResultView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Hall]: HallView;
    [ScreenId.HallLLK]: GameLianLianKanView;
    [ScreenId.HallHelp]: GameHelpView;
    [ScreenId.BabyRun]: BabyRunView;
    [ScreenId.BabyRunSelect]: BabyRunSelectView;
    [ScreenId.JIUGONGGE]: JiuGongPhotoView;
    [ScreenId.CoinRain]: CoinRainView;
    [ScreenId.CoinRainResult]: CoinRainResultView;
  }
}
