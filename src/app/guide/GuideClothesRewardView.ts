import type { UILayer } from '#app/layer/UILayers';
import { GuideClothesRewardUI } from '#ui/skin/guide/GuideClothesRewardUI';
import { GuideRewardView } from './GuideRewardView';

export class GuideClothesRewardView extends GuideRewardView {
  constructor(layer: UILayer) {
    super(layer, GuideClothesRewardUI, { title: 76, description: 976 });
  }
}
