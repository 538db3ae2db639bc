import { GuideActionId } from '#app/guide/GuideActionId';
import { finger, happyMother, mother } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { GuideStep } from '#protocol/enums/GuideStep';

featureGuide(GuideStep.FuncGuidePk, [
  mother(100001, TextId.battleDrawsTheme, {
    locator: 'Battle / MIDDLE_CENTER / viewDice',
    action_id: GuideActionId.PkDice,
  }),
  mother(100002, TextId.otherCardsAreWeakened, {
    locator: 'BattleSelect / MIDDLE_CENTER / cardBox / weakenCard',
    delay: 3500,
  }),
  mother(100003, TextId.threeSwapsAreFree, { hideMom: true }),
  finger(100004, TextId.tapShowOthers, 'BattleSelect / MIDDLE_CENTER / btnChange'),
  mother(100005, TextId.tapAnywhereToBegin, { delay: 2500, action_id: GuideActionId.PkStart }),
  mother(100006, TextId.battleHasFiveRounds, { locator: 'Battle / MIDDLE_CENTER / imgRound', delay: 1000 }),
  mother(100007, TextId.playWisdomCard, { hideMom: true }),
  finger(100008, TextId.tapWisdomCard, 'Battle / MIDDLE_CENTER / spBt / cardBox / normalCard', { stop: true }),
  happyMother(100009, TextId.attackNow, { action_id: GuideActionId.PkEnd, save: true, stop: true }),
]);
