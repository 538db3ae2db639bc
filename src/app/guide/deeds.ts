import { ClothesController } from '#game/module/clothes/ClothesController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { OutController } from '#game/module/out/OutController';
import { WorkingController } from '#game/module/working/WorkingController';

// What guides have to know: mostly what a player has done of that which they ask for, as the server has confirmed it.
// They name their questions while they are loaded, when only functions are sure to be there.

type Question = () => boolean;

export function hasFurniture(buildId: number): Question {
  return () => DecorationController.getInstance().getModel().getBulidLv(buildId) > 0;
}

export function hasStudyItem(buildId: number): Question {
  return () => (studyItem(buildId)?.buy ?? 0) > 0;
}

export function hasStudiedWith(buildId: number): Question {
  return () => (studyItem(buildId)?.used ?? 0) > 0;
}

export function earnsAtLevel(workId: number, level: number): Question {
  return () => (WorkingController.getInstance().getModel().getWorkInfoById(workId)?.lv ?? 0) >= level;
}

export function hasOutfit(clothesId: number): Question {
  return () => ClothesController.getInstance().getModel().getClothesIsOwn(clothesId);
}

/** He has outgrown what is made for an earlier stage. */
export function fitsOutfit(clothesId: number): Question {
  return () => ClothesController.getInstance().getModel().getClothesIsCurStage(clothesId);
}

export function isOut(): boolean {
  return OutController.getInstance().getModel().getIsInOut() > 0;
}

function studyItem(buildId: number) {
  return DecorationController.getInstance().getModel().getBuildInfoByBuildId(buildId);
}
