import { CommonRewardView } from '#app/dialog/CommonRewardView';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AvatarReplaceView } from '#game/module/setting/AvatarReplaceView';
import { FatherDayView } from '#game/module/setting/FatherDayView';
import { ImageDetailView } from '#game/module/setting/ImageDetailView';
import { InterstitialAdView } from '#game/module/setting/InterstitialAdView';
import { NormalStoryView } from '#game/module/setting/NormalStoryView';
import { RestartView } from '#game/module/setting/RestartView';
import { SettingLanguageView } from '#game/module/setting/SettingLanguageView';
import { SettingView } from '#game/module/setting/SettingView';
import { ShotSaveView } from '#game/module/setting/ShotSaveView';
import { GmTipView } from '#game/module/testPanel/GmTipView';
import { AdditionalRewardView } from '#game/module/trash/AdditionalRewardView';
import { AutoTrashView } from '#game/module/trash/AutoTrashView';
import { OfflineIncomeView } from '#game/module/working/OfflineIncomeView';
import { AuthView } from '#session/AuthView';
import { ExchangeCodeView } from '#session/ExchangeCodeView';
import { AgeRobotView } from './AgeRobotView';
import { EnergyTipsView } from './EnergyTipsView';
import { HalfRecommendView } from './HalfRecommendView';
import { StudyUseView } from './StudyUseView';

/** The screens that belong to no feature of their own. */
export function registerHomeScreens(): void {
  const { UI_Popup, UI_Tips } = UILayers.getInstance();
  const screens = UIManager.getInstance();
  screens.register(ScreenId.ExchangeCode, new ExchangeCodeView(UI_Popup));
  screens.register(ScreenId.Auth, new AuthView(UI_Popup));
  screens.register(ScreenId.CommonReward, new CommonRewardView(UI_Popup));
  screens.register(ScreenId.AdditionalReward, new AdditionalRewardView(UI_Popup));
  screens.register(ScreenId.AutoTrash, new AutoTrashView(UI_Popup));
  screens.register(ScreenId.Offline, new OfflineIncomeView(UI_Popup));
  screens.register(ScreenId.StudyUse, new StudyUseView(UI_Popup));
  screens.register(ScreenId.EnergyTips, new EnergyTipsView(UI_Popup));
  screens.register(ScreenId.AgeRobot, new AgeRobotView(UI_Popup));
  screens.register(ScreenId.HalfRecommend, new HalfRecommendView(UI_Popup));
  screens.register(ScreenId.GmTip, new GmTipView(UI_Popup));
  screens.register(ScreenId.Setting, new SettingView(UI_Popup));
  screens.register(ScreenId.LanguageSetting, new SettingLanguageView(UI_Popup));
  screens.register(ScreenId.AvatarReplace, new AvatarReplaceView(UI_Popup));
  screens.register(ScreenId.ShotSave, new ShotSaveView(UI_Popup));
  screens.register(ScreenId.FatherDay, new FatherDayView(UI_Tips));
  screens.register(ScreenId.Restart, new RestartView(UI_Popup));
  screens.register(ScreenId.NormalStory, new NormalStoryView(UI_Popup));
  screens.register(ScreenId.ImageDetail, new ImageDetailView(UI_Popup));
  screens.register(ScreenId.InterstitialAd, new InterstitialAdView(UI_Popup));
}

declare module '#app/screen/ScreenViews' {
  interface Screens {
    [ScreenId.ExchangeCode]: ExchangeCodeView;
    [ScreenId.Auth]: AuthView;
    [ScreenId.CommonReward]: CommonRewardView;
    [ScreenId.AdditionalReward]: AdditionalRewardView;
    [ScreenId.AutoTrash]: AutoTrashView;
    [ScreenId.Offline]: OfflineIncomeView;
    [ScreenId.StudyUse]: StudyUseView;
    [ScreenId.EnergyTips]: EnergyTipsView;
    [ScreenId.AgeRobot]: AgeRobotView;
    [ScreenId.HalfRecommend]: HalfRecommendView;
    [ScreenId.GmTip]: GmTipView;
    [ScreenId.Setting]: SettingView;
    [ScreenId.LanguageSetting]: SettingLanguageView;
    [ScreenId.AvatarReplace]: AvatarReplaceView;
    [ScreenId.ShotSave]: ShotSaveView;
    [ScreenId.FatherDay]: FatherDayView;
    [ScreenId.Restart]: RestartView;
    [ScreenId.NormalStory]: NormalStoryView;
    [ScreenId.ImageDetail]: ImageDetailView;
    [ScreenId.InterstitialAd]: InterstitialAdView;
  }
}
