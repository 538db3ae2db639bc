import { GuideActionId } from '#app/guide/GuideActionId';
import { happyMother, quiet } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FunGuideHolidayActivity, [
  happyMother(200001, TextId.newPuzzleUnlocked, {
    locator: 'Daily / MIDDLE_CENTER > vsMain > listActivity > item0',
    needClickLocator: true,
    save: true,
    stop: true,
  }),
]);

featureGuide(
  GuideStep.FuncGuideSign,
  [quiet(409601, GuideActionId.Sign, { save: true, stop: true })],
  [ScreenId.Daily],
);
