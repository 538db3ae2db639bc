import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideViewType } from '#app/guide/GuideItem';
import { finger, happyMother, mother, quiet, story } from '#app/guide/guideItems';
import { featureGuide } from '#app/guide/guides';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { GuideStep } from '#protocol/enums/GuideStep';
import { BEAR_SUIT } from '#protocol/guideGoods';
import { ClothesController } from './ClothesController';

const hasSuit = () => ClothesController.getInstance().getModel().getClothesIsOwn(BEAR_SUIT);
/** Not any more when he has outgrown it. */
const fitsSuit = () => ClothesController.getInstance().getModel().getClothesIsCurStage(BEAR_SUIT);

featureGuide(
  GuideStep.FunGuideClothes,
  [
    { id: 400001, viewType: GuideViewType.EmergencyGuide, word: TextId.guestsAreHere },
    finger(400002, TextId.tapToSee, 'Home / MIDDLE_RIGHT > boxEmergency > emergencyGuide', { delay: 500 }),
    story(400003, 90007, {
      action_id: GuideActionId.GetFreeClothes,
      isDone: hasSuit,
      isBrought: true,
      save: true,
    }),
    { id: 400004, viewType: GuideViewType.ClothesReward },
    quiet(400005, GuideActionId.ShowClothes),
    happyMother(400006, TextId.newClothesInWardrobe, {
      locator: 'Home / TOP_CENTER > viewClothes',
      delay: 1000,
      needClickLocator: true,
    }),
    mother(400007, TextId.tryClothesForGrandfather, { isPossible: fitsSuit, hideMom: true }),
    finger(400008, TextId.tapWear, `Clothes / MIDDLE_CENTER > listClothes > item${BEAR_SUIT} / btnUse`, {
      isPossible: fitsSuit,
    }),
    story(400009, 90009, { isPossible: fitsSuit, stop: true }),
  ],
  [ScreenId.Clothes],
);
