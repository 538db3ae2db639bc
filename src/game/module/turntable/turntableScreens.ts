import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { EnergyRewardView } from './EnergyRewardView';
import { NewTurntableView } from './NewTurntableView';
import { TurntableController } from './TurntableController';
import { TurntableView } from './TurntableView';

screensOf(TurntableController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.TurnTable, new TurntableView(UI_Popup));
  screens.register(ScreenId.NewTurnTable, new NewTurntableView(UI_Popup));
  screens.register(ScreenId.EnergyReward, new EnergyRewardView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.TurnTable]: TurntableView;
    [ScreenId.NewTurnTable]: NewTurntableView;
    [ScreenId.EnergyReward]: EnergyRewardView;
  }
}
