import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { TranscriptDetailView } from './TranscriptDetailView';
import { TranscriptView } from './TranscriptView';
import { UpgradeController } from './UpgradeController';
import { UpgradeView } from './UpgradeView';

screensOf(UpgradeController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Transcript, new TranscriptView(UI_Popup));
  screens.register(ScreenId.TranscriptDetail, new TranscriptDetailView(UI_Popup));
  screens.register(ScreenId.Upgrade, new UpgradeView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Transcript]: TranscriptView;
    [ScreenId.TranscriptDetail]: TranscriptDetailView;
    [ScreenId.Upgrade]: UpgradeView;
  }
}
