import { mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuideFriend, [
  mother(512001, TextId.challengeAnyPlayer, {
    locator: 'Pk / MIDDLE_CENTER > listPk > btnBattle',
    isAutoNext: 5,
    save: true,
    stop: true,
  }),
]);
