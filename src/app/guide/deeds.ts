import { ClothesController } from '#game/module/clothes/ClothesController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { WorkingController } from '#game/module/working/WorkingController';

// What a player has done of that which a guide asks for, as the server has confirmed it.

export const hasFurniture = (buildId: number) => () =>
  DecorationController.getInstance().getModel().getBulidLv(buildId) > 0;

export const hasStudyItem = (buildId: number) => () => (studyItem(buildId)?.buy ?? 0) > 0;

export const hasStudiedWith = (buildId: number) => () => (studyItem(buildId)?.used ?? 0) > 0;

export const earnsAtLevel = (workId: number, level: number) => () =>
  (WorkingController.getInstance().getModel().getWorkInfoById(workId)?.lv ?? 0) >= level;

export const hasOutfit = (clothesId: number) => () =>
  ClothesController.getInstance().getModel().getClothesIsOwn(clothesId);

const studyItem = (buildId: number) => DecorationController.getInstance().getModel().getBuildInfoByBuildId(buildId);
