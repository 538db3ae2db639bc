import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { RewardView } from '#app/dialog/RewardView';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { GuideClothesRewardUI } from '#ui/skin/guide/GuideClothesRewardUI';
import { GuideStudyRewardUI } from '#ui/skin/guide/GuideStudyRewardUI';
import type { rewardLayout } from '#ui/skin/guide/rewardLayout';
import { GuideDirector } from './GuideDirector';
import type { GuideItem } from './GuideItem';

type RewardLayout = ReturnType<typeof rewardLayout>;

/** A card with what the player has been given. It stays until the next item of the guide takes its place. */
class GuideRewardView extends RewardView<RewardLayout> {
  protected override readonly sound = SoundName.BATTLE_WIN;
  protected override readonly heldMs = 1000;
  private item?: GuideItem;

  constructor(
    layer: UILayer,
    layout: RewardLayout,
    private readonly texts: { title: TextId; description: TextId },
  ) {
    super(layer, layout);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, txtDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    dic1.text = GameUtil.getDictionaryByKey(this.texts.title);
    txtDesc.text = GameUtil.getDictionaryByKey(this.texts.description);
  }

  override open(item: GuideItem): void {
    super.open();
    this.item = item;
  }

  protected override leave(): void {
    const { item } = this;
    this.item = undefined;
    if (item) GuideDirector.getInstance().sendActionEvent(item);
  }
}

export class GuideStudyRewardView extends GuideRewardView {
  constructor(layer: UILayer) {
    super(layer, GuideStudyRewardUI, { title: TextId.studyItemsGained, description: TextId.firstStudyItems });
  }
}

export class GuideClothesRewardView extends GuideRewardView {
  constructor(layer: UILayer) {
    super(layer, GuideClothesRewardUI, { title: TextId.bearSuitGained, description: TextId.bearSuitDescription });
    this.setResources(['clothesIcon/stage1.json']);
  }
}
