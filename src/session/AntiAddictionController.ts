import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import type { ReplyFields } from '#protocol/routes';
import { AntiAddictionModel } from './AntiAddictionModel';
import { ownPlayer } from './ownPlayer';
import { PlayLimitResult } from './PlayLimitResult';

/** Seconds between two reports of the time played. */
const ADD_TIME = 60;

/** Play-time limits of minors and of players without a verified name. */
export class AntiAddictionController extends BaseController {
  override readonly model: AntiAddictionModel = new AntiAddictionModel(this);

  getModel(): AntiAddictionModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.addOnLineTime': ({ onLineTime }) => {
      ownPlayer().setOnlineTime(onLineTime);
      this.afterMinute();
    },
    'game.userHandler.checkPlay': (reply) => this.retCheckPlay(reply),
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.addOnLineTime': () => this.afterMinute(),
  };

  /** Reports the time played every minute from now on. */
  startLoopTime(): void {
    clock.every(ADD_TIME * 1000, this.addOnLineTime, this);
  }

  private readonly addOnLineTime = (): void => {
    this.sendPackFun('game.userHandler.addOnLineTime', { time: ADD_TIME });
  };

  private afterMinute(): void {
    if (PlatformManager.getInstance().getSdk().antiAddictionOpen) this.checkOnlineTime();
  }

  checkOnlineTime(): void {
    const reload = () => location.reload();
    switch (this.model.checkLimitType()) {
      case PlayLimitResult.TouristMaxTime:
        // Whoever is filling in the form needn't be sent there, and the login may go on from it.
        if (UIManager.getInstance().isShow(ScreenId.AntiAddiction)) break;
        GameUtil.showAlertByKey(
          ComTipsView.CANCEL,
          TextId.verifyIdentityToPlayOn,
          () => UIManager.getInstance().open(ScreenId.AntiAddiction),
          reload,
        );
        break;
      case PlayLimitResult.TeenageMaxTime:
        GameUtil.showAlertByKey(ComTipsView.OK, TextId.minorHasPlayedEnough, reload);
        break;
      case PlayLimitResult.TeenageNotTime:
        GameUtil.showAlertByKey(ComTipsView.OK, TextId.minorMustRestAtNight, reload);
        break;
    }
  }

  /** Has the server verify a real name; goes on when it has. */
  checkPlay(idNumber: string, name: string, onVerified?: () => void): void {
    this.ask('game.userHandler.checkPlay', { id: idNumber, name }, ({ canPlay }) => {
      if (canPlay) onVerified?.();
    });
  }

  private retCheckPlay(reply: ReplyFields<'game.userHandler.checkPlay'>): void {
    const canPlay = reply.canPlay || 0;
    ownPlayer().setCanPlay(canPlay);
    if (!canPlay) {
      GameUtil.flyTipsByKey(TextId.identityNotVerified);
      return;
    }
    GameUtil.flyTipsByKey(TextId.identityVerified);
    UIManager.getInstance().close(ScreenId.AntiAddiction);
  }
}
