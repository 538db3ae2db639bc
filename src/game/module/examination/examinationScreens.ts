import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ExaminationController } from './ExaminationController';
import { ExaminationEndView } from './ExaminationEndView';
import { ExaminationIntroductionView } from './ExaminationIntroductionView';
import { ExaminationLetterView } from './ExaminationLetterView';
import { ExaminationOpenView } from './ExaminationOpenView';
import { ExaminationResultView } from './ExaminationResultView';
import { ExaminationView } from './ExaminationView';
import { ExaminationWelcomeView } from './ExaminationWelcomeView';
import { OfflineAttrView } from './OfflineAttrView';

screensOf(ExaminationController, () => {
  const screens = UIManager.getInstance();
  const layer = UILayers.getInstance().UI_Popup;
  screens.register(ScreenId.Examination, new ExaminationView(layer));
  screens.register(ScreenId.ExaminationOpen, new ExaminationOpenView(layer));
  screens.register(ScreenId.ExaminationIntroduction, new ExaminationIntroductionView(layer));
  screens.register(ScreenId.ExaminationWelcome, new ExaminationWelcomeView(layer));
  screens.register(ScreenId.ExaminationResult, new ExaminationResultView(layer));
  screens.register(ScreenId.ExaminationLetter, new ExaminationLetterView(layer));
  screens.register(ScreenId.ExaminationEnd, new ExaminationEndView(layer));
  screens.register(ScreenId.OfflineAttr, new OfflineAttrView(layer));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Examination]: ExaminationView;
    [ScreenId.ExaminationOpen]: ExaminationOpenView;
    [ScreenId.ExaminationIntroduction]: ExaminationIntroductionView;
    [ScreenId.ExaminationWelcome]: ExaminationWelcomeView;
    [ScreenId.ExaminationResult]: ExaminationResultView;
    [ScreenId.ExaminationLetter]: ExaminationLetterView;
    [ScreenId.ExaminationEnd]: ExaminationEndView;
    [ScreenId.OfflineAttr]: OfflineAttrView;
  }
}
