import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock } from '#engine';
import { wobble } from '#game/uicustom/ScaleButton';
import { speak } from '#game/uicustom/speak';
import { PlatformManager } from '#platform/PlatformManager';
import type { AttrType } from '#protocol/enums/AttrType';
import { GiftRewardUI } from '#ui/skin/decoration/GiftRewardUI';
import { DecorationController } from './DecorationController';
import { smallIcon } from './runtime/goodsParts';

/** So long the reward is counted up before the player can leave. */
const COUNT_MS = 2000;
const VOLUME = 0.5;

/** Hands over a gift: a few words, a tap, and what it has brought. */
export class GiftRewardView extends BaseView<typeof GiftRewardUI> {
  constructor(layer: UILayer) {
    super(layer, GiftRewardUI);
  }

  override open(buildId: number, type: AttrType, gain: number): void {
    const gift = ConfigManager.getInstance().getDataByType(ConfigTable.GIFT_TYPE, 'build_id', buildId);
    const name = gift?.name ?? GameUtil.getDictionaryByKey(TextId.nameOfGift);
    const { spContent } = this.ui.BOTTOM_CENTER;
    const texts = StringUtil.getInstance();
    const words = texts.getStringFormatByKey(TextId.giftDelivered, texts.getRedHtml(name));
    this.whileOpen(speak(spContent, words, () => this.showReward(name, buildId, type, gain)));
  }

  override close(): void {
    this.ui.ani1.stop();
    this.ui.ani2.stop();
    PlatformManager.getInstance().getSdk().hideBanner();
  }

  private showReward(name: string, buildId: number, type: AttrType, gain: number): void {
    const { spContent } = this.ui.BOTTOM_CENTER;
    const { spReward } = this.ui.MIDDLE_CENTER;
    const { panel, imgReward } = spReward;
    const row = DecorationController.getInstance().getModel().getDecorateRow(buildId);
    if (panel.ribbon) panel.ribbon.text = name;
    panel.imgRewardIcon.skin = row ? smallIcon(row.icon) : '';
    panel.dic1.text = GameUtil.getDictionaryByKey(TextId.rewardsGained);
    panel.viewAttr.init(AttrDisplayTable[type - 1], gain);
    imgReward.labRewardContent.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.raisesExperience,
      gain,
      GameUtil.getAttrCHN(type),
    );
    spContent.visible = false;
    spReward.visible = true;
    wobble(spReward);
    this.ui.ani1.play();
    AudioManager.getInstance().playSound(SoundName.BATTLE_WIN, false, VOLUME);
    PlatformManager.getInstance().getSdk().showBanner();
    clock.after(COUNT_MS, () => this.letGo(), this);
  }

  private letGo(): void {
    this.ui.ani2.play();
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.spReward.panel);
  }
}
