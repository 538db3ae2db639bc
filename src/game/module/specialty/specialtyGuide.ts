import { finger, happyMother, mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuideSpecialty, [
  mother(204801, TextId.tryTalentCourses),
  mother(204802, TextId.talentsBringBonuses),
  mother(204803, TextId.takeOneToThreeCourses, { hideMom: true }),
  finger(204804, TextId.tapAddCourse, 'Specialty / MIDDLE_CENTER > list > item0 / btnAdd'),
  mother(204805, TextId.coursesShapeCareer),
  mother(204806, TextId.chooseWantedCourse, { hideMom: true }),
  finger(204807, TextId.tapTalent, 'SelectCourse / MIDDLE_CENTER > list', { waitEvent: true }),
  mother(204808, TextId.studyGroupShortensTraining, { hideMom: true }),
  finger(204809, undefined, 'SelectFriend > bgMask', { hideFinger: true, waitEvent: true }),
  happyMother(2048010, TextId.courseIsReady, { save: true }),
  mother(2048011, TextId.letClassBegin, { hideMom: true }),
  finger(2048012, TextId.tapBeginClass, 'Specialty / MIDDLE_CENTER > btnStart'),
  mother(2048013, TextId.trainingHasBegun, { delay: 1000 }),
  mother(2048014, TextId.holdToSpeedUp, { hideMom: true }),
  finger(2048015, TextId.holdSpeedUpButton, 'Train / MIDDLE_CENTER > btnSpeed', {
    needClickLocator: false,
    stop: true,
  }),
]);
