import { GuideStep } from '#protocol/enums/GuideStep';
import { COT, TOY_PHONE } from '#protocol/guideGoods';
import { earnsAtLevel, hasFurniture, hasStudiedWith, hasStudyItem } from './deeds';
import { GuideActionId } from './GuideActionId';
import type { GuideItem } from './GuideItem';
import { finger, happyMother, mother, quiet } from './guideItems';

const FIRST_WORK = 1;

/** The first minutes of a new player: a bed, the first coins, a toy to learn with, the first study. */
export const newPlayerGuide: Readonly<Record<number, readonly GuideItem[]>> = {
  [GuideStep.GuideBuyBed]: [
    mother(10001, 516, { delay: 1000 }),
    mother(10002, 517, { hideMom: true }),
    quiet(10003, GuideActionId.ShowDecoration),
    finger(10004, 518, 'Home / BOTTOM_CENTER > btnDecoration', {
      delay: 500,
      action_id: GuideActionId.ClickDecorate,
    }),
    finger(10005, 519, 'Decoration / MIDDLE_CENTER > vsMain / item0 > btnUp', {
      delay: 500,
      isDone: hasFurniture(COT),
      save: true,
      action_id: GuideActionId.BuyBed,
    }),
    happyMother(10006, 520),
  ],
  [GuideStep.GuideWork]: [
    mother(20001, 521, { hideMom: true }),
    quiet(20002, GuideActionId.ShowWorking),
    finger(20003, 522, 'Home / BOTTOM_CENTER > btnWorking', { delay: 1000 }),
    mother(20004, 523),
    mother(20005, 524, { hideMom: true }),
    finger(20006, 525, 'Working / MIDDLE_CENTER > btnUp', { isDone: earnsAtLevel(FIRST_WORK, 1), save: true }),
    mother(20007, 526, { hideMom: true }),
    finger(20008, 527, 'Working / MIDDLE_CENTER > btnUp', { isDone: earnsAtLevel(FIRST_WORK, 2) }),
    happyMother(20009, 528, { action_id: GuideActionId.ShowWorkingComplete }),
  ],
  [GuideStep.GuideFreeStudyItem]: [
    mother(30001, 529, { locator: 'Home / TOP_CENTER > viewAttr', action_id: GuideActionId.ShowDecorateStudy }),
    mother(30002, 530, { delay: 500, hideMom: true }),
    finger(30003, undefined, 'Decoration / MIDDLE_CENTER > vsMain / item1 > item0 > item2', {
      action_id: GuideActionId.GetFreeStudyItem,
      isDone: hasStudyItem(TOY_PHONE),
      isBrought: true,
      save: true,
    }),
  ],
  [GuideStep.GuideUsePhone]: [
    finger(40001, 532, `Home / TOP_LEFT > items > name_${TOY_PHONE}`, { delay: 1000 }),
    finger(40002, 533, 'StudyUse / MIDDLE_CENTER > btnStudy', { isDone: hasStudiedWith(TOY_PHONE), save: true }),
  ],
  [GuideStep.GuideAttr]: [
    mother(50001, 534, { locator: 'Home / TOP_CENTER > viewAttr / listAttr > item1', save: true }),
    mother(50002, 535, { hideMom: true, action_id: GuideActionId.AddAttr }),
    finger(50003, 536, 'Home / BOTTOM_LEFT > viewMon', { delay: 1000, stop: true }),
  ],
};
