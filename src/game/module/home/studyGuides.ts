import { GuideActionId } from '#app/guide/GuideActionId';
import { finger, happyMother, mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuideTeacher, [
  mother(160001, 561, { locator: 'StudyUp / MIDDLE_CENTER > imgBg', hideMom: true }),
  finger(160002, 562, 'StudyUp / MIDDLE_CENTER > btnUp', {
    action_id: GuideActionId.ShowTeacher,
    save: true,
    stop: true,
  }),
]);

featureGuide(GuideStep.FuncGuideTranscript, [
  mother(320001, 563, { locator: 'Transcript / MIDDLE_CENTER > HighestLv' }),
  happyMother(320002, 564, { save: true, stop: true }),
]);
