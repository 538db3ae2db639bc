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
  override readonly replies: ReplyTable = {
    'game.finalHandler.chooseJob': ({ data }) => this.showEpilogue(data),
  };

  /** Shows the choice of his job, or what came of it. */
  sendFinalData(): void {
    this.m_control.ask('game.finalHandler.reqFinalData', {}, ({ data }) => {
      if (isSettled(data)) this.showEpilogue(data);
      // If it is open, to open it again would take back the letter that the player has chosen.
      else if (!UIManager.getInstance().isShow(ScreenId.Ending)) UIManager.getInstance().open(ScreenId.Ending);
    });
  }

  /** Asks whether another life shall begin; after a whole one more of it stays. */
  checkRestart(): void {
    this.m_control.ask('game.finalHandler.reqFinalData', {}, ({ data }) =>
      UIManager.getInstance().open(ScreenId.Restart, null, isSettled(data) && isLastDay()),
    );
  }

  /** As the home opens. Nobody waits for the answer. */
  loadFinalData(): void {
    this.m_control.sendPackFun('game.finalHandler.reqFinalData', {});
  }

  changeJob(id: number): void {
    this.m_control.ask('game.finalHandler.chooseJob', { id });
  }

  private showEpilogue(ending?: EndingRecord): void {
    if (ending) UIManager.getInstance().open(ScreenId.EndingDesc, null, ending);
  }
}

const isSettled = (ending?: EndingRecord) => ending?.flag === 0;

const isLastDay = () =>
  ownPlayer().getStage() >= MAX_STAGE &&
  UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage() === 0;
