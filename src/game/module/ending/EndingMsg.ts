import { MsgHandlerBase } from '#app/base/MsgHandlerBase';
import type { ReplyTable } from '#app/base/PacketTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { MAX_STAGE } from '#protocol/constants';
import type { EndingRecord } from '#protocol/routes/finalHandler';
import { ownPlayer } from '#session/ownPlayer';
import type { EndingController } from './EndingController';
import type { EndingModel } from './EndingModel';

/** Asks what has become of him, and settles it. */
export class EndingMsg extends MsgHandlerBase<EndingController, EndingModel> {
  /** What the next answer is for. One that nobody waits for opens nothing. */
  private purpose?: 'ending' | 'restart';

  override readonly replies: ReplyTable = {
    'game.finalHandler.reqFinalData': ({ data }) => this.retFinalData(data),
    'game.finalHandler.chooseJob': ({ data }) => this.showEpilogue(data),
  };

  /** Shows the choice of his job, or what came of it. */
  sendFinalData(): void {
    this.purpose = 'ending';
    this.m_control.ask('game.finalHandler.reqFinalData', {});
  }

  /** Asks whether another life shall begin; after a whole one more of it stays. */
  checkRestart(): void {
    this.purpose = 'restart';
    this.m_control.ask('game.finalHandler.reqFinalData', {});
  }

  /** As the home opens. Nobody waits for the answer. */
  loadFinalData(): void {
    this.purpose = undefined;
    this.m_control.sendPackFun('game.finalHandler.reqFinalData', {});
  }

  changeJob(id: number): void {
    this.m_control.ask('game.finalHandler.chooseJob', { id });
  }

  private retFinalData(data?: EndingRecord): void {
    const { purpose } = this;
    this.purpose = undefined;
    const isSettled = data?.flag === 0;
    if (purpose === 'restart') UIManager.getInstance().open(ScreenId.Restart, null, isSettled && isLastDay());
    else if (purpose === 'ending' && isSettled) this.showEpilogue(data);
    // If it is open, to open it again would take back the letter that the player has chosen.
    else if (purpose === 'ending' && !UIManager.getInstance().isShow(ScreenId.Ending))
      UIManager.getInstance().open(ScreenId.Ending);
  }

  private showEpilogue(ending?: EndingRecord): void {
    if (ending) UIManager.getInstance().open(ScreenId.EndingDesc, null, ending);
  }
}

const isLastDay = () =>
  ownPlayer().getStage() >= MAX_STAGE &&
  UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage() === 0;
