import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { VisitStoryUI } from '#ui/skin/redPacket/VisitStoryUI';

/** At the relatives': a few words, the packet, and a few more at the door. */
export class RedPacketStoryVisitView extends BaseView<typeof VisitStoryUI> {
  private storyId = 0;

  constructor(layer: UILayer) {
    super(layer, VisitStoryUI);
  }

  override initUI(): void {
    super.initUI();
    const leave = () => UIManager.getInstance().closeView(this);
    this.listen(EventName.GROUP_REDPACKET_SUCCESS_CLOSE, () => this.play(1, leave));
    this.listen(EventName.GROUP_REDPACKET_FAIL_CLOSE, leave);
  }

  override open(storyId?: number, packet?: RedPacket): void {
    if (!storyId || !packet) return;
    this.storyId = storyId;
    AudioManager.getInstance().playSound(SoundName.KNOCK);
    this.play(0, () => UIManager.getInstance().open(ScreenId.RedPacketOpen, null, packet));
  }

  /** Lines of type 0 come before the packet, those of type 1 after it. */
  private play(type: number, complete: () => void): void {
    const lines =
      ConfigManager.getInstance().getDataByType(ConfigTable.STORY_TYPE, 'story_id', this.storyId, false) ?? [];
    const part = lines.filter((line) => line.type === type);
    this.ui.BOTTOM_CENTER.viewStory.init(part, this.ui, complete);
  }
}
