import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock } from '#engine';
import { GuideClothesRewardUI } from '#ui/skin/guide/GuideClothesRewardUI';
import { GuideStudyRewardUI } from '#ui/skin/guide/GuideStudyRewardUI';
import type { rewardLayout } from '#ui/skin/guide/rewardLayout';
import { GuideDirector } from './GuideDirector';
import type { GuideItem } from './GuideItem';

/** The card can be looked at for so long before a tap takes it away. */
const SHOWN_MS = 1000;

type RewardLayout = ReturnType<typeof rewardLayout>;

/** A card with what the player has been given. It stays until the next item of the guide takes its place. */
class GuideRewardView extends BaseView<RewardLayout> {
  private item?: GuideItem;

  constructor(
    layer: UILayer,
    layout: RewardLayout,
    private readonly texts: { title: number; description: number },
  ) {
    super(layer, layout);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, txtDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    dic1.text = GameUtil.getDictionaryByKey(this.texts.title);
    txtDesc.text = GameUtil.getDictionaryByKey(this.texts.description);
    this.whileOpen(this.ui.bgMask.onTap(() => this.onBtnClose()));
  }

  override open(item: GuideItem): void {
    this.item = item;
    this.ui.MIDDLE_CENTER.boxPanel.imgContinue.visible = false;
    AudioManager.getInstance().playSound(SoundName.BATTLE_WIN);
    clock.after(SHOWN_MS, this.showContinue, this);
  }

  private readonly showContinue = (): void => {
    this.ui.MIDDLE_CENTER.boxPanel.imgContinue.visible = true;
  };

  private onBtnClose(): void {
    const { item } = this;
    if (!item || !this.ui.MIDDLE_CENTER.boxPanel.imgContinue.visible) return;
    this.item = undefined;
    GuideDirector.getInstance().sendActionEvent(item);
  }
}

export class GuideStudyRewardView extends GuideRewardView {
  constructor(layer: UILayer) {
    super(layer, GuideStudyRewardUI, { title: 78, description: 77 });
  }
}

export class GuideClothesRewardView extends GuideRewardView {
  constructor(layer: UILayer) {
    super(layer, GuideClothesRewardUI, { title: 76, description: 976 });
  }
}
