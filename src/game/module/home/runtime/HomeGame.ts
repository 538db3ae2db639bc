import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { clock, Timeline } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeGameUI } from '#ui/skin/home/homeButtons';
import { wobbling } from './wobbling';

const ICON_ARRAY = ['ttgame/s1.png', 'ttgame/s2.png', 'ttgame/s3.png', 'ttgame/s4.png', 'ttgame/s5.png'];
const PICTURE_MS = 2000;
/** One host's box of games needs this long to open. */
const PAUSE_MS = 1500;

/** To other games, on hosts that have some; its face goes through their pictures. */
export class HomeGame extends RoundButton {
  private readonly ani1: Timeline = new Timeline(this, wobbling(30, 5, 30));
  private pictures: readonly string[] = [];
  private shown = 0;

  constructor() {
    super(HomeGameUI);
    this.setUp();
    listenWhileThere(this, () => this.setUp(), EventName.NewGuideEnd);
    this.onTap(() => this.openGames());
  }

  private setUp(): void {
    this.pictures = picturesOfHost();
    const isGuided = !GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
    this.visible = this.pictures.length > 0 && !(isGuided && host().moreGame);
    if (!this.visible) return;
    this.shown = -1;
    this.showNext();
    if (this.pictures.length > 1) clock.every(PICTURE_MS, this.showNext, this);
    this.ani1.play();
  }

  private readonly showNext = (): void => {
    this.shown = (this.shown + 1) % this.pictures.length;
    this.icon = this.pictures[this.shown];
  };

  private openGames(): void {
    if (this.gray) {
      GameUtil.flyTipsByKey(660);
      return;
    }
    switch (host().sdkName) {
      case PlatformName.TT:
        host().showMoreGamesModal();
        break;
      case PlatformName.QQ:
        host().showAppBox();
        break;
      case PlatformName.WEIXIN: {
        const game = host().recommendGameInfo?.[this.shown];
        if (game) host().navigateToMiniProgram(game.to_appid, game.jump_path);
        break;
      }
      case PlatformName.OPPO:
        this.gray = true;
        host().showGamePortalAd();
        clock.after(PAUSE_MS, this.wake, this);
        break;
    }
  }

  private readonly wake = (): void => {
    this.gray = false;
  };
}

function host() {
  return PlatformManager.getInstance().getSdk();
}

/** None on a host without other games. */
function picturesOfHost(): readonly string[] {
  const { sdkName, moreGame, recommendGameInfo } = host();
  if (sdkName === PlatformName.QQ || (sdkName === PlatformName.TT && moreGame)) return ICON_ARRAY;
  if (sdkName === PlatformName.WEIXIN) return (recommendGameInfo ?? []).map(({ icon }) => icon);
  return sdkName === PlatformName.OPPO && host().checkPushIsOpen() ? ['oppogame/moregame.png'] : [];
}
