import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { type AttrDisplay, AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { PetController } from '#game/module/pet/PetController';
import { PlatformManager } from '#platform/PlatformManager';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleType } from '#protocol/enums/BattleType';
import { ItemType } from '#protocol/enums/ItemType';
import { isAttribute } from '#protocol/rewards';
import { BattleResultUI, battleResultResources } from '#ui/skin/battle/BattleResultUI';
import { BattleController } from './BattleController';
import { matchGains } from './battleRules';

/** So long the result stays whatever the player taps; longer where rows count up. */
const SHORT_STAY = 1000;
const LONG_STAY = 2000;
const FLOWER_MS = 320;
/** Below the reward of a game, and above what is written on its screen. */
const GAME_HINT_Y = 250;
/** The light behind a victory, and behind a cup of tea. */
const BRIGHT = 0.9;
const DIM = 0.3;
/** Of the paper under one row and under five, when the cat has nothing to add. */
const SMALL_PAPER = 188;
const LARGE_PAPER = 352;

enum Page {
  None = -1,
  Goods = 0,
  Attribute = 1,
  Attributes = 2,
  Comfort = 3,
}

/** How a battle or a link match went, and what it has brought. All of that is the player's already. */
export class BattleResultView extends BaseView<typeof BattleResultUI> {
  constructor(layer: UILayer) {
    super(layer, BattleResultUI);
  }

  override getResources(): ResourceList {
    const self = this.isGame ? null : this.battle.getSelfInfo();
    if (!self) return battleResultResources;
    return [...battleResultResources, this.hasWon ? self.normalAvatarUrl : self.injuredAvatarUrl];
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }
  private get battle() {
    return BattleController.getInstance().getModel();
  }
  private get hasWon(): boolean {
    return BattleController.getInstance().getBattleDirector().getBattleResult() === BattleOutcome.Win;
  }
  private get isGame(): boolean {
    return this.battle.getBattleType() === BattleType.MiniGame;
  }
  private get sound(): string {
    return this.hasWon ? SoundName.BATTLE_WIN : SoundName.BATTLE_LOSE;
  }
  /** What the cat has added to the battle. It takes no part in games. */
  private get bonus() {
    return this.isGame ? null : PetController.getInstance().getBattleReward();
  }

  override initUI(): void {
    super.initUI();
    const { btnFriend, vsResult } = this.parts;
    const { boxFriend, btnShare } = vsResult.item3;
    const host = PlatformManager.getInstance().getSdk();
    btnFriend.text = GameUtil.getDictionaryByKey(TextId.battleWithFriend);
    btnShare.text = GameUtil.getDictionaryByKey(host.canRecord ? TextId.shareBattle : TextId.battleWithFriend);
    boxFriend.dic2.text = GameUtil.getDictionaryByKey(TextId.opponentWasTooStrong);
    btnFriend.visible = btnShare.visible = host.haveShare;
    this.whileOpen(btnFriend.onTap(() => host.share()));
    this.whileOpen(btnShare.onTap(() => (host.canRecord ? host.shareRecoreder() : host.share())));
    // A tap on a row is one on the screen.
    vsResult.item2.interactiveChildren = false;
    host.showBanner();
  }

  /** `multiple` is how often the match's points were given. */
  override open(multiple = 1): void {
    const { light, boxWin, boxLose, vsResult, btnFriend, hint } = this.parts;
    light.alpha = this.hasWon ? BRIGHT : DIM;
    boxWin.visible = this.hasWon;
    boxLose.visible = !this.hasWon;
    vsResult.selected = Page.None;
    hint.visible = false;
    if (this.isGame) this.showGame();
    else this.showHead();
    if (this.isGame || !this.hasWon) btnFriend.visible = false;
    if (!this.hasWon && !this.isGame) this.showComfort();
    else if (this.battle.getBattleType() === BattleType.Npc) this.showAttributes(multiple);
    else this.showReward();
    const audio = AudioManager.getInstance();
    audio.playSound(this.sound);
    audio.stopMusic();
  }

  private showHead(): void {
    const { boxWin, boxLose } = this.parts;
    const self = this.battle.getSelfInfo();
    if (self) {
      boxWin.frame.winHead.skin = self.normalAvatarUrl;
      boxLose.frame.loseHead.skin = self.injuredAvatarUrl;
    }
    const { flower } = boxWin;
    flower.scale.set(0.6);
    void clock.tween(flower.scale, { x: 1, y: 1 }, { ms: FLOWER_MS, ease: ease.backOut() });
  }

  /** Everybody has come to a link match that was won; on a lost one the cat has fallen asleep. */
  private showGame(): void {
    const { vsGame, boxWin, boxLose, hint } = this.parts;
    hint.y = GAME_HINT_Y;
    vsGame.visible = true;
    vsGame.selected = Number(this.hasWon);
    const { tea, things, frame, title } = boxLose;
    for (const part of [boxWin.flower, boxWin.frame, boxWin.title, tea, things, frame, title]) part.visible = false;
    vsGame.scale.set(0.6);
    void clock.tween(vsGame.scale, { x: 1, y: 1 }, { ms: FLOWER_MS, ease: ease.backOut() });
  }

  private showComfort(): void {
    this.parts.vsResult.selected = Page.Comfort;
    if (this.battle.getBattleType() === BattleType.Npc) EventCenter.event(EventName.TRACK, ['pk_result', '失败']);
    this.letGoAfter(SHORT_STAY);
  }

  /** The points of a match, counted up. */
  private showAttributes(multiple: number): void {
    const { vsResult } = this.parts;
    const { ground, listAttr, boxPetNpc } = vsResult.item2;
    const match = this.battle.getBattleCfgData();
    const gains = match ? matchGains(match, multiple) : [];
    const gainOf = (row: AttrDisplay) => gains.find(({ attribute }) => attribute === row.type)?.points ?? 0;
    listAttr.render = (cell, row) => cell.init(row as AttrDisplay, gainOf(row as AttrDisplay), this.bonus?.num);
    listAttr.items = [...AttrDisplayTable];
    if (!this.bonus) ground.height = LARGE_PAPER;
    vsResult.selected = Page.Attributes;
    this.showBonus(boxPetNpc, boxPetNpc.lblVal);
    EventCenter.event(EventName.TRACK, ['pk_result', '胜利']);
    this.letGoAfter(LONG_STAY);
  }

  /** The one thing that a challenge or a game has brought. */
  private showReward(): void {
    const { vsResult } = this.parts;
    const reward = this.battle.getBattleReward();
    if (reward && isAttribute(reward)) {
      const { ground, viewAttr, boxPetPlayer } = vsResult.item1;
      if (!this.bonus) ground.height = SMALL_PAPER;
      viewAttr.init(AttrDisplayTable[reward.type - ItemType.DE]!, reward.num, this.bonus?.num);
      vsResult.selected = Page.Attribute;
      this.showBonus(boxPetPlayer, boxPetPlayer.lblVal);
    } else if (reward) {
      const { boxWinItem, boxAdd } = vsResult.item0;
      boxWinItem.goods1.setGoodsInfo(reward, this.bonus);
      vsResult.selected = Page.Goods;
      this.showBonus(boxAdd, boxAdd.lblAdd);
    }
    this.letGoAfter(this.isGame && this.hasWon ? LONG_STAY : SHORT_STAY);
  }

  private showBonus(line: { visible: boolean }, number: { value: string | number }): void {
    line.visible = this.bonus !== null;
    number.value = this.bonus?.num ?? 0;
  }

  private letGoAfter(ms: number): void {
    clock.after(ms, this.letGo, this);
  }

  private readonly letGo = (): void => {
    this.parts.hint.visible = true;
    this.whileOpen(this.ui.bgMask.onTap(() => this.onBtnClose()));
  };

  private onBtnClose(): void {
    AudioManager.getInstance().clearSound(this.sound);
    BattleController.getInstance().getBattleDirector().exitBattle();
    UIManager.getInstance().closeView(this);
    if (!this.isGame) HomeController.getInstance().playBgMusic();
  }

  override close(): void {
    // Who is quick leaves before it has fully appeared.
    UIManager.getInstance().close(ScreenId.Battle);
    EventCenter.event(EventName.HomeUIShow);
    PlatformManager.getInstance().getSdk().hideBanner();
  }
}
