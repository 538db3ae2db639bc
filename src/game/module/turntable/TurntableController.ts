import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ownPlayer } from '#session/ownPlayer';
import { TurntableModel } from './TurntableModel';

/** The lucky wheel. What it brings comes by push. */
export class TurntableController extends BaseController {
  override readonly model: TurntableModel = new TurntableModel(this);

  getModel(): TurntableModel {
    return this.model;
  }

  reqTurnData(): void {
    this.ask('game.userHandler.reqTurnData', {});
  }

  reqBeginTurn(): void {
    this.ask('game.userHandler.beginTurn', {});
  }

  reqEndTurn(id: number): void {
    this.ask('game.userHandler.endTurn', { id });
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.reqTurnData': ({ turn_data }) => this.model.setTurnData(turn_data),
    'game.userHandler.beginTurn': ({ turn_num, id }) => {
      ownPlayer().setTurnNum(turn_num);
      EventCenter.event(EventName.StartTurn, [id]);
    },
    'game.userHandler.endTurn': () => AudioManager.getInstance().playSound(SoundName.GET_CARD),
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.reqTurnData': () => GameUtil.flyTipsByKey(TextId.wheelDataMissing),
    'game.userHandler.beginTurn': () => GameUtil.flyTipsByKey(TextId.notEnoughTries),
    'game.userHandler.endTurn': () => {},
  };
}
