import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { type Box, clock, ease } from '#engine';
import { PIECES } from '#game/module/activity/activityRules';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { PuzzleCompleteState } from '#protocol/enums/PuzzleCompleteState';
import { fragmentNineResources } from '#ui/skin/activity/FragmentNineUI';
import { JiuGongPhotoUI } from '#ui/skin/hall/JiuGongPhotoUI';

/** The leaf comes from above, turned by some degrees. */
const FALL = { height: 160, angle: -4, ms: 380 };

/** A photo of the album that isn't whole yet. */
export class JiuGongPhotoView extends BaseView<typeof JiuGongPhotoUI> {
  constructor(layer: UILayer) {
    super(layer, JiuGongPhotoUI);
    this.setResources(fragmentNineResources);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
  }

  override open({ id, event_friends_id }: Tables['illustration_type']): void {
    const puzzle = ConfigManager.getInstance().getDataByType(ConfigTable.PUZZLE_ACTIVITY, 'illustration_id', id);
    const held = EmergencyController.getInstance().getModel().getHolidayInfos(event_friends_id) ?? {};
    const puzzleArr = Array.from({ length: PIECES }, (_, i) => ({ puzzPos: i + 1, num: 1, isPin: i + 1 in held }));
    const { vJiuGongge, labCount } = this.ui.MIDDLE_CENTER;
    if (puzzle) vJiuGongge.init(puzzle, { pid: id, complete: PuzzleCompleteState.No, reward: 0, sub: 0, puzzleArr });
    labCount.text = `${puzzleArr.filter(({ isPin }) => isPin).length}/${PIECES}`;
    this.layDown();
  }

  private layDown(): void {
    const leaf = this.ui.MIDDLE_CENTER;
    const { y } = leaf;
    Object.assign(leaf, { y: y - FALL.height, angle: FALL.angle });
    void clock.tween<Box>(leaf, { y, angle: 0 }, { ms: FALL.ms, ease: ease.backOut(1) });
    AudioManager.getInstance().playSound(SoundName.FLOP_CARD);
  }
}
