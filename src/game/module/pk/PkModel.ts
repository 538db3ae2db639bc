import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Collection } from '#protocol/routes';
import type { Opponent } from '#protocol/routes/matchHandler';
import { UserController } from '#session/UserController';

export class PkModel extends BaseModel {
  private pkPlayerList: Opponent[] = [];

  setPkPlayerList(players: Collection<Opponent> = []): void {
    const own = UserController.getInstance().getUserInfo().getCharacterId();
    this.pkPlayerList = Object.values(players).filter(({ id }) => id !== own);
    EventCenter.event(EventName.RefreshPkList);
  }

  getPkPlayerList(): readonly Opponent[] {
    return this.pkPlayerList;
  }
}
