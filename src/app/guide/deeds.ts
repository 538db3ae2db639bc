import { ClothesController } from '#game/module/clothes/ClothesController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { WorkingController } from '#game/module/working/WorkingController';

// What a player has done of that which a guide asks for, as the server has confirmed it. The guides ask while they are
// loaded, when only functions are sure to be there.

type IsDone = () => boolean;

export function hasFurniture(buildId: number): IsDone {
  return () => DecorationController.getInstance().getModel().getBulidLv(buildId) > 0;
}

export function hasStudyItem(buildId: number): IsDone {
  return () => (studyItem(buildId)?.buy ?? 0) > 0;
}

export function hasStudiedWith(buildId: number): IsDone {
  return () => (studyItem(buildId)?.used ?? 0) > 0;
}

export function earnsAtLevel(workId: number, level: number): IsDone {
  return () => (WorkingController.getInstance().getModel().getWorkInfoById(workId)?.lv ?? 0) >= level;
}

export function hasOutfit(clothesId: number): IsDone {
  return () => ClothesController.getInstance().getModel().getClothesIsOwn(clothesId);
}

function studyItem(buildId: number) {
  return DecorationController.getInstance().getModel().getBuildInfoByBuildId(buildId);
}
