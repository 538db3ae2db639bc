import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';
import { BEAR_SUIT } from '#protocol/guideGoods';
import { fitsOutfit, hasOutfit, isOut } from './deeds';
import { GuideActionId } from './GuideActionId';
import { type GuideItem, GuideViewType } from './GuideItem';
import { finger, happyMother, mother, quiet, story } from './guideItems';

/** Each explains a feature when the player comes to it. Every one ends on a `stop` and saves its flag once. */
export const functionGuides: Readonly<Record<number, readonly GuideItem[]>> = {
  [GuideStep.FuncGuidePk]: [
    mother(100001, 537, { locator: 'Battle / MIDDLE_CENTER / viewDice', action_id: GuideActionId.PkDice }),
    mother(100002, 538, { locator: 'BattleSelect / MIDDLE_CENTER / cardBox / weakenCard', delay: 3500 }),
    mother(100003, 539, { hideMom: true }),
    finger(100004, 540, 'BattleSelect / MIDDLE_CENTER / btnChange'),
    mother(100005, 541, { delay: 2500, action_id: GuideActionId.PkStart }),
    mother(100006, 542, { locator: 'Battle / MIDDLE_CENTER / imgRound', delay: 1000 }),
    mother(100007, 543, { hideMom: true }),
    finger(100008, 544, 'Battle / MIDDLE_CENTER / spBt / cardBox / normalCard', { stop: true }),
    happyMother(100009, 545, { action_id: GuideActionId.PkEnd, save: true, stop: true }),
  ],
  [GuideStep.FunGuideHolidayActivity]: [
    happyMother(200001, 546, {
      locator: 'Daily / MIDDLE_CENTER / vsMain > listActivity > item0',
      needClickLocator: true,
      save: true,
      stop: true,
    }),
  ],
  [GuideStep.FunGuideClothes]: [
    { id: 400001, viewType: GuideViewType.EmergencyGuide, word: 547 },
    finger(400002, 548, 'Home / MIDDLE_RIGHT > boxEmergency > emergencyGuide', { delay: 500 }),
    story(400003, 90007, {
      action_id: GuideActionId.GetFreeClothes,
      isDone: hasOutfit(BEAR_SUIT),
      isBrought: true,
      save: true,
    }),
    { id: 400004, viewType: GuideViewType.ClothesReward },
    quiet(400005, GuideActionId.ShowClothes),
    happyMother(400006, 549, { locator: 'Home / TOP_CENTER > viewClothes', delay: 1000, needClickLocator: true }),
    mother(400007, 550, { isPossible: fitsOutfit(BEAR_SUIT), hideMom: true }),
    finger(400008, 551, `Clothes / MIDDLE_CENTER > listClothes > item${BEAR_SUIT} / btnUse`, {
      isPossible: fitsOutfit(BEAR_SUIT),
    }),
    story(400009, 90009, { isPossible: fitsOutfit(BEAR_SUIT), stop: true }),
  ],
  [GuideStep.FuncGuideOut]: [
    story(800001, 90006, { action_id: GuideActionId.ShowOut }),
    mother(800002, 552, { delay: 1000, hideMom: true }),
    finger(800003, 553, 'Home / BOTTOM_RIGHT > btnOut'),
    mother(800004, 554, { delay: 1000, hideMom: true, action_id: GuideActionId.ShowOutTime }),
    finger(800005, 555, 'GuideOut / MIDDLE_CENTER > boxOut', { isDone: isOut, save: true }),
    {
      id: 800006,
      viewType: GuideViewType.GestureAndWord,
      word: 556,
      isWait: true,
    },
    mother(800007, 557, { hideMom: true, action_id: GuideActionId.ShowOutStory }),
    finger(800008, 558, 'OutEnd / MIDDLE_CENTER > btnConfirm', { stop: true }),
    mother(800009, 559, { action_id: GuideActionId.OutEnd }),
    mother(800010, 560, { hideMom: true, stop: true }),
  ],
  [GuideStep.FuncGuideTeacher]: [
    mother(160001, 561, { locator: 'StudyUp / MIDDLE_CENTER > imgBg', hideMom: true }),
    finger(160002, 562, 'StudyUp / MIDDLE_CENTER > btnUp', {
      action_id: GuideActionId.ShowTeacher,
      save: true,
      stop: true,
    }),
  ],
  [GuideStep.FuncGuideTranscript]: [
    mother(320001, 563, { locator: 'Transcript / MIDDLE_CENTER > HighestLv' }),
    happyMother(320002, 564, { save: true, stop: true }),
  ],
  [GuideStep.FuncGuideStrategyNpc]: [
    quiet(640001, GuideActionId.ShowMap),
    mother(640002, 565, {
      locator: 'Home / TOP_CENTER > viewMap',
      delay: 1000,
      needClickLocator: true,
      save: true,
      stop: true,
    }),
  ],
  [GuideStep.FuncGuideIllustration]: [quiet(128001, GuideActionId.ShowIll, { save: true, stop: true })],
  [GuideStep.FuncGuideSocialIcon]: [quiet(256001, GuideActionId.ShowFriend, { save: true, stop: true })],
  [GuideStep.FuncGuideFriend]: [
    mother(512001, 566, {
      locator: 'Pk / MIDDLE_CENTER > listPk > btnBattle',
      isAutoNext: 5,
      save: true,
      stop: true,
    }),
  ],
  [GuideStep.FuncGuideGame]: [quiet(102401, GuideActionId.ShowGame, { save: true, stop: true })],
  [GuideStep.FuncGuideSpecialty]: [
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
  ],
  [GuideStep.FuncGuideSign]: [quiet(409601, GuideActionId.Sign, { save: true, stop: true })],
  [GuideStep.FuncGuideTurntable]: [quiet(8192001, GuideActionId.ShowTurntable, { save: true, stop: true })],
};

/** Screens without which a feature can't be explained. Those that start their guide themselves are there by then. */
export const screensOfFeature: Readonly<Record<number, readonly ScreenId[]>> = {
  [GuideStep.FunGuideClothes]: [ScreenId.Clothes],
  [GuideStep.FuncGuideOut]: [ScreenId.Out, ScreenId.OutEnd],
  [GuideStep.FuncGuideStrategyNpc]: [ScreenId.NpcMap],
  [GuideStep.FuncGuideIllustration]: [ScreenId.Illustration],
  [GuideStep.FuncGuideSocialIcon]: [ScreenId.Pk, ScreenId.FriendIndexLayer],
  [GuideStep.FuncGuideGame]: [ScreenId.Hall],
  [GuideStep.FuncGuideSign]: [ScreenId.Daily],
  [GuideStep.FuncGuideTurntable]: [ScreenId.TurnTable],
};
