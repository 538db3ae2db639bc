import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Box, Digits, Label, Layout, Timeline } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { ItemType } from '#protocol/enums/ItemType';
import { TurnBtnState } from '#protocol/enums/TurnBtnState';
import type { Effect, ToneButton } from '#ui/kit';
import { TurntableController } from './TurntableController';
import type { TurntableItemInfo } from './TurntableModel';

type StartButton = ToneButton & { viewAd: Box; imgStart: Label; dic1: Label; fontCur: Digits; fontTotal: Digits };

/** What the wheel and the treasure have in common. */
interface Parts {
  sp: Box & { btnStart: StartButton; btnClose: Box; imgTurntable: Box; spEffect: Box; cheer: Effect };
  turnAni: Effect;
}

type DrawLayout = Layout<Box & { MIDDLE_CENTER: Box & Parts; ani2: Timeline }>;

const TONES = { [TurnBtnState.Free]: 'honey', [TurnBtnState.Ad]: 'violet', [TurnBtnState.Limit]: 'grey' } as const;
/** The caption makes room for the mark of an advertisement. */
const CAPTION = { plain: 76, besideMark: 106 };

/** Base of the two screens on which prizes are drawn: the server draws, the screen turns to what it named. */
export abstract class PrizeDrawView<L extends DrawLayout> extends BaseView<L> {
  protected cur_id = 0;
  protected isInTurnRun = false;
  protected abstract readonly limitTip: TextId;

  /** Fills the cells. */
  protected abstract showPrizes(prizes: readonly TurntableItemInfo[]): void;
  /** Turns until the prize is reached, and then calls `endTurn`. */
  protected abstract spin(id: number): void;

  private get parts(): Parts {
    return (this.ui as ReturnType<DrawLayout['build']>).MIDDLE_CENTER;
  }

  protected get wheel() {
    return TurntableController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    AudioManager.getInstance().prepare([SoundName.TURNTABLE]);
    const { btnStart, btnClose } = this.parts.sp;
    btnStart.dic1.text = GameUtil.getDictionaryByKey(TextId.leftPrefix);
    this.whileOpen(btnStart.onTap(() => this.start()));
    this.whileOpen(btnClose.onTap(() => this.leave()));
    this.listen(EventName.RefreshTurnData, () => this.refreshData());
    this.listen(EventName.UpdateTurnNum, () => this.refreshStartBtn());
    this.listen(EventName.UpdateToday, () => !this.isInTurnRun && TurntableController.getInstance().reqTurnData());
    this.listen(EventName.StartTurn, (id: number) => this.startTurn(id));
    this.whileOpen(showBanner());
    PlatformManager.getInstance().getSdk().showInterstitialAd();
    EventCenter.event(EventName.HomeUIHide);
  }

  override open(withIntro = false, withFinger = false): void {
    const { sp, turnAni } = this.parts;
    this.cur_id = 0;
    this.isInTurnRun = false;
    sp.btnStart.visible = false;
    sp.imgTurntable.visible = false;
    TurntableController.getInstance().reqTurnData();
    sp.visible = !withIntro;
    turnAni.visible = withIntro;
    if (withIntro) this.introduce();
    if (withFinger && PlatformManager.getInstance().getSdk().fingerAllow) GameUtil.addFingerGuide(this.ui, sp.btnStart);
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }

  private introduce(): void {
    const { sp, turnAni } = this.parts;
    this.whileOpen(
      turnAni.onEnd(() => {
        turnAni.visible = false;
        sp.visible = true;
        (this.ui as ReturnType<DrawLayout['build']>).ani2.play();
      }),
    );
    turnAni.play();
  }

  private refreshData(): void {
    const prizes = this.wheel.getTurnData();
    if (prizes.length > 0) {
      this.showPrizes(prizes);
      this.parts.sp.imgTurntable.visible = true;
    }
    this.refreshStartBtn();
  }

  private refreshStartBtn(): void {
    const { btnStart } = this.parts.sp;
    const state = this.wheel.nextTurn;
    btnStart.tone = TONES[state];
    btnStart.viewAd.visible = state === TurnBtnState.Ad;
    btnStart.imgStart.x = state === TurnBtnState.Ad ? CAPTION.besideMark : CAPTION.plain;
    btnStart.fontCur.value = Math.max(0, this.wheel.left);
    btnStart.fontTotal.value = this.wheel.getMaxTurnNum();
    btnStart.visible = true;
  }

  // ---- a draw ----

  private start(): void {
    if (this.isInTurnRun) return;
    const begin = () => TurntableController.getInstance().reqBeginTurn();
    const state = this.wheel.nextTurn;
    if (state === TurnBtnState.Free) begin();
    else if (state === TurnBtnState.Limit) GameUtil.flyTipsByKey(this.limitTip);
    else PlatformManager.getInstance().getSdk().splittingProcess(AdReason.Turntable, begin);
  }

  private startTurn(id: number): void {
    this.isInTurnRun = true;
    this.cur_id = id;
    AudioManager.getInstance().playSound(SoundName.TURNTABLE);
    this.spin(id);
  }

  /** The prize is reached: now it is paid. */
  protected endTurn(): void {
    if (!this.isInTurnRun) return;
    this.isInTurnRun = false;
    if (!this.cur_id) return;
    const prize = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.TURNTABLE, this.cur_id);
    const { spEffect, cheer } = this.parts.sp;
    if (prize?.type === ItemType.MONEY) GameUtil.showMoneyEffect(spEffect, 20, 200);
    else cheer.play();
    TurntableController.getInstance().reqEndTurn(this.cur_id);
  }

  private leave(): void {
    if (this.isInTurnRun) GameUtil.flyTipsByKey(TextId.wheelIsTurning);
    else UIManager.getInstance().closeView(this);
  }
}
