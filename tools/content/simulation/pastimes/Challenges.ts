/*
 * Plays a challenge in two calls of `play`: the first asks for an opponent and takes the time of
 * the match, the next one reports how it ended. `opponent` carries the match from one call to the
 * other. Visits are answered when no match is open, and a new challenge comes last.
 */
import { families } from '#content/items/families';
import { tables } from '#content/tables';
import { pkPrice } from '#game/module/pk/pkRules';
import { challengeState } from '#server/state/challenges';
import { WON_MATCHES } from './Happenings';
import type { Circumstances, Pastime } from './Pastime';

const { data1: CHALLENGES } = tables.config.get(2)!;
const { data2: REWARDED_DEFENCES } = tables.config.get(137)!;
/** Growth day on which one hears of other families. */
const FROM = 60;
const SECONDS = { match: 90, answer: 3 };

/** Children are compared: others come by, and the free challenges of the day are used. */
export class Challenges implements Pastime {
  /** Whose child he is compared with. */
  private opponent = 0;

  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, chance } = this.world;
    const { exp, fight_num, battle_reward } = client.record;
    if (exp < FROM) return 0;
    if (this.opponent) {
      // 1 for a win and 0 for a defeat: a chance of 0.5 lies below 0.67 and wins, 0.8 loses.
      const type = Number(chance() < WON_MATCHES);
      client.ask('game.cardHandler.reqWinPK', { bid: this.opponent, type, double: 1 });
      this.opponent = 0;
      return SECONDS.answer;
    }
    // Flagged visits are taken at any time, the others just while `battle_reward` is below the
    // limit.
    const visit = client.stateOf(challengeState).find(({ flag }) => flag || battle_reward < REWARDED_DEFENCES);
    if (visit) {
      client.ask('game.cardHandler.delBattle', { bid: visit.bid, time: visit.time });
      return SECONDS.answer;
    }
    const left = CHALLENGES - fight_num;
    // He stops at the first challenge that has a price, even if some are left.
    if (left <= 0 || pkPrice(left, (id) => tables.config.get(id)) > 0) return 0;
    const { home } = families[Math.floor(chance() * families.length)]!;
    client.ask('game.cardHandler.reqBeginPK', { id: home });
    // 0 stands for no open match, so a home must have another number.
    this.opponent = home;
    return SECONDS.match;
  }
}
