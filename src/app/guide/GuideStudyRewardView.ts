import type { UILayer } from '#app/layer/UILayers';
import { GuideStudyRewardUI } from '#ui/skin/guide/GuideStudyRewardUI';
import { GuideRewardView } from './GuideRewardView';

export class GuideStudyRewardView extends GuideRewardView {
  constructor(layer: UILayer) {
    super(layer, GuideStudyRewardUI, { title: 78, description: 77 });
  }
}
