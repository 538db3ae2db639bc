import { GuideActionId } from '#app/guide/GuideActionId';
import { finger, happyMother, mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuideTeacher, [
  mother(160001, TextId.firstTeacherIsFree, { locator: 'StudyUp / MIDDLE_CENTER > imgBg', hideMom: true }),
  finger(160002, TextId.tapHire, 'StudyUp / MIDDLE_CENTER > btnUp', {
    action_id: GuideActionId.ShowTeacher,
    save: true,
    stop: true,
  }),
]);

featureGuide(GuideStep.FuncGuideTranscript, [
  mother(320001, TextId.columnShowsGoals, { locator: 'Transcript / MIDDLE_CENTER > HighestLv' }),
  happyMother(320002, TextId.levelByLevel, { save: true, stop: true }),
]);
