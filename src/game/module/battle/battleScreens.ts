import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { BattleController } from './BattleController';
import { BattleCritView } from './BattleCritView';
import { BattleResultView } from './BattleResultView';
import { BattleSelectAttrView } from './BattleSelectAttrView';
import { BattleSelectCardView } from './BattleSelectCardView';
import { BattleView } from './BattleView';

screensOf(BattleController, () => {
  const { UI_Popup } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.Battle, new BattleView(UI_Popup));
  screens.register(ScreenId.BattleResult, new BattleResultView(UI_Popup));
  screens.register(ScreenId.BattleSelectCard, new BattleSelectCardView(UI_Popup));
  screens.register(ScreenId.BattleCrit, new BattleCritView(UI_Popup));
  screens.register(ScreenId.BattleSelectAttr, new BattleSelectAttrView(UI_Popup));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.Battle]: BattleView;
    [ScreenId.BattleResult]: BattleResultView;
    [ScreenId.BattleSelectCard]: BattleSelectCardView;
    [ScreenId.BattleCrit]: BattleCritView;
    [ScreenId.BattleSelectAttr]: BattleSelectAttrView;
  }
}
