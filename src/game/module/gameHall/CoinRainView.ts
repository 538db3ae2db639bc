import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { StringUtil } from '#app/common/StringUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { chance, clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { FlyMoneyEffect } from '#game/uicustom/FlyMoneyEffect';
import { Effect } from '#ui/kit';
import { CoinRainUI, coinRainResources } from '#ui/skin/hall/CoinRainUI';
import { GameHallController } from './GameHallController';
import { DropPoint } from './runtime/DropPoint';
import { type Area, GodItem, GodItemType } from './runtime/GodItem';

const TICK_TIME = 1000 / 60;
const LONGEST_FRAME_MS = 100;
const DROP_Y = 100;
/** While she runs, nobody reads small print. */
const GAIN_SCALE = 1.6;
const GAIN_WIDTH = 210;
const MOM = { speed: 5, width: 152, height: 154, inset: 20 };
/** So far below her feet a coin has vanished. */
const LANDING = 70;
const LAST_MS = 5000;
const SOUNDS = [SoundName.GAME_START, SoundName.EAT_COIN, SoundName.BOOM, SoundName.GAME_END, SoundName.TICK];
/** Each coin sounds a little different. */
const VARIED = { from: 0.96, by: 0.08 };

enum CoinRainState {
  NotStart = 0,
  Runing = 1,
  Stop = 2,
}

/** It rains coins over the shopping street, and the mother runs. */
export class CoinRainView extends BaseView<typeof CoinRainUI> {
  override readonly fillsScreen = true;
  private state = CoinRainState.NotStart;
  private collectCoinNum = 0;
  private remainingGameTime = 0;
  /** Left is -1, right is 1; she never stands still. */
  private dir = -1;
  private drops!: DropPoint;
  private falling: GodItem[] = [];

  constructor(layer: UILayer) {
    super(layer, CoinRainUI);
    this.setResources(coinRainResources);
  }

  private get mom() {
    return this.ui.TOP_LEFT.imgMom;
  }

  override initUI(): void {
    super.initUI();
    AudioManager.getInstance().prepare(SOUNDS);
    this.whileOpen(this.ui.BOTTOM_LEFT.btnLeft.onPress(() => this.steer(-1)));
    this.whileOpen(this.ui.BOTTOM_RIGHT.btnRight.onPress(() => this.steer(1)));
    this.whileOpen(this.ui.TOP_LEFT.btnClose.onTap(() => this.leave()));
    this.whileOpen(this.ui.ani1.onEnd(() => this.startGame()));
  }

  override open(): void {
    this.halt(CoinRainState.NotStart);
    this.clearSky();
    this.collectCoinNum = 0;
    this.remainingGameTime = 1000 * GameHallController.getInstance().getModel().getCoinRainMaxTime();
    this.mom.x = this.ui.BOTTOM_LEFT.spMonPos.x;
    this.fillScreen();
    this.changeDir(-1);
    this.showTime();
    this.showCoins();
    AudioManager.getInstance().stopMusic();
    AudioManager.getInstance().playSound(SoundName.GAME_START);
    this.ui.MIDDLE_CENTER.imgReady.visible = true;
    this.ui.ani2.stop(0);
    this.ui.ani1.play();
  }

  override close(): void {
    this.clearSky();
    ObjectPool.clear<GodItem>(PoolSign.GodItem, (item) => item.destroy());
    ObjectPool.clear<FlyMoneyEffect>(PoolSign.FlyMoney, (effect) => effect.dispose());
    HomeController.getInstance().playBgMusic();
  }

  override onResize(): void {
    super.onResize();
    this.fillScreen();
  }

  /** It rains over the whole width, and she stands on the ground. */
  private fillScreen(): void {
    const { uiScreenWidth, uiScreenHeight } = ScreenAdapter.ins;
    this.drops = new DropPoint(uiScreenWidth);
    this.mom.y = uiScreenHeight - this.ui.TOP_LEFT.y + this.ui.BOTTOM_LEFT.spMonPos.y;
  }

  private clearSky(): void {
    for (const item of this.falling.splice(0)) item.putAway();
  }

  /** Who closes the screen has left, though it still fades away. */
  private get isLeft(): boolean {
    return !UIManager.getInstance().isShow(ScreenId.CoinRain);
  }

  private startGame(): void {
    if (this.isLeft) return;
    this.ui.MIDDLE_CENTER.imgReady.visible = false;
    this.ui.ani2.play();
    AudioManager.getInstance().playMusic(SoundName.GAME_MATCH_ING);
    this.run();
  }

  private run(): void {
    this.state = CoinRainState.Runing;
    let owed = 0;
    let last = clock.now;
    // The game goes by ticks, however many frames the device draws. Counted from their middle, so that a device that
    // draws just as many never has none in one frame and two in the next.
    clock.everyFrame(() => {
      owed += Math.min(clock.now - last, LONGEST_FRAME_MS);
      last = clock.now;
      for (; owed >= TICK_TIME / 2 && this.state === CoinRainState.Runing; owed -= TICK_TIME) this.tick();
    }, this);
  }

  private halt(state: CoinRainState): void {
    this.state = state;
    clock.cancel(this);
  }

  private tick(): void {
    this.remainingGameTime -= TICK_TIME;
    this.showTime();
    if (Math.ceil(this.remainingGameTime) <= 0) {
      this.endGame();
      return;
    }
    for (const type of this.drops.tick(TICK_TIME)) this.drop(type);
    for (const item of [...this.falling].reverse()) this.letFall(item);
    const edge = MOM.width / 2;
    const x = this.mom.x + this.dir * MOM.speed;
    this.mom.x = Math.min(Math.max(x, edge), ScreenAdapter.ins.uiScreenWidth - edge);
  }

  // ---- coins and bombs ----

  private drop(type: GodItemType): void {
    const { minCoin, maxCoin } = GameHallController.getInstance().getModel().getCoinRainCoinNum();
    const item = GodItem.take();
    item.init(type, { [GodItemType.SmallIcon]: minCoin, [GodItemType.BigIcon]: maxCoin, [GodItemType.Bomb]: 0 }[type]);
    item.position.set(this.drops.x, DROP_Y);
    this.ui.TOP_LEFT.addChild(item);
    this.falling.push(item);
  }

  private letFall(item: GodItem): void {
    // After a bomb everything stays where it is.
    if (this.state !== CoinRainState.Runing) return;
    item.failItem();
    // What nobody has caught is gone before it falls over the buttons and the purse.
    item.alpha = Math.min(1, Math.max(0, 1 - (item.y - this.mom.y) / LANDING));
    const isCaught = item.touches(this.catchingArea);
    if (!isCaught && item.y < ScreenAdapter.ins.uiScreenHeight) return;
    this.falling.splice(this.falling.indexOf(item), 1);
    item.putAway();
    if (!isCaught) return;
    if (item.type === GodItemType.Bomb) this.explode();
    else this.collect(item.coinValue);
  }

  private get catchingArea(): Area {
    const { x, y } = this.mom;
    const left = x - MOM.width / 2;
    return { left: left + MOM.inset, top: y - MOM.height + MOM.inset, right: left + MOM.width, bottom: y };
  }

  private collect(value: number): void {
    this.collectCoinNum += value;
    this.showCoins();
    AudioManager.getInstance().playSound(SoundName.EAT_COIN, false, 1, undefined, VARIED.from + VARIED.by * chance());
    const gain = ObjectPool.take(PoolSign.FlyMoney, () => new FlyMoneyEffect());
    gain.sp.txtFlyMoney.text = `+${GameUtil.convertNum(value)}`;
    gain.scale.set(GAIN_SCALE);
    const { x, y } = this.mom;
    const beside = x - MOM.width / 2 + GameUtil.getRandomNum(20, MOM.width - 20);
    gain.position.set(Math.min(beside, ScreenAdapter.ins.uiScreenWidth - GAIN_WIDTH), y - MOM.height - 22);
    this.ui.TOP_LEFT.addChild(gain);
    gain.ani1.play();
    const { purse } = this.ui.BOTTOM_CENTER;
    purse.scale.set(1.1);
    void clock.tween(purse, { scaleX: 1, scaleY: 1 }, { ms: 120 });
    this.mom.scaleY = 0.92;
    void clock.tween(this.mom, { scaleY: 1 }, { ms: 120 });
  }

  private explode(): void {
    this.halt(CoinRainState.NotStart);
    this.ui.ani2.stop(0);
    this.mom.skin = 'coinRain/mm5.png';
    AudioManager.getInstance().playSound(SoundName.BOOM);
    const flour = new Effect({ effect: 'explode', x: MOM.width / 2, y: MOM.height / 2 });
    this.mom.addChild(flour);
    flour.onEnd(() => {
      flour.destroy();
      this.endGame();
    });
    flour.play();
    const { street } = this.ui.BOTTOM_CENTER;
    const { x } = street;
    street.x = x - 4;
    void clock.tween(street, { x: x + 4 }, { ms: 50, times: 6, yoyo: true, onEnd: () => (street.x = x) });
  }

  private endGame(): void {
    if (this.isLeft) return;
    this.halt(CoinRainState.NotStart);
    this.ui.ani2.stop();
    UIManager.getInstance().open(ScreenId.CoinRainResult, null, this.collectCoinNum);
  }

  // ---- what is shown, steering, leaving ----

  private showTime(): void {
    const { fontTime } = this.ui.TOP_CENTER;
    const seconds = Math.max(0, Math.ceil(this.remainingGameTime / 1000));
    if (fontTime.value === seconds) return;
    fontTime.value = seconds;
    if (this.remainingGameTime > LAST_MS || seconds === 0) return;
    AudioManager.getInstance().playSound(SoundName.TICK);
    fontTime.scale.set(1.3);
    void clock.tween(fontTime, { scaleX: 1, scaleY: 1 }, { ms: 300 });
  }

  private showCoins(): void {
    this.ui.BOTTOM_CENTER.purse.fontCoin.value = this.collectCoinNum;
  }

  private steer(dir: number): void {
    if (this.state === CoinRainState.Runing) this.changeDir(dir);
  }

  private changeDir(dir: number): void {
    this.dir = dir;
    this.mom.scaleX = -dir;
  }

  private leave(): void {
    const close = () => UIManager.getInstance().close(ScreenId.CoinRain);
    if (this.state !== CoinRainState.Runing) {
      close();
      return;
    }
    this.halt(CoinRainState.Stop);
    const texts = StringUtil.getInstance();
    const question = texts.getStringFormatByKey(
      TextId.leaveAndLose,
      texts.getRedHtml(GameUtil.getDictionaryByKey(TextId.winsNothing)),
    );
    GameUtil.showAlertByContent(AlertMode.CANCEL, question, close, () => this.run());
  }
}
