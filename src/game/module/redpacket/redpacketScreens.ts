/*
 * Builds the eleven screens around red packets and withdrawals and files them with UIManager, each
 * under its own ScreenId. The work sits in a callback given to screensOf together with
 * RedPacketController, so screensOf decides when the views are made. The declaration at the end
 * adds the same ids to the Screens interface, so that code typed by it gets the exact view class
 * for an id. That half exists for the compiler alone and registers nothing. A new screen therefore
 * needs a line in both lists, with the same id and class in each.
 */
import { screensOf } from '#app/base/screensOf';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { RedPacketController } from './RedPacketController';
import { RedPacketExchangeView } from './RedPacketExchangeView';
import { RedPacketFastOpenView } from './RedPacketFastOpenView';
import { RedPacketGroupView } from './RedPacketGroupView';
import { RedPacketOpenView } from './RedPacketOpenView';
import { RedPacketPlayTipsView } from './RedPacketPlayTipsView';
import { RedPacketStoryVisitView } from './RedPacketStoryVisitView';
import { RedPacketView } from './RedPacketView';
import { RedPacketVisitView } from './RedPacketVisitView';
import { WithdrawalDetailView } from './WithdrawalDetailView';
import { WithdrawalQuestionView } from './WithdrawalQuestionView';
import { WithdrawalView } from './WithdrawalView';

screensOf(RedPacketController, () => {
  const { UI_Popup, UI_Tips } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.RedPacketExchange, new RedPacketExchangeView(UI_Popup));
  screens.register(ScreenId.RedPacket, new RedPacketView(UI_Popup));
  screens.register(ScreenId.Withdrawal, new WithdrawalView(UI_Popup));
  screens.register(ScreenId.WithdrawalDetail, new WithdrawalDetailView(UI_Popup));
  screens.register(ScreenId.WithdrawalQuestion, new WithdrawalQuestionView(UI_Popup));
  screens.register(ScreenId.RedPacketPlayTips, new RedPacketPlayTipsView(UI_Popup));
  screens.register(ScreenId.RedPacketGroup, new RedPacketGroupView(UI_Popup));
  screens.register(ScreenId.RedPacketVisit, new RedPacketVisitView(UI_Popup));
  screens.register(ScreenId.RedPacketStoryVisit, new RedPacketStoryVisitView(UI_Popup));
  screens.register(ScreenId.RedPacketFastOpen, new RedPacketFastOpenView(UI_Popup));
  // The one view here that gets UI_Tips instead of UI_Popup, so it does not share a layer with the
  // popups from which it can be opened.
  screens.register(ScreenId.RedPacketOpen, new RedPacketOpenView(UI_Tips));
});

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.RedPacketExchange]: RedPacketExchangeView;
    [ScreenId.RedPacket]: RedPacketView;
    [ScreenId.Withdrawal]: WithdrawalView;
    [ScreenId.WithdrawalDetail]: WithdrawalDetailView;
    [ScreenId.WithdrawalQuestion]: WithdrawalQuestionView;
    [ScreenId.RedPacketPlayTips]: RedPacketPlayTipsView;
    [ScreenId.RedPacketGroup]: RedPacketGroupView;
    [ScreenId.RedPacketVisit]: RedPacketVisitView;
    [ScreenId.RedPacketStoryVisit]: RedPacketStoryVisitView;
    [ScreenId.RedPacketFastOpen]: RedPacketFastOpenView;
    [ScreenId.RedPacketOpen]: RedPacketOpenView;
  }
}
