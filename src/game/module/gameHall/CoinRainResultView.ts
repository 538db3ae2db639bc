import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { ShareType } from '#protocol/enums/ShareType';
import { CoinRainResultUI } from '#ui/skin/hall/CoinRainResultUI';
import { GameHallController } from './GameHallController';

const BANNER = 5;
const COUNT_MS = 700;

/** What the mother has caught. */
export class CoinRainResultView extends BaseView<typeof CoinRainResultUI> {
  constructor(layer: UILayer) {
    super(layer, CoinRainResultUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnShare, btnConfirm } = this.ui.MIDDLE_CENTER.boxPanel;
    const sdk = PlatformManager.getInstance().getSdk();
    btnShare.visible = sdk.haveShare;
    if (!sdk.haveShare) btnConfirm.x = 0;
    this.whileOpen(btnConfirm.onTap(() => this.leave()));
    const card = { title: GameUtil.getDictionaryByKey(TextId.boastOfCoinRain), url: 'share/shopping.png' };
    this.whileOpen(btnShare.onTap(() => sdk.share(ShareType.NormalShare, card)));
    this.whileOpen(showBanner(true, BANNER));
  }

  override open(coins: number): void {
    const { fontCoin, imgEffect } = this.ui.MIDDLE_CENTER.boxPanel;
    fontCoin.value = 0;
    GameUtil.roleNumFontClip(fontCoin, coins, 0, COUNT_MS);
    AudioManager.getInstance().stopMusic();
    AudioManager.getInstance().playSound(SoundName.GAME_END);
    GameUtil.showMoneyEffect(imgEffect, 30, 200);
    GameHallController.getInstance().endGame(MiniGameType.CoinRain, coins);
    GameUtil.flyTips(StringUtil.getInstance().coinImgHtml(coins));
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.CoinRainResult);
    UIManager.getInstance().close(ScreenId.CoinRain);
  }
}
