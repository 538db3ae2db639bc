/*
 * Keeps two bubbles going over one cat, one for wishes or a gift and one for feelings, and tells
 * what playing with it has earned. Calling start ties the manager to a cat and its owner, listens
 * to the pet events and ticks once a second; end undoes all this. Events refresh the lists of
 * wishes and thoughts, while the ticks ask two independent rhythms when to show or hide something
 * picked from them. Gains are gathered apart from the bubbles and wait until they may be told.
 */
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import type { LivingFigure } from '#game/figure/LivingFigure';
import { HomeController } from '#game/module/home/HomeController';
import { readPoint } from '#game/module/home/room/roomRules';
import type { PopEmojiTips } from '#game/uicustom/PopEmojiTips';
import type { PopIconTips } from '#game/uicustom/PopIconTips';
import { ownPlayer } from '#session/ownPlayer';
import type { UserInfo } from '#session/UserInfo';
import { BubbleRhythm } from './BubbleRhythm';
import { PetController } from './PetController';
import { thoughtsAt, wishesOf } from './petRules';

const GIFT = 'home/hy_icon_05.png';
/** Both bubbles end so far from the cat's middle, on the side that is turned away from the child. */
const ASIDE = 46;
/** How high its ears reach when it sits, and in the motions in which it doesn't. */
const EARS = 155;
const LOWER_EARS: Readonly<Record<string, number>> = { maosi: 92, cf: 110, tjh: 112, maozoulu: 130 };

/** What the cat wishes, thinks and gives, in bubbles over its head: its own cat's at home, a friend's on a visit. */
export class PetBubbleManager extends Singleton {
  private cat: LivingFigure | undefined;
  private owner: UserInfo | undefined;
  private isInFriendHome = false;
  private wishes: Tables['cat_inter'][] = [];
  private thoughts: Tables['cat_emoji'] | undefined;
  /**
   * A placeholder: start sets the real rhythm before the clock begins to tick.
   */
  private wishRhythm = new BubbleRhythm(0, 0, 0);
  private thoughtRhythm = new BubbleRhythm(0, 0, 0);
  private popIcon: PopIconTips | undefined;
  private popEmoji: PopEmojiTips | undefined;
  /**
   * What takes the event listeners off again, filled by start and emptied by end.
   */
  private undo: (() => void)[] = [];
  /** What the time with it has brought and nobody has been told. */
  private gains = { close: 0, mood: 0 };

  private get pet() {
    return PetController.getInstance();
  }

  /** Begins anew with a cat that has just been put into a room. */
  start(cat: LivingFigure, owner: UserInfo, isInFriendHome = false): void {
    // A cat outside a room is turned down before end is called, so whatever is running goes on.
    if (!cat.parent) return;
    // Takes off the listeners of the cat before; left on, they would count each gain twice.
    this.end();
    this.cat = cat;
    this.owner = owner;
    this.isInFriendHome = isInFriendHome;
    this.undo = [
      EventCenter.listen(EventName.PET_UPDATE_GOODS, () => this.findWishes()),
      EventCenter.listen(EventName.PET_UPDATE_CLOSE, () => this.findThoughts()),
      EventCenter.listen(EventName.PET_UPDATE_GIFTSTATE, () => this.showWish()),
      EventCenter.listen(EventName.PET_SHOW_MODEL, () => this.findWishes()),
      EventCenter.listen(EventName.PET_END_ACTION, (close: number, mood = 0) => this.gain(close, mood)),
      EventCenter.listen(EventName.PET_ERROR_TIPS, (text: string) => GameUtil.flyTips(text)),
    ];
    // Needs the owner and the visit flag set above, since both choose the rows.
    this.findWishes();
    this.findThoughts();
    const now = this.now;
    this.wishRhythm = new BubbleRhythm(configValue(61, 'data1', 5), configValue(61, 'data2', 10), now);
    this.thoughtRhythm = new BubbleRhythm(configValue(62, 'data1', 2), configValue(62, 'data2', 4), now);
    clock.every(1000, this.tick, this);
  }

  /** The cat leaves, and its bubbles with it. */
  end(): void {
    // The list is emptied as it is worked through, so a second call finds nothing to undo. Gains
    // aren't cleared here: those still untold wait for a later start at home.
    for (const undo of this.undo.splice(0)) undo();
    clock.cancel(this);
    this.cat = undefined;
    this.popIcon = undefined;
    this.pet.hidePopIcon();
    this.hideThought();
  }

  private get now(): number {
    return ownPlayer().getServerTime();
  }

  private findWishes(): void {
    const plays = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CAT_INTER) ?? [];
    const stage = this.owner?.getStage() ?? 0;
    // On a visit every play of the owner's stage may be wished for; at home wishesOf also looks at
    // the player's own action data.
    this.wishes = this.isInFriendHome
      ? plays.filter((play) => play.stage_id === stage)
      : wishesOf(plays, stage, (id) => this.pet.getModel().getActionDataById(id));
  }

  private findThoughts(): void {
    const { owner } = this;
    if (!owner) return;
    const tables = ConfigManager.getInstance();
    // The rows are ordered by stage from 1, so stage 3 is read at index 2.
    const most = tables.getDataByNameFromArray(ConfigTable.CAT)?.[owner.getStage() - 1]?.max_close ?? 0;
    const rows = tables.getDataByNameFromArray(ConfigTable.CAT_EMOJI) ?? [];
    // Where no row fits, the thoughts found before stay.
    this.thoughts = thoughtsAt(rows, owner.getPetClose(), most) ?? this.thoughts;
  }

  private readonly tick = (): void => {
    // A cat may be destroyed with its room before end is called; its ticks then do nothing.
    if (!this.cat || this.cat.destroyed) return;
    this.showGains();
    // Ask each rhythm once per tick: a turn that is due moves its time on, so a second question
    // would miss it. With a gap of 5 and a length of 10, started at 0, the bubble shows at 5,
    // hides at 15 and shows again at 20.
    const thought = this.thoughtRhythm.turn(this.now);
    if (thought === 'show') this.showThought();
    else if (thought === 'hide') this.hideThought();

    const wish = this.wishRhythm.turn(this.now);
    if (wish === 'hide') this.popIcon?.hidePop();
    else if (wish === 'show' && !this.isInFriendHome && this.pet.getModel().getHaveGift()) this.showGift();
    else if (wish === 'show') this.showWish();
  };

  private showGift(): void {
    this.pet.setPetShowInter(null, true);
    this.popUp(GIFT);
  }

  private showWish(): void {
    const wish = this.wishes[RandomUtil.getRandomNum(0, this.wishes.length - 1)];
    if (wish) {
      this.pet.setPetShowInter(wish);
      this.popUp(`petIcon/${wish.img_inter}.png`);
    } else {
      // With nothing to wish for, the old bubble has to go, or it would still offer a play that is
      // no longer in the list.
      this.popIcon = undefined;
      this.pet.hidePopIcon();
    }
  }

  private popUp(skin: string): void {
    const { cat } = this;
    // The cat may have been taken out of the room since start, and then there is nowhere to put a
    // bubble.
    if (!cat?.parent) return;
    const bubble = this.pet.showPopIcon(cat.parent as LivingFigure, skin);
    bubble.updatePosItion(...this.overHead(cat));
    bubble.onHidePop = () => this.pet.hidePopIcon();
    bubble.showPop();
    this.popIcon = bubble;
  }

  private showThought(): void {
    const { cat, thoughts } = this;
    if (!cat?.parent || !thoughts) return;
    // The column holds several names with commas between them, and one is drawn anew for each
    // bubble.
    const names = thoughts.cat_emoji.split(',');
    const name = names[RandomUtil.getRandomNum(0, names.length - 1)];
    const bubble = this.pet.showEmoji(cat.parent as LivingFigure, `emoji/${name}.png`);
    bubble.updatePosItion(...this.overHead(cat));
    bubble.onHideEmoji = () => this.pet.hidePopEmoji();
    bubble.showEmoji();
    this.popEmoji = bubble;
  }

  /** Where its wish ends and its feeling begins, so that neither lies on the child's face. He is in the room's middle. */
  private overHead(cat: LivingFigure): [x: number, y: number] {
    const room = HomeController.getInstance()
      .getModel()
      .getRoomInfoByStage(this.owner?.getStage() ?? 0);
    // In a room 640 wide the middle is 320. A cat at x 500, y 400 doing cf is right of it, so its
    // bubbles end at 546, 290: 46 further right and 110 up. A cat exactly in the middle counts as
    // left.
    const isRightOfChild = cat.x > readPoint(room?.img_size ?? '').x / 2;
    const height = LOWER_EARS[cat.appearance?.motion ?? ''] ?? EARS;
    return [cat.x + (isRightOfChild ? ASIDE : -ASIDE), cat.y - height];
  }

  private hideThought(): void {
    // The bubble may be gone already along with the room it was in, so only a living one is told
    // to hide.
    if (this.popEmoji && !this.popEmoji.destroyed) this.popEmoji.hideEmoji();
    this.popEmoji = undefined;
  }

  private gain(close: number, mood: number): void {
    // What a visit brings isn't announced here, so it mustn't pile up for the return home either.
    if (this.isInFriendHome) return;
    this.gains.close += close;
    this.gains.mood += mood;
    this.showGains();
  }

  /** Where the cat is in sight: nobody wants to hear of it in an exam. */
  private showGains(): void {
    // Out of sight the sums stay as they are, and the next tick tries again.
    const isInSight = GameUtil.onlyHomeView() || UIManager.getInstance().isShow(ScreenId.PetSchedule);
    if (this.isInFriendHome || !isInSight) return;
    const { close, mood } = this.gains;
    // Emptied before telling, so that each gain is told once.
    this.gains = { close: 0, mood: 0 };
    // A gain of 0 gives no tip, so a play that brings closeness alone is told in one line.
    const tell = (icon: string, text: TextId, gain: number) =>
      gain && GameUtil.flyTips(GameUtil.getFlyTips(icon, GameUtil.getDictionaryByKey(text), gain));
    tell('home/cw_icon_08.png', TextId.closeness, close);
    tell('common/cw_icon_07.png', TextId.mood, mood);
  }
}
