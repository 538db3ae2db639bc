import { GuideActionId } from '#app/guide/GuideActionId';
import { quiet } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(
  GuideStep.FuncGuideSocialIcon,
  [quiet(256001, GuideActionId.ShowFriend, { save: true, stop: true })],
  [ScreenId.Pk, ScreenId.FriendIndexLayer],
);
