import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { showChild } from '#game/module/out/runtime/showChild';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ownPlayer } from '#session/ownPlayer';
import { EnergyRewardUI } from '#ui/skin/turntable/EnergyRewardUI';

const MAX_WIDTH = 251;
const COUNT_MS = 1500;
const HELD_MS = 1600;
/** The child is as tall as the light leaves room for. */
const CHILD_HEIGHT = 350;
const BARS = [
  [0.8, 'common/jlz_frame_03.png'],
  [0.4, 'common/jlz_frame_02.png'],
  [0, 'common/jlz_frame_01.png'],
] as const;

/** Energy that flows in. */
export class EnergyRewardView extends BaseView<typeof EnergyRewardUI> {
  private canLeave = false;

  constructor(layer: UILayer) {
    super(layer, EnergyRewardUI);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, imgRole } = this.ui.MIDDLE_CENTER;
    dic1.text = GameUtil.getDictionaryByKey(TextId.rewardsGained);
    showChild(imgRole, CHILD_HEIGHT);
    this.whileOpen(this.ui.bgMask.onTap(() => this.canLeave && UIManager.getInstance().closeView(this)));
  }

  override open(added: number, before: number): void {
    clock.cancel(this); // more may come while it still counts
    const { bar, fontNum, imgReward } = this.ui.MIDDLE_CENTER;
    const most = SpecialtyController.getInstance().getModel().getEnergyMaxValue();
    const after = ownPlayer().getEnergyNum();
    const energy = { now: before };
    const show = () => {
      const now = Math.floor(energy.now);
      fontNum.value = `${now}/${most}`;
      bar.imgState.width = Math.floor((now / most) * MAX_WIDTH);
    };
    show();
    void clock.tween(energy, { now: after }, { ms: COUNT_MS, delay: 50, owner: this, onUpdate: show, onEnd: show });
    bar.imgState.skin = BARS.find(([share]) => after / most >= share)?.[1] ?? '';
    imgReward.labRewardContent.text = StringUtil.getInstance().getStringFormatByKey(TextId.energyAdded, added);
    imgReward.visible = false;
    this.canLeave = false;
    AudioManager.getInstance().playSound(SoundName.BATTLE_WIN, false, 0.5);
    clock.after(HELD_MS, this.letGo, this);
  }

  private readonly letGo = (): void => {
    this.ui.ani2.play();
    this.canLeave = true;
  };
}
