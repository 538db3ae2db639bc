import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CoinRainResultView } from './CoinRainResultView';
import { CoinRainView } from './CoinRainView';
import { GameHallController } from './GameHallController';
import { GameHelpView } from './GameHelpView';
import { GameLianLianKanView } from './GameLianLianKanView';
import { HallView } from './HallView';

screensOf(GameHallController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Hall, new HallView(UI_Popup));
  screens.register(ScreenId.HallLLK, new GameLianLianKanView(UI_Popup));
  screens.register(ScreenId.HallHelp, new GameHelpView(UI_Popup));
  screens.register(ScreenId.CoinRain, new CoinRainView(UI_Popup));
  screens.register(ScreenId.CoinRainResult, new CoinRainResultView(UI_Popup));
});
