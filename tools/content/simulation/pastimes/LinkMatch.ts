/*
 * Reports a link match without playing it: the time is drawn around the player's habit, and
 * whether he clears the cards follows from comparing it with the time allowed.
 */
import { tables } from '#content/tables';
import { playType } from '#game/module/gameHall/gameHallRules';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { type Circumstances, isAtTheFair, type Pastime } from './Pastime';

const { data2: PLAYS } = tables.config.get(45)!;
const { data1: SECOND, data2: THIRD } = tables.config.get(100)!;
const { data1: LENGTH } = tables.config.get(71)!;
/** Part of the cards that are gone when the time is over. */
const NEARLY_DONE = 0.8;

/** Pairs of people that are linked by a line. */
export class LinkMatch implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts, habits, chance } = this.world;
    if (!isAtTheFair(client)) return 0;
    if (!adverts.allows(playType(PLAYS - client.record.llk_num, [SECOND, THIRD]))) return 0;
    // The factor runs from 0.8 to just under 1.2, so a habit of 52 seconds gives 42 to 62.
    const seconds = Math.round(habits.linkMatchSeconds * (0.8 + 0.4 * chance()));
    // Needing exactly the whole time counts as not cleared.
    const isCleared = seconds < LENGTH;
    const result = isCleared ? { num: seconds, mul: 0 } : { num: LENGTH, mul: NEARLY_DONE };
    client.ask('game.userHandler.endGame', { type: MiniGameType.LinkLink, ...result });
    // A match that isn't cleared ends with the time allowed, however long he would have needed.
    return Math.min(seconds, LENGTH);
  }
}
