import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showChild } from '#game/module/out/runtime/showChild';
import { SpecialtyTrainResultUI, specialtyResultResources } from '#ui/skin/specialty/SpecialtyTrainResultUI';
import { SpecialtyController } from './SpecialtyController';

/** What the training has brought. Only taking it ends the training. */
export class SpecialtyTrainResultView extends BaseView<typeof SpecialtyTrainResultUI> {
  constructor(layer: UILayer) {
    super(layer, SpecialtyTrainResultUI);
    this.setResources(specialtyResultResources);
  }

  override initUI(): void {
    super.initUI();
    const { imgRole, boxPanel, cheer } = this.ui.MIDDLE_CENTER;
    showChild(imgRole);
    boxPanel.list.render = (cell, gain) => cell.init(gain);
    const take = () => SpecialtyController.getInstance().endSpeLearn();
    this.whileOpen(boxPanel.btnConfirm.onTap(take));
    this.whileOpen(boxPanel.btnClose.onTap(take));
    this.ui.ani1.play();
    cheer.play();
    AudioManager.getInstance().prepare([SoundName.TALENT_UP]);
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.boxPanel.list.items = SpecialtyController.getInstance().getModel().getGains();
  }
}
