/*
 * Runs the page that is seen during an outing: the child in his scenery, the time left, the ways
 * to shorten or end the trip, and games or stories of the host platform. Calling show fills it,
 * after which events keep it fresh: one restarts the countdown, two others redraw the offers. The
 * outing model says how much can be cut, the controller sends the requests, and the host's SDK
 * decides between a list of games and a banner. The story button turns on a clock of its own,
 * which starts along with the games.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { StorageKey } from '#app/storage/StorageKey';
import { baseOf, clock } from '#engine';
import { Countdown } from '#game/module/home/runtime/Countdown';
import { HelpOffer } from '#game/uicustom/HelpOffer';
import { PlatformManager } from '#platform/PlatformManager';
import type { PromotedStory } from '#platform/PlatformSdk';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { AutoScrollListScript } from '#script/AutoScrollListScript';
import { ownPlayer } from '#session/ownPlayer';
import { OutWaitingUI } from '#ui/skin/out/OutWaitingUI';
import { OutController } from '../OutController';
import { showChild } from './showChild';

/** With more games than this the list wanders by itself. */
const RECOMMEND_START_SCROLL_VALUE = 12;
const STORY_MS = 5000;
const BANNER = 8;
/** What makes room for the games of a host. */
const SMALLER = 0.8;
const GAMES_HEIGHT = 222;

/** The page of the outing screen while the child is out. */
export class OutWaiting extends baseOf(() => OutWaitingUI) {
  /**
   * Stands before the first story, so that the first step lands on 0.
   */
  private novelIndex = -1;
  private readonly offer = new HelpOffer({
    advert: AdReason.OutReduce,
    shareType: ShareType.None,
    chance: 105,
    drawn: StorageKey.OUT_SIGN,
    question: TextId.shortenOuting,
    // Given as a function, so that the price is worked out from the outing count at the time of
    // asking, not from when the page was built.
    price: () => this.price,
    isPossible: () => this.canShorten(),
    take: (paidWith) => OutController.getInstance().reqOutSub(paidWith),
  });
  private readonly countdown = new Countdown(
    this,
    (left) => {
      this.panel.spTop.labOutTime.value = TimeFormatter.getInstance().getFormatBySecond(left, 1);
    },
    () => UIManager.getInstance().close(ScreenId.Out),
  );

  constructor() {
    super();
    const { btnRecall, btnFlower, btnReduce } = this.panel.spButtons;
    btnReduce.text = GameUtil.getDictionaryByKey(TextId.free);
    btnRecall.text = GameUtil.getDictionaryByKey(TextId.callHimHome);
    btnRecall.onTap(() => this.recall());
    this.offer.bind(btnReduce, btnFlower);
    this.panel.btnNovel.onTap(() => this.openStory());
    this.panel.btnClose.onTap(() => UIManager.getInstance().close(ScreenId.Out));
    listenWhileThere(this, () => this.startClock(), EventName.UpdateOutTime);
    listenWhileThere(this, () => this.showOffers(), EventName.UPDATE_OUT_FLOWER_COUNT, EventName.UPDATE_ADV_JUMP);
  }

  /** `withFinger` points at the way to make it shorter. */
  show(withFinger: boolean): void {
    const { spTop, spButtons } = this.panel;
    showChild(spTop.scenery.view.imgRole, spTop.scenery.view.height - 30);
    const texts = StringUtil.getInstance();
    const minutes = texts.getRedHtml(this.outing.getCurOutReduceTime());
    spButtons.htmlTime.html = spButtons.htmlFlower.html = texts.getStringFormatByKey(TextId.shortenByMinutes, minutes);
    this.showOffers();
    if (host().recommendGameInfo?.length) this.showGames();
    else host().showBanner(true, BANNER);
    // Has to follow showGames, which makes imgRecommend visible: the wording depends on whether
    // there are games to play.
    spTop.labDesc.text = GameUtil.getDictionaryByKey(
      this.panel.imgRecommend.visible ? TextId.playWhileWaiting : TextId.youCanCallHimHome,
    );
    spTop.spBl.visible = host().showsOutingPicture;
    // The picture and the text exclude each other: where the host shows the one, the other is
    // hidden.
    spTop.labDesc.visible = !spTop.spBl.visible;
    if (withFinger && host().fingerAllow) GameUtil.addFingerGuide(this, spButtons.btnReduce);
    this.startClock();
  }

  private startClock(): void {
    // An UpdateOutTime event may reach a page that is hidden; it starts nothing then, and show
    // starts the countdown itself.
    if (this.visible) this.countdown.start(ownPlayer().getOutTime());
  }

  // ---- shorter, or over ----

  private get price(): number {
    return OutController.getInstance().getConsumeByCurCount(ownPlayer().getOutCount());
  }

  private showOffers(): void {
    const { btnFlower, btnReduce, htmlTime, htmlFlower } = this.panel.spButtons;
    btnFlower.text = String(this.price);
    this.offer.show(btnReduce, btnFlower);
    // Read after offer.show, so that the text lines up with the button as the offer has left it.
    htmlTime.x = btnReduce.x;
    htmlFlower.visible = btnFlower.visible;
  }

  private recall(): void {
    // The outing is ended from the dialog's callback and not by the tap itself, because the finds
    // are lost with it.
    GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.callingHimHomeLosesFinds, () =>
      OutController.getInstance().forceOutOver(),
    );
  }

  private canShorten(): boolean {
    // With no reductions left this also tells the player so, which makes it more than a plain
    // question: asking it twice would show the tip twice.
    const isPossible = this.outing.getCurOutReduceNum() > 0;
    if (!isPossible) GameUtil.flyTipsByKey(TextId.outingCannotBeShortened);
    return isPossible;
  }

  // ---- what a host has to pass the time ----

  private showGames(): void {
    const { panel } = this;
    // The shifts below add to what is there. A second run would push the buttons down by another
    // 222 and make the panel taller again, so a list that is already visible ends it here.
    if (panel.imgRecommend.visible) return;
    const games = host().recommendGameInfo ?? [];
    const { listGame } = panel.imgRecommend;
    panel.imgRecommend.visible = true;
    listGame.items = games;
    // Twelve games stand still, thirteen wander.
    new AutoScrollListScript(listGame).init(games.length > RECOMMEND_START_SCROLL_VALUE);
    panel.spTop.place({ scale: SMALLER });
    panel.spButtons.y += GAMES_HEIGHT;
    panel.resize(panel.width, panel.height + GAMES_HEIGHT);
    panel.btnNovel.visible = this.stories.length > 0;
    // Without stories nothing may start the turning, as showNextStory would take a remainder by 0
    // and leave the index NaN.
    if (!panel.btnNovel.visible) return;
    this.ani3.play();
    this.showNextStory();
    clock.every(STORY_MS, this.showNextStory, this);
  }

  private get stories(): readonly PromotedStory[] {
    return host().novelCfgs ?? [];
  }

  private readonly showNextStory = (): void => {
    // With three stories the index runs 0, 1, 2 and then 0 again.
    this.novelIndex = (this.novelIndex + 1) % this.stories.length;
    this.panel.btnNovel.imgNovel.skin = this.stories[this.novelIndex]?.img_src ?? '';
  };

  private openStory(): void {
    // The index still names the story whose picture is on the button, so a tap opens the one that
    // is seen.
    const story = this.stories[this.novelIndex];
    if (story) host().navigateToMiniProgram(story.appid, story.path);
  }

  private get outing() {
    return OutController.getInstance().getModel();
  }
}

function host() {
  return PlatformManager.getInstance().getSdk();
}
