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

  override open({ camp, talkAvatarUrl }: BattlePlayerInfo, onEnd?: () => void): void {
    const { attacker } = this.ui.MIDDLE_CENTER;
    const isGuest = camp === BattleCamp.Player;
    attacker.scaleX = isGuest ? -1 : 1;
    attacker.imgIcon.isGuest = isGuest;
    attacker.imgIcon.skin = talkAvatarUrl;
    this.whileOpen(
      this.ui.ani1.onEnd(() => {
        UIManager.getInstance().closeView(this);
        onEnd?.();
      }),
    );
    this.ui.ani1.play();
    AudioManager.getInstance().playSound(SoundName.CRIT);
  }
}
