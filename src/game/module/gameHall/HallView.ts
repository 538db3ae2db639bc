import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock, ease, type Label } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { GamePlayType } from '#protocol/enums/GamePlayType';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { ShareType } from '#protocol/enums/ShareType';
import type { ToneButton } from '#ui/kit';
import { HallUI, hallResources } from '#ui/skin/hall/HallUI';
import { GameHallController } from './GameHallController';

const BANNER = 6;
/** The caption makes room for the mark of an advertisement. */
const CAPTION = { plain: 70, besideMark: 92 };
const ARRIVAL = { from: 760, ms: 320, apart: 80 };

interface Booth {
  type: MiniGameType;
  button: ToneButton;
  mark: Box;
  caption: Label;
  times: Label;
  dot: Box;
}

/** The fair at the end of the week: a booth for each game. */
export class HallView extends BaseView<typeof HallUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, HallUI);
    this.setResources(hallResources);
  }

  private get booths(): Booth[] {
    const { btnLianLianKan } = this.ui.MIDDLE_CENTER.linkMatch;
    const { btnShop } = this.ui.MIDDLE_CENTER.coinRain;
    return [
      {
        type: MiniGameType.LinkLink,
        button: btnLianLianKan,
        mark: btnLianLianKan.viewAd,
        caption: btnLianLianKan.spStartImg,
        times: btnLianLianKan.spTimes,
        dot: btnLianLianKan.redLLk,
      },
      {
        type: MiniGameType.CoinRain,
        button: btnShop,
        mark: btnShop.spFlower,
        caption: btnShop.coinImg,
        times: btnShop.labNum,
        dot: btnShop.redRain,
      },
    ];
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, viewRecommend, linkMatch, coinRain } = this.ui.MIDDLE_CENTER;
    const sdk = PlatformManager.getInstance().getSdk();
    viewRecommend.visible = Boolean(sdk.recommendGameInfo?.length);
    linkMatch.dic1.text = GameUtil.getDictionaryByKey(TextId.rewardPrefix);
    coinRain.dic2.text = GameUtil.getDictionaryByKey(TextId.rewardPrefix);
    for (const { type, button } of this.booths) this.whileOpen(button.onTap(() => this.choose(type)));
    this.whileOpen(
      btnClose.onTap(() => {
        UIManager.getInstance().close(ScreenId.Hall);
        EventCenter.event(EventName.HomeUIShow);
      }),
    );
    this.listen([EventName.UpdateGameTimes, EventName.UpdateToday], () => this.showBooths());
    this.whileOpen(showBanner(true, BANNER));
    sdk.showInterstitialAd();
    this.showBooths();
    arrive(linkMatch, -ARRIVAL.from, 0);
    arrive(coinRain, ARRIVAL.from, ARRIVAL.apart);
  }

  private showBooths(): void {
    const games = GameHallController.getInstance();
    games.initLLKReward();
    for (const { type, button, mark, caption, times, dot } of this.booths) {
      const playType = games.getModel().getGamePlayType(type);
      const isForAdvert = playType === GamePlayType.CostPlay;
      button.tone = isForAdvert ? 'violet' : playType === GamePlayType.TimeLimit ? 'grey' : 'mint';
      mark.visible = isForAdvert;
      caption.x = isForAdvert ? CAPTION.besideMark : CAPTION.plain;
      dot.visible = playType === GamePlayType.FreePlay;
      const left = games.getModel().getGameRemainingTimesByType(type);
      times.text = StringUtil.getInstance().getStringFormatByKey(TextId.roundsLeft, left);
    }
  }

  private choose(type: MiniGameType): void {
    const enter = () => this.enter(type);
    const playType = GameHallController.getInstance().getModel().getGamePlayType(type);
    if (playType === GamePlayType.FreePlay) enter();
    else if (playType === GamePlayType.TimeLimit) GameUtil.flyTipsByKey(TextId.noRoundsLeftToday);
    else PlatformManager.getInstance().getSdk().splittingProcess(AdReason.GameAd, enter, false, ShareType.None);
  }

  private enter(type: MiniGameType): void {
    PlatformManager.getInstance().getSdk().hideBanner();
    UIManager.getInstance().open(type === MiniGameType.LinkLink ? ScreenId.HallLLK : ScreenId.CoinRain);
  }
}

/** Comes in from the side. */
function arrive(booth: Box, from: number, delay: number): void {
  const { x } = booth;
  booth.x = x + from;
  void clock.tween(booth, { x }, { ms: ARRIVAL.ms, delay, ease: ease.backOut(1) });
}
