import { finger } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(
  GuideStep.FunGuideHolidayActivity,
  [finger(2001, 546, 'Daily / MIDDLE_CENTER / vsMain > listActivity > item0', { save: true, stop: true })],
  [ScreenId.Daily, ScreenId.ActivityDetail],
);
