import { GuideActionId } from '#app/guide/GuideActionId';
import { finger, happyMother, mother, quiet } from '#app/guide/guideItems';
import { beginnersGuide } from '#app/guide/guides';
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
  mother(10001, 516, { delay: 1000 }),
  mother(10002, 517, { hideMom: true }),
  quiet(10003, GuideActionId.ShowDecoration),
  finger(10004, 518, 'Home / BOTTOM_CENTER > btnDecoration', {
    delay: 500,
    action_id: GuideActionId.ClickDecorate,
  }),
  finger(10005, 519, 'Decoration / MIDDLE_CENTER > vsMain / item0 > btnUp', {
    delay: 500,
    isDone: hasCot,
    save: true,
    action_id: GuideActionId.BuyBed,
  }),
  happyMother(10006, 520),
]);

beginnersGuide(GuideStep.GuideWork, [
  mother(20001, 521, { hideMom: true }),
  quiet(20002, GuideActionId.ShowWorking),
  finger(20003, 522, 'Home / BOTTOM_CENTER > btnWorking', { delay: 1000 }),
  mother(20004, 523),
  mother(20005, 524, { hideMom: true }),
  finger(20006, 525, 'Working / MIDDLE_CENTER > btnUp', { isDone: earnsAtLevel(1), save: true }),
  mother(20007, 526, { hideMom: true }),
  finger(20008, 527, 'Working / MIDDLE_CENTER > btnUp', { isDone: earnsAtLevel(2) }),
  happyMother(20009, 528, { action_id: GuideActionId.ShowWorkingComplete }),
]);

beginnersGuide(GuideStep.GuideFreeStudyItem, [
  mother(30001, 529, { locator: 'Home / TOP_CENTER > viewAttr', action_id: GuideActionId.ShowDecorateStudy }),
  mother(30002, 530, { delay: 500, hideMom: true }),
  finger(30003, undefined, 'Decoration / MIDDLE_CENTER > vsMain / item1 > item0 > item2', {
    action_id: GuideActionId.GetFreeStudyItem,
    isDone: hasPhone,
    isBrought: true,
    save: true,
  }),
]);

beginnersGuide(GuideStep.GuideUsePhone, [
  finger(40001, 532, `Home / TOP_LEFT > items > name_${TOY_PHONE}`, { delay: 1000 }),
  finger(40002, 533, 'StudyUse / MIDDLE_CENTER > btnStudy', { isDone: hasPlayed, save: true }),
]);

beginnersGuide(GuideStep.GuideAttr, [
  mother(50001, 534, { locator: 'Home / TOP_CENTER > viewAttr / listAttr > item1', save: true }),
  mother(50002, 535, { hideMom: true, action_id: GuideActionId.AddAttr }),
  finger(50003, 536, 'Home / BOTTOM_LEFT > viewMon', { delay: 1000, stop: true }),
]);
