import { GuideActionId } from '#app/guide/GuideActionId';
import { mother, quiet } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(
  GuideStep.FuncGuideStrategyNpc,
  [
    quiet(640001, GuideActionId.ShowMap),
    mother(640002, TextId.heCanMeetFriends, {
      locator: 'Home / TOP_CENTER > viewMap',
      delay: 1000,
      needClickLocator: true,
      save: true,
      stop: true,
    }),
  ],
  [ScreenId.NpcMap],
);
