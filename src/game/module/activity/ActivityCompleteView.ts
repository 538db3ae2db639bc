import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { Image } from '#engine';
import { tellPhoto } from '#game/module/out/tellPhoto';
import { ActivityCompleteUI } from '#ui/skin/activity/ActivityCompleteUI';
import { piecePictures } from './runtime/FragmentNine';

/** Nine pieces become one photo, whose story follows. */
export class ActivityCompleteView extends BaseView<typeof ActivityCompleteUI> {
  private puzzleCfg: Tables['puzzle_activity'] | null = null;

  constructor(layer: UILayer) {
    super(layer, ActivityCompleteUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.an2.onEnd(() => this.tellStory()));
  }

  override open(pid: number): void {
    this.puzzleCfg = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PUZZLE_ACTIVITY, pid);
    const pictures = this.puzzleCfg ? piecePictures(this.puzzleCfg) : [];
    for (const [i, picture] of pictures.entries())
      (this.ui.MIDDLE_CENTER.findByName(`imgFragment${i}`) as Image).skin = picture;
    this.ui.an2.play();
  }

  private tellStory(): void {
    const id = this.puzzleCfg?.illustration_id ?? 0;
    tellPhoto(ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ILLUSTRATION_TYPE, id));
    EventCenter.event(EventName.ActivityComplete);
    UIManager.getInstance().closeView(this);
  }
}
