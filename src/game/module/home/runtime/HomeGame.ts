import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { clock, Timeline } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeGameUI } from '#ui/skin/home/homeButtons';
import { wobbling } from './wobbling';

const PICTURE_MS = 2000;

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
    this.pictures = host().getMoreGamesPictures();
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
      GameUtil.flyTipsByKey(TextId.tapsComeTooFast);
      return;
    }
    const { moreGamesPauseMs } = host();
    this.gray = moreGamesPauseMs > 0;
    host().openMoreGames(this.shown);
    if (this.gray) clock.after(moreGamesPauseMs, this.wake, this);
  }

  private readonly wake = (): void => {
    this.gray = false;
  };
}

function host() {
  return PlatformManager.getInstance().getSdk();
}
