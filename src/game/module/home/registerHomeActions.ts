import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { BEAR_SUIT, TOY_PHONE } from '#protocol/guideGoods';

/** What the guides have the home screen do. */
export function registerHomeActions(): void {
  const actions: Partial<Record<GuideActionId, () => void>> = {
    [GuideActionId.ClickDecorate]: () => showPage(DecorationPage.Bedroom),
    [GuideActionId.ShowWorkingComplete]: () => UIManager.getInstance().close(ScreenId.Working),
    [GuideActionId.ShowDecorateStudy]: () => {
      showPage(DecorationPage.Study);
      EventCenter.event(EventName.HomeUIShow);
      UIManager.getInstance().open(ScreenId.Decoration);
    },
    [GuideActionId.GetFreeStudyItem]: () => {
      DecorationController.getInstance().reqBuyLearn(0, PurchaseType.Coin, TOY_PHONE);
      UIManager.getInstance().close(ScreenId.Decoration);
    },
    [GuideActionId.AddAttr]: () => {
      EventCenter.event(EventName.NewGuideEnd);
      GameUtil.flyTipsByKey(TextId.journeyBegins);
      playDisplay();
    },
    [GuideActionId.GetFreeClothes]: () => ClothesController.getInstance().reqGetClothes(BEAR_SUIT),
    [GuideActionId.ShowIll]: () => {
      playDisplay();
      EventCenter.event(EventName.ILL_UNLOCK);
    },
    [GuideActionId.ShowFriend]: () => {
      EventCenter.event(EventName.GuideShowFriend);
      playDisplay();
    },
  };
  for (const [id, callback] of Object.entries(actions)) {
    GuideDirector.getInstance().rigisterActionInfo({ action_id: Number(id), callback });
  }
}

function showPage(page: DecorationPage): void {
  const decoration = DecorationController.getInstance().getModel();
  decoration.setPageIndex(page);
  decoration.setPageValue(page, 0);
}

function playDisplay(): void {
  AudioManager.getInstance().playSound(SoundName.BTN_DISPLAY);
}
