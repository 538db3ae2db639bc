/*
 * Turns the wheel once for each call, as long as the turns left and the advertisements allow it.
 */
import { tables } from '#content/tables';
import { playType } from '#game/module/gameHall/gameHallRules';
import type { Circumstances, Pastime } from './Pastime';

const { data1: TURNS } = tables.config.get(101)!;
const { data1: FIRST_ADVERT, data2: SECOND_ADVERT } = tables.config.get(102)!;
const SECONDS = 7;

/** The lucky wheel, at weekends the treasure. */
export class Wheel implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts } = this.world;
    const left = TURNS - client.record.turn_num;
    if (!adverts.allows(playType(left, [FIRST_ADVERT, SECOND_ADVERT]))) return 0;
    client.ask('game.userHandler.reqTurnData', {});
    const turn = client.ask('game.userHandler.beginTurn', {});
    // The end of a turn needs the id that its beginning has returned. Without one nothing is
    // ended, but the seconds still count.
    if (turn) client.ask('game.userHandler.endTurn', { id: turn.id });
    return SECONDS;
  }
}
