import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { type Area, type Box, clock, type Pointer, stage, textures } from '#engine';
import { squash } from '#game/uicustom/squash';
import { tones } from '#ui/kit';
import { GuideGestureAndWordUI } from '#ui/skin/guide/GuideGestureAndWordUI';
import { areaOf, bringIntoView } from './area';
import { nearestFree, type Stretch, textsIn } from './captionPlace';
import { GuideController } from './GuideController';
import { GuideDirector } from './GuideDirector';
import { type GuideItem, GuideViewType, MomState } from './GuideItem';
import { NodeLocator } from './NodeLocator';
import { isCovered, isOnStage, isShown, isWithin } from './reach';

const CAPTION_Y = 604;
/** Free room above and below a caption. */
const CAPTION_ROOM = 12;
/** Here toasts come up, seen from the middle of the screen. */
const TOASTS = { top: -160, bottom: -60 };
/** How far the hand reaches from its finger's tip. */
const HAND_REACH = 220;
/** The tip is so far inside the edge that the hand comes over: words stand in the middle, and are to be read. */
const TIP_INSIDE = 12;
/** What is only explained has so much light around it: the round corners would cut what stands in them. */
const LIGHT_AROUND = 10;
/** In something large it points at the middle all the same. */
const FARTHEST_FROM_MIDDLE = 44;
/** Nobody has to stand before a dark screen for longer, only because there is nothing that could be tapped. */
const LONGEST_DARK_MS = 1000;
const HOP = [
  [1.2, 1.2],
  [1, 1],
] as const;

/**
 * Shows what the mother says and what a finger points at. It stays open from item to item, and so does the mother. All
 * taps end here, except those on the control that is to be tapped.
 */
export class GuideGestureAndWordView extends BaseView<typeof GuideGestureAndWordUI> {
  private item?: GuideItem;
  /** The item that has ended and waits until the mother is gone. */
  private leaving?: GuideItem;
  /** The control that it points at, and where that was last seen. */
  private target?: Box;
  private area?: Area;
  /** When the player could last have done what the item asks for. */
  private possibleAt = 0;

  constructor(layer: UILayer) {
    super(layer, GuideGestureAndWordUI);
  }

  override initUI(): void {
    super.initUI();
    this.listen(EventName.CONTINUE_GUIDE, () => this.onBtnNext());
    this.whileOpen(this.ui.bgMask.onTap(() => this.onMaskTap()));
    this.whileOpen(stage.onTap((pointer) => this.onStageTap(pointer)));
    this.ui.aniMonHide.onEnd(() => this.finish());
  }

  override onResize(): void {
    super.onResize();
    // What it points at is given in the screen's own coordinates, also on screens with a notch.
    this.view && this.ui.TOP_LEFT.position.set(0, 0);
  }

  override open(item: GuideItem): void {
    this.clear();
    this.item = this.leaving = undefined;
    this.ui.bgMask.isClear = item.isWhite ?? false;
    if (item.delay) clock.after(item.delay, () => this.init(item), this);
    else this.init(item);
  }

  private init(item: GuideItem): void {
    this.item = item;
    if (item.locator) this.findTarget(item.locator);
    else this.start();
  }

  private findTarget(locator: string): void {
    this.possibleAt = clock.now;
    clock.everyFrame(this.giveWay, this);
    NodeLocator.getInstance().locateNode(locator, (node) => {
      this.target = node ?? undefined;
      if (node) this.start();
      else GuideController.getInstance().endGuide();
    });
  }

  /**
   * A player who can't get to the control is left alone until he can: it is still coming, or another screen has come over
   * it. One that just stays hidden is as good as none.
   */
  private readonly giveWay = (): void => {
    const { target } = this;
    const isWanted = this.item?.needClickLocator;
    const isPossible = target && (!isWanted || (isShown(target) && !isCovered(target)));
    if (isPossible || LoadingIndicator.getInstance().isShow) this.possibleAt = clock.now;
    const waited = clock.now - this.possibleAt;
    this.setVisible(waited < LONGEST_DARK_MS);
    const isHidden = target && !isCovered(target) && !textures.isLoading;
    if (isHidden && waited > NodeLocator.getInstance().timeout) GuideController.getInstance().endGuide();
  };

  private start(): void {
    const { item } = this;
    if (!item) return;
    this.initContent(item);
    this.placeCaption();
    if (this.target) {
      this.monitorFingerPos();
      clock.everyFrame(this.monitorFingerPos, this);
    }
    if (item.isAutoNext && !item.needClickLocator) clock.after(item.isAutoNext * 1000, this.onBtnNext, this);
  }

  /** Follows the control: it may be in a list that scrolls, or be built anew after the connection was lost. */
  private readonly monitorFingerPos = (): void => {
    const { item, target } = this;
    if (!item || !target) return;
    if (!isOnStage(target)) {
      this.clear();
      if (item.locator) this.findTarget(item.locator);
      return;
    }
    if (this.view?.visible) bringIntoView(target);
    const area = areaOf(target, this.ui.TOP_LEFT);
    if (!isSame(area, this.area)) this.point(item, area);
  };

  private point(item: GuideItem, area: Area): void {
    this.area = area;
    const { TOP_LEFT, bgMask } = this.ui;
    const { x, y, width, height } = area;
    TOP_LEFT.imgRect.place({ x, y, w: width, h: height });
    const light = item.needClickLocator ? 0 : LIGHT_AROUND;
    const window = { x: x - light, y: y - light, width: width + 2 * light, height: height + 2 * light };
    bgMask.showWindow(window, item.needClickLocator && !item.isWait);
    const middle = { x: x + width / 2, y: y + height / 2 };
    const isBelow = middle.y > this.ui.height / 2;
    const offset = Math.max(0, Math.min(height / 2 - TIP_INSIDE, FARTHEST_FROM_MIDDLE));
    const tip = middle.y + (isBelow ? -offset : offset);
    TOP_LEFT.imgGesture.position.set(middle.x, tip);
    // Each hand comes from one side; near that edge it has to come from the other.
    const room = isBelow ? middle.x : this.ui.width - middle.x;
    TOP_LEFT.imgGesture.scaleX = room < HAND_REACH ? -1 : 1;
    TOP_LEFT.imgGesture.down.visible = isBelow;
    TOP_LEFT.imgGesture.up.visible = !isBelow;
    TOP_LEFT.imgGesture.visible = !item.hideFinger;
    this.placeCaption({
      top: Math.min(y, isBelow ? tip - HAND_REACH : y),
      bottom: Math.max(y + height, isBelow ? 0 : tip + HAND_REACH),
    });
  }

  /** Neither on the control and the hand nor, if there is room, on anything else that the player may be reading. */
  private placeCaption(...pointedAt: Stretch[]): void {
    const { labText } = this.ui.TOP_CENTER;
    if (!labText.visible) return;
    const { height, width } = this.ui;
    const isBeside = ({ x, width: length }: Area) =>
      Math.abs(x + length / 2 - width / 2) > (length + labText.textWidth) / 2;
    const texts = (stage.root.children as Box[])
      .flatMap((layer) => layer.children as Box[])
      .filter((screen) => screen !== this.view)
      .flatMap((screen) => textsIn(screen, this.ui.TOP_LEFT))
      .filter((text) => !isBeside(text))
      .map(({ y, height: depth }) => ({ top: y, bottom: y + depth }));
    const toasts = { top: height / 2 + TOASTS.top, bottom: height / 2 + TOASTS.bottom };
    // Its anchor stands below a notch.
    const { y: notch } = this.ui.TOP_CENTER;
    const wanted = CAPTION_Y + notch;
    const place = (taken: Stretch[]) => nearestFree(wanted, labText.textHeight + 2 * CAPTION_ROOM, taken, height);
    labText.y = (place([...pointedAt, toasts, ...texts]) ?? place([...pointedAt, toasts]) ?? wanted) - notch;
  }

  private initContent({ viewType, word: textId, momState }: GuideItem): void {
    const word = textId === undefined ? '' : GameUtil.getDictionaryByKey(textId);
    if (viewType === GuideViewType.GestureAndWord) {
      this.ui.TOP_CENTER.labText.text = word;
      this.ui.TOP_CENTER.labText.visible = true;
      this.ui.aniText.play();
      return;
    }
    const { imgMom, imgContent } = this.ui.BOTTOM_LEFT;
    imgContent.htmlContent.html = word.replace(/<b>(.*?)<\/b>/g, `<span color='${tones.honey.text}'><b>$1</b></span>`);
    imgMom.skin = momState === MomState.Happy ? 'common_s/mmx.png' : 'common_s/mmz.png';
    if (!imgMom.visible) this.ui.aniMonShow.play();
    this.ui.aniHtmlShow.play();
  }

  private onMaskTap(): void {
    const { item } = this;
    const hasBegun = item && (!item.locator || this.area);
    if (!hasBegun || item.isWait || item.waitEvent) return;
    if (!item.needClickLocator) this.onBtnNext();
    else if (this.area) void squash(this.ui.TOP_LEFT.imgGesture, HOP, 150);
  }

  /** The control does its own work before the guide goes on. A second tap on it would be one too many. */
  private onStageTap({ target }: Pointer): void {
    const { item } = this;
    if (!item?.needClickLocator || item.isWait || item.waitEvent || !this.area) return;
    if (!this.target || !isWithin(target as Box, this.target)) return;
    this.item = undefined;
    this.ui.bgMask.showWindow(this.area);
    clock.endOfFrame(() => this.end(item), this);
  }

  private readonly onBtnNext = (): void => {
    if (this.item) this.end(this.item);
  };

  private end(item: GuideItem): void {
    this.clear();
    this.item = undefined;
    this.leaving = item;
    if (item.hideMom && this.ui.BOTTOM_LEFT.imgMom.visible) {
      this.ui.aniMonShow.stop();
      this.ui.aniMonHide.play();
      this.ui.aniHtmlHide.play();
    } else {
      this.finish();
    }
  }

  private finish(): void {
    const item = this.leaving;
    this.leaving = undefined;
    if (item) GuideDirector.getInstance().sendActionEvent(item);
  }

  /** Takes back everything that belongs to one item. The mask stays and swallows all taps. */
  private clear(): void {
    clock.cancel(this);
    NodeLocator.getInstance().stop();
    this.target = this.area = undefined;
    this.setVisible(true);
    this.ui.bgMask.showWindow();
    this.ui.TOP_LEFT.imgGesture.visible = false;
    this.ui.TOP_CENTER.labText.visible = false;
    this.ui.aniText.stop();
  }

  override close(): void {
    this.clear();
    this.item = this.leaving = undefined;
  }
}

const isSame = (a: Area, b?: Area) =>
  b !== undefined && a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;
