import { GuideActionId } from '#app/guide/GuideActionId';
import { finger, happyMother, mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuidePk, [
  mother(100001, 537, { locator: 'Battle / MIDDLE_CENTER / viewDice', action_id: GuideActionId.PkDice }),
  mother(100002, 538, { locator: 'BattleSelect / MIDDLE_CENTER / cardBox / weakenCard', delay: 3500 }),
  mother(100003, 539, { hideMom: true }),
  finger(100004, 540, 'BattleSelect / MIDDLE_CENTER / btnChange'),
  mother(100005, 541, { delay: 2500, action_id: GuideActionId.PkStart }),
  mother(100006, 542, { locator: 'Battle / MIDDLE_CENTER / imgRound', delay: 1000 }),
  mother(100007, 543, { hideMom: true }),
  finger(100008, 544, 'Battle / MIDDLE_CENTER / spBt / cardBox / normalCard', { stop: true }),
  happyMother(100009, 545, { action_id: GuideActionId.PkEnd, save: true, stop: true }),
]);
