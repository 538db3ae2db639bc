import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { UserController } from '#session/UserController';
import { ScreenRecordingUI } from '#ui/skin/photo/ScreenRecordingUI';

/** The host records for half a minute at most; the game ends it a little earlier and asks what to do with it. */
const LONGEST_MS = 29_000;
/** Kind of reward that the dialog offers for a recording. */
const RECORDING = 1;

/** Records the screen, where the host can. */
export class ScreenRecording extends ScreenRecordingUI.Base {
  constructor() {
    super();
    if (!this.host.canRecord) return;
    this.visible = GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
    this.showState();
    this.btn.onTap(() => this.press());
    listenWhileThere(this, () => this.onRecorderChange(), EventName.RecorderChange);
    listenWhileThere(this, () => this.showState(), EventName.UpdateShareRewardTimes);
    listenWhileThere(
      this,
      () => {
        if (!this.visible) GameUtil.showScaleBig(this);
      },
      EventName.NewGuideEnd,
    );
  }

  private get host() {
    return PlatformManager.getInstance().getSdk();
  }

  private get isRewarded(): boolean {
    return !UserController.getInstance().getModel().getShareTimeMax();
  }

  private showState(): void {
    const { btn, redTips } = this;
    redTips.visible = this.isRewarded;
    if (this.host.isRecordering) {
      btn.icon = 'common/s_3.png';
      btn.text = tr('结束录屏');
    } else {
      btn.icon = 'common/s_4.png';
      btn.text = tr(this.isRewarded ? '录屏有奖' : '录屏');
    }
  }

  /** Without a recording there is nothing to end any more, whether the host has stopped it or it has failed. */
  private onRecorderChange(): void {
    if (!this.host.isRecordering) clock.cancel(this, this.endInTime);
    this.showState();
  }

  private press(): void {
    if (this.host.isRecordering) {
      this.host.stopRecorder();
      clock.nextFrame(this.endByHand, this);
    } else {
      this.host.startRecorder();
      clock.after(LONGEST_MS, this.endInTime, this);
    }
  }

  private readonly endInTime = (): void => this.end(TextId.longestRecordingReached);
  private readonly endByHand = (): void => this.end(TextId.shareRecording);

  /** Asks whether the recording shall be shared; `question` is the text for players without a reward to come. */
  private end(question: TextId): void {
    clock.cancel(this, this.endInTime);
    if (this.host.isRecordering) this.host.stopRecorder();
    if (this.isRewarded) UIManager.getInstance().open(ScreenId.ShareReward, null, RECORDING);
    else GameUtil.showAlertByKey(ComTipsView.CANCEL, question, () => this.host.shareRecoreder());
  }
}
