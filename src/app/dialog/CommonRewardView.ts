import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ItemType } from '#protocol/enums/ItemType';
import { UserController } from '#session/UserController';
import { CommonRewardUI } from '#ui/skin/dialog/CommonRewardUI';

/** Shows one reward and how many of its kind the player owns now. A tap beside it closes it. */
export class CommonRewardView extends BaseView<typeof CommonRewardUI> {
  constructor(layer: UILayer) {
    super(layer, CommonRewardUI);
  }

  override initUI(): void {
    super.initUI();
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
    this.whileOpen(this.ui.bgMask.onTap(() => UIManager.getInstance().close(ScreenId.CommonReward)));
  }

  override open(type: ItemType, count: number): void {
    const { imgIcon, lblTitle, labNum, txtDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    const texts = StringUtil.getInstance();
    imgIcon.skin = GameUtil.getRewardSkinByType(type);
    lblTitle.text = texts.getStringFormatByKey(295, GameUtil.getItemCHN(type));
    labNum.text = `x${count}`;
    const owned = ownedOf(type);
    if (owned !== undefined) txtDesc.text = texts.getStringFormatByKey(225, owned);
  }
}

function ownedOf(type: ItemType): number | undefined {
  const user = UserController.getInstance().getUserInfo();
  switch (type) {
    case ItemType.TALENT_CARD:
      return user.getTalentCdNum();
    case ItemType.OUT_SPEED_CARD:
      return user.getOutCdNum();
    case ItemType.ADV_JUMP:
      return user.getAdvJump();
    default:
      return undefined;
  }
}
