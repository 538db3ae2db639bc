import { finger, happyMother, mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuideSpecialty, [
  mother(204801, 567),
  mother(204802, 568),
  mother(204803, 569, { hideMom: true }),
  finger(204804, 570, 'Specialty / MIDDLE_CENTER > list > item0 / btnAdd'),
  mother(204805, 571),
  mother(204806, 572, { hideMom: true }),
  finger(204807, 573, 'SelectCourse / MIDDLE_CENTER > list', { waitEvent: true }),
  mother(204808, 574, { hideMom: true }),
  finger(204809, undefined, 'SelectFriend > bgMask', { hideFinger: true, waitEvent: true }),
  happyMother(2048010, 575, { save: true }),
  mother(2048011, 576, { hideMom: true }),
  finger(2048012, 577, 'Specialty / MIDDLE_CENTER > btnStart'),
  mother(2048013, 578, { delay: 1000 }),
  mother(2048014, 579, { hideMom: true }),
  finger(2048015, 580, 'Train / MIDDLE_CENTER > btnSpeed', { needClickLocator: false, stop: true }),
]);
