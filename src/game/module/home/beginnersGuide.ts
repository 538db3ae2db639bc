import { GuideActionId } from '#app/guide/GuideActionId';
import { finger, happyMother, mother, quiet } from '#app/guide/guideItems';
import { beginnersGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { WorkingController } from '#game/module/working/WorkingController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { COT, TOY_PHONE } from '#protocol/guideGoods';

// The first minutes of a new player: a bed, the first coins, a toy to learn with, the first study.

const FIRST_WORK = 1;

const room = () => DecorationController.getInstance().getModel();
const hasCot = () => room().getBulidLv(COT) > 0;
const hasPhone = () => (room().getBuildInfoByBuildId(TOY_PHONE)?.buy ?? 0) > 0;
const hasPlayed = () => (room().getBuildInfoByBuildId(TOY_PHONE)?.used ?? 0) > 0;
const earnsAtLevel = (level: number) => () =>
  (WorkingController.getInstance().getModel().getWorkInfoById(FIRST_WORK)?.lv ?? 0) >= level;

beginnersGuide(GuideStep.GuideBuyBed, [
  mother(10001, TextId.buyHimACot, { delay: 1000 }),
  mother(10002, TextId.furnitureIsInDecoration, { hideMom: true }),
  quiet(10003, GuideActionId.ShowDecoration),
  finger(10004, TextId.tapDecoration, 'Home / BOTTOM_CENTER > btnDecoration', {
    delay: 500,
    action_id: GuideActionId.ClickDecorate,
  }),
  finger(10005, TextId.tapPrice, 'Decoration / MIDDLE_CENTER > vsMain / item0 > btnUp', {
    delay: 500,
    isDone: hasCot,
    save: true,
    action_id: GuideActionId.BuyBed,
  }),
  happyMother(10006, TextId.cotHasArrived),
]);

beginnersGuide(GuideStep.GuideWork, [
  mother(20001, TextId.earnMilkMoney, { hideMom: true }),
  quiet(20002, GuideActionId.ShowWorking),
  finger(20003, TextId.tapEarn, 'Home / BOTTOM_CENTER > btnWorking', { delay: 1000 }),
  mother(20004, TextId.posesEarnCoins),
  mother(20005, TextId.unlockFirstPose, { hideMom: true }),
  finger(20006, TextId.tapUnlock, 'Working / MIDDLE_CENTER > btnUp', { isDone: earnsAtLevel(1), save: true }),
  mother(20007, TextId.firstUpgradesAreFree, { hideMom: true }),
  finger(20008, TextId.tapUpgrade, 'Working / MIDDLE_CENTER > btnUp', {
    // On a slow line an impatient tap may have done it already, and the next level is beyond his means.
    isPossible: () => !earnsAtLevel(2)(),
    isDone: earnsAtLevel(2),
  }),
  happyMother(20009, TextId.coinsComeByThemselves, { action_id: GuideActionId.ShowWorkingComplete }),
]);

beginnersGuide(GuideStep.GuideFreeStudyItem, [
  mother(30001, TextId.studyRaisesAttributes, {
    locator: 'Home / TOP_CENTER > viewAttr',
    action_id: GuideActionId.ShowDecorateStudy,
  }),
  mother(30002, TextId.studyNeedsItems, { delay: 500, hideMom: true }),
  finger(30003, undefined, 'Decoration / MIDDLE_CENTER > vsMain / item1 > item0 > item2', {
    action_id: GuideActionId.GetFreeStudyItem,
    isDone: hasPhone,
    isBrought: true,
    save: true,
  }),
]);

beginnersGuide(GuideStep.GuideUsePhone, [
  finger(40001, TextId.tapToyPhone, `Home / TOP_LEFT > items > name_${TOY_PHONE}`, { delay: 1000 }),
  finger(40002, TextId.tapStudy, 'StudyUse / MIDDLE_CENTER > btnStudy', { isDone: hasPlayed, save: true }),
]);

beginnersGuide(GuideStep.GuideAttr, [
  mother(50001, TextId.wisdomHasGrown, { locator: 'Home / TOP_CENTER > viewAttr / listAttr > item1', save: true }),
  mother(50002, TextId.nowItIsYourTurn, { hideMom: true, action_id: GuideActionId.AddAttr }),
  finger(50003, TextId.tapForNextTask, 'Home / BOTTOM_LEFT > viewMon', { delay: 1000, stop: true }),
]);
