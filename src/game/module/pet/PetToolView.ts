import { AudioManager } from '#app/audio/AudioManager';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { chance, clock } from '#engine';
import { FriendController } from '#game/module/friend/FriendController';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import type { PetItem } from '#protocol/routes/actHandler';
import { PetToolUI } from '#ui/skin/pet/PetToolUI';
import { PetController } from './PetController';
import { flowerPriceOf, isUsedUp, offerOf, PlayWay } from './petRules';

type Play = Tables['cat_inter'];

const PLAY_MS = 5000;
/** Around here the gains stand, so far apart. */
const MIDDLE = 320;
const GAP = 36;

/** Offers what the cat wishes for, or its gift, and then shows it playing. */
export class PetToolView extends BaseView<typeof PetToolUI> {
  private play: Play | null = null;
  /** How often the cat had done this today when the screen opened. */
  private usesBefore = 0;
  /** What it is doing; it goes on when the screen is left early. */
  private running: Play | null = null;

  constructor(layer: UILayer) {
    super(layer, PetToolUI);
    this.setResources(['pet.json']);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxTool.panel;
  }

  private get pet() {
    return PetController.getInstance().getModel();
  }

  private get friends() {
    return FriendController.getInstance();
  }

  private get item(): PetItem | undefined {
    return this.play ? this.pet.getActionDataById(this.play.id) : undefined;
  }

  private get uses(): number {
    return this.item?.act_use ?? 0;
  }

  override initUI(): void {
    super.initUI();
    const { btnUse, btnBuy, btnFlower, btnVideo, btnRequire } = this.parts;
    this.whileOpen(this.ui.MIDDLE_CENTER.boxTool.btnClose.onTap(() => this.leave()));
    this.whileOpen(btnRequire.onTap(() => this.takeGift()));
    this.whileOpen(btnUse.onTap(() => this.use()));
    this.whileOpen(btnBuy.onTap(() => this.buy(false)));
    this.whileOpen(btnFlower.onTap(() => this.buy(true)));
    this.whileOpen(btnVideo.onTap(() => this.watchAdvert()));
    this.listen(EventName.PET_UPDATE_ACTION, (id: number) => this.showAction(id));
    this.listen(EventName.PET_SHOW_MODEL, () => this.catchUp());
    this.whileOpen(showBanner());
  }

  override open(play: Play | null, isGift = false): void {
    this.play = play;
    this.usesBefore = this.uses;
    const isVisiting = this.friends.getFriendUserinfo() !== null;
    this.showDescription(isVisiting);
    this.ui.TOP_CENTER.pnlCoin.visible = !isVisiting;
    this.parts.pnlPro.visible = !isVisiting;
    this.parts.pnlPro.show();
    if (play && !isGift) this.showPlay(play, isVisiting);
    else this.showGift();
  }

  private showDescription(isVisiting: boolean): void {
    const texts = StringUtil.getInstance();
    const cat = this.pet.getPetInfo();
    const warning = texts.getStringFormatByKey(TextId.catRunsAwayWhenNeglected, cat?.away_close ?? 0);
    const promise = texts.getStringFormatByKey(TextId.catRepaysKindness, cat?.repay_mood ?? 0);
    this.parts.htmlDesc.html = isVisiting
      ? GameUtil.getDictionaryByKey(TextId.pleaseMindMyCatWhileVisiting)
      : `${warning}<br/>${promise}`;
    if (isVisiting) this.parts.htmlDesc.restyle({ align: 'center', size: 28 });
  }

  private showGift(): void {
    const { ribbon, imgIcon, boxClose, boxMood, btnRequire } = this.parts;
    if (ribbon) ribbon.text = tr('猫的报恩');
    imgIcon.skin = 'icon-large/wrapped-gift.png';
    boxClose.visible = boxMood.visible = false;
    btnRequire.visible = true;
  }

  private showPlay(play: Play, isVisiting: boolean): void {
    const { imgIcon, btnUse, clipVal } = this.parts;
    imgIcon.skin = `petIcon/${play.img_inter}.png`;
    // A friend's cat brings the guest nothing but fun.
    this.showGains(isVisiting ? { add_close: 0, add_mood: 0 } : play);
    const owned = this.item?.act_num ?? 0;
    if (!isVisiting && owned === 0) {
      this.showOffer(play);
      return;
    }
    btnUse.visible = true;
    btnUse.text = play.inter_name;
    clipVal.visible = !isVisiting;
    clipVal.value = owned;
  }

  private showGains({ add_close, add_mood }: Pick<Play, 'add_close' | 'add_mood'>): void {
    const { boxClose, boxMood } = this.parts;
    boxClose.fontClose.value = `+${add_close}`;
    boxMood.fontMood.value = `+${add_mood}`;
    boxClose.visible = add_close !== 0;
    boxMood.visible = add_mood !== 0;
    const gains = [
      { box: boxClose, number: boxClose.fontClose },
      { box: boxMood, number: boxMood.fontMood },
    ].filter(({ box }) => box.visible);
    const lengths = gains.map(({ number }) => number.x + number.textWidth);
    let x = MIDDLE - (lengths.reduce((sum, length) => sum + length, 0) + GAP * (gains.length - 1)) / 2;
    for (const [i, { box }] of gains.entries()) {
      box.x = x;
      x += lengths[i]! + GAP;
    }
  }

  private showOffer(play: Play): void {
    const { btnBuy, btnFlower, btnVideo, imgAct } = this.parts;
    const offers = {
      [PlayWay.Coins]: btnBuy,
      [PlayWay.Advert]: btnVideo,
      [PlayWay.Reward]: imgAct,
      [PlayWay.Flowers]: btnFlower,
    };
    btnBuy.text = GameUtil.convertNum(play.cost);
    btnFlower.text = String(flowerPriceOf(play) ?? 0);
    offers[offerOf(play, chance())].visible = true;
  }

  // ---- what the player does ----

  private buy(isForFlowers: boolean, play = this.play): void {
    if (!play) return;
    const price = isForFlowers ? (flowerPriceOf(play) ?? 0) : play.cost;
    EventCenter.event(EventName.PET_BUY_ACTION, [Number(isForFlowers), play.id, price]);
  }

  private watchAdvert(): void {
    // On a bad line the player may look at something else by the time it counts.
    const { play } = this;
    PlatformManager.getInstance()
      .getSdk()
      .splittingProcess(AdReason.PetAction, () => this.buy(false, play), false, ShareType.None);
  }

  private takeGift(): void {
    EventCenter.event(EventName.PET_SEND_GETGIFT);
    this.leave();
  }

  private use(): void {
    const { play, item } = this;
    if (!play) return;
    if (this.friends.getFriendUserinfo()) this.friends.playWithCat(play.id);
    else if (isUsedUp(play, item)) {
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.noMoreOfThatToday, play.inter_name));
    } else EventCenter.event(EventName.PET_USE_ACTION, play.id);
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.PetSchedule);
  }

  // ---- the cat plays ----

  /** After a new login: what was paid for or used may have got no answer. */
  private catchUp(): void {
    if (this.play && !this.running && this.uses > this.usesBefore) this.showAction(this.play.id);
  }

  private showAction(id: number): void {
    const play = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CAT_INTER, id);
    if (!play) return;
    const { boxTool, aniAction } = this.ui.MIDDLE_CENTER;
    boxTool.visible = this.ui.TOP_CENTER.pnlCoin.visible = false;
    aniAction.visible = true;
    void aniAction.show({ role: 'cat.ani', motion: play.img_inter });
    if (play.music_inter) AudioManager.getInstance().playSound(play.music_inter);
    this.running = play;
    // The controller's clock: what was begun also ends when the screen is gone.
    clock.cancel(PetController.getInstance(), this.endAction);
    clock.after(PLAY_MS, this.endAction, PetController.getInstance());
  }

  private readonly endAction = (): void => {
    if (this.running) EventCenter.event(EventName.PET_END_ACTION, [this.running.add_close, this.running.add_mood]);
    this.running = null;
    if (this.isShow) this.leave();
  };
}
