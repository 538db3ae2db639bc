/*
 * Works out what a game of coin rain brings and reports it without playing it. The coins caught
 * become seconds of pay, and these become coins at the present income.
 */
import { tables } from '#content/tables';
import { COIN_RAIN, playType } from '#game/module/gameHall/gameHallRules';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { type Circumstances, isAtTheFair, type Pastime } from './Pastime';

const { data2: PLAYS } = tables.config.get(46)!;
const FOR_ADVERT = [91, 92, 93].map((row) => tables.config.get(row)!.data1);
const { data1: LENGTH } = tables.config.get(47)!;
const { data1: SMALL, data2: BIG } = tables.config.get(48)!;
/** Coins fall in every pause between the shortest one and so many times that. */
const USUAL_PAUSE = 2;

/** Mother runs through the street and catches coins. */
export class CoinRain implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts, habits } = this.world;
    if (!isAtTheFair(client)) return 0;
    if (!adverts.allows(playType(PLAYS - client.record.qgr_num, FOR_ADVERT))) return 0;
    // The length is turned into milliseconds. With a length of 30 seconds and a shortest pause of
    // 300 ms, a part of 0.4 would give 0.4 * 30000 / 600 = 20 coins.
    const coins = (habits.caughtCoins * LENGTH * 1000) / (COIN_RAIN.shortestPause * USUAL_PAUSE);
    // Every coin counts as a small one, and one in `bigCoinInterval` adds the value of a big one.
    const seconds = coins * SMALL + (coins / COIN_RAIN.bigCoinInterval) * BIG;
    const num = Math.floor(seconds * client.income);
    client.ask('game.userHandler.endGame', { type: MiniGameType.CoinRain, num, mul: 0 });
    return LENGTH;
  }
}
