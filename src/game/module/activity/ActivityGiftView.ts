import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ActivityGiftUI } from '#ui/skin/activity/ActivityGiftUI';
import { ActivityController } from './ActivityController';
import type { ActivityInfo } from './ActivityModel';
import { festiveResources } from './runtime/festive';

/** The parcel for a finished photo: one tap opens it, the next one goes on. */
export class ActivityGiftView extends BaseView<typeof ActivityGiftUI> {
  private puzzleCfg?: Tables['puzzle_activity'];
  private isOpened = false;

  constructor(layer: UILayer) {
    super(layer, ActivityGiftUI);
  }

  override getResources(): ResourceList {
    return festiveResources();
  }

  override initUI(): void {
    super.initUI();
    AudioManager.getInstance().prepare([SoundName.PARCEL]);
    const { listReward } = this.ui.MIDDLE_CENTER.imgReward;
    listReward.render = (cell, reward) => cell.init(reward, true);
    // A tap anywhere goes on.
    listReward.tappable = false;
    this.whileOpen(this.ui.bgMask.onTap(() => this.goOn()));
    this.listen(EventName.GetActivityGift, () => this.showRewards());
    this.listen(EventName.ActivityRefresh, () => this.isPaid && this.showRewards());
  }

  override open(photo?: Tables['puzzle_activity'], info?: ActivityInfo): void {
    if (!photo || !info) {
      UIManager.getInstance().closeView(this);
      return;
    }
    this.puzzleCfg = photo;
    this.isOpened = false;
    const { imgReward, labTips } = this.ui.MIDDLE_CENTER;
    imgReward.visible = false;
    labTips.text = GameUtil.getDictionaryByKey(TextId.tapToOpenGift);
    this.ui.aniGift.play();
  }

  private get id(): number {
    return this.puzzleCfg?.id ?? 0;
  }

  /** Also when the answer was lost with the line. */
  private get isPaid(): boolean {
    return Boolean(ActivityController.getInstance().getModel().getActivityInfoById(this.id).reward);
  }

  private goOn(): void {
    if (this.isOpened) UIManager.getInstance().closeView(this);
    else ActivityController.getInstance().reqReward(this.id);
  }

  private showRewards(): void {
    const { imgReward, imgLight, imgGift, labTips } = this.ui.MIDDLE_CENTER;
    this.isOpened = true;
    AudioManager.getInstance().playSound(SoundName.PARCEL);
    this.ui.aniGift.stop();
    imgLight.visible = imgGift.visible = false;
    const id = this.puzzleCfg?.gift_package_id ?? 0;
    const row = ConfigManager.getInstance().getDataByIdFromObject('gift_package_type', id);
    imgReward.listReward.items = row?.gift_package.split('_') ?? [];
    imgReward.visible = true;
    labTips.text = GameUtil.getDictionaryByKey(TextId.tapToGoOn);
  }
}
