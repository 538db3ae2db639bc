import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { BattleCamp } from '#protocol/enums/BattleCamp';
import { BattleCritUI } from '#ui/skin/battle/BattleCritUI';
import type { BattlePlayerInfo } from './BattlePlayerInfo';

/** Somebody strikes twice: his face fills the screen for a moment. */
export class BattleCritView extends BaseView<typeof BattleCritUI> {
  constructor(layer: UILayer) {
    super(layer, BattleCritUI);
  }

  override open(attacker: BattlePlayerInfo, onEnd?: () => void): void {
    const { imgIcon } = this.ui.MIDDLE_CENTER;
    const isGuest = attacker.camp === BattleCamp.Player;
    imgIcon.isGuest = isGuest;
    imgIcon.skin = attacker.talkAvatarUrl;
    this.whileOpen(
      this.ui.ani1.onEnd(() => {
        UIManager.getInstance().closeView(this);
        onEnd?.();
      }),
    );
    this.ui.ani1.play();
    // The animation sets the scale anew with each frame, so the whole anchor is turned round.
    this.ui.MIDDLE_CENTER.scaleX = isGuest ? -1 : 1;
    AudioManager.getInstance().playSound(SoundName.CRIT);
  }
}
