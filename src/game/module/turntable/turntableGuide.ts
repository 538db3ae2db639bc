import { GuideActionId } from '#app/guide/GuideActionId';
import { quiet } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(
  GuideStep.FuncGuideTurntable,
  [quiet(8192001, GuideActionId.ShowTurntable, { save: true, stop: true })],
  [ScreenId.TurnTable],
);
