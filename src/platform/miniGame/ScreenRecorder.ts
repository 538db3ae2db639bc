import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { hostSettings } from './hostSettings';

export interface RecorderManager {
  start(options: { duration: number }): void;
  stop(): void;
  onStart(fn: () => void): void;
  onStop(fn: (result?: { videoPath?: string }) => void): void;
  onError(fn: (error?: unknown) => void): void;
}

/** What becomes of a recording that is sent, once the player has chosen where to. */
type Send = (video: object) => Promise<boolean>;

const SHORTEST_S = 3;

/** Records the screen with the host's recorder, and shares what it has recorded last. */
export class ScreenRecorder {
  private videoPath = '';
  private startedAt = 0;
  private endedAt = 0;

  constructor(
    private readonly recorder: RecorderManager | undefined,
    private readonly send: Send,
    private readonly tellState: (isRecording: boolean) => void,
  ) {
    recorder?.onStart(() => {
      this.startedAt = serverTime();
      this.change(true);
    });
    recorder?.onStop((result) => {
      if (!result?.videoPath) return;
      this.endedAt = serverTime();
      this.videoPath = result.videoPath;
      this.change(false);
    });
    recorder?.onError(() => this.change(false));
  }

  start(duration: number): void {
    this.recorder?.start({ duration });
  }

  stop(): void {
    this.recorder?.stop();
  }

  /** `rewardId` is what the player earns by it, while he has shares with a reward left. */
  async share(handler: ((isShared: boolean) => void) | null, rewardId: number): Promise<void> {
    if (this.endedAt - this.startedAt <= SHORTEST_S) {
      handler?.(false);
      GameUtil.flyTipsByKey(TextId.recordingIsTooShort);
      return;
    }
    const title = tr('在线教育熊孩子，结局令人愉悦。');
    const extra = { videoPath: this.videoPath, videoTopics: ['Tollivane', tr('抖音小游戏')] };
    const templateId = hostSettings.tt.cards[0];
    if (await this.send({ channel: 'video', templateId, title, desc: title, extra })) {
      handler?.(true);
      const user = UserController.getInstance();
      if (!user.getModel().getShareTimeMax()) user.shareReward(rewardId);
    } else {
      const again = () => void this.share(handler, rewardId);
      GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.publishingFailedTryAgain, again, () => handler?.(false));
    }
  }

  private change(isRecording: boolean): void {
    this.tellState(isRecording);
    EventCenter.event(EventName.RecorderChange);
  }
}

const serverTime = () => ownPlayer().getServerTime();
