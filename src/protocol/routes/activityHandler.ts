import type { PuzzleCompleteState } from '../enums/PuzzleCompleteState';

/** How far the player is with a holiday photo. */
export interface PuzzleRecord {
  pid: number;
  complete: PuzzleCompleteState;
  reward: number;
  /** He wants to be told when it opens. */
  sub: number;
}

/** One of its nine pieces: its place, how many the player holds, and whether one lies in the photo. */
export interface PuzzlePiece {
  fragment: number;
  num: number;
  compose: number;
}

/** The holiday's photos by any key, and under "newYear" their pieces by photo and place. */
export interface HolidayPuzzles {
  [puzzle: string]: PuzzleRecord | Record<string, Record<string, PuzzlePiece>> | undefined;
  newYear?: Record<string, Record<string, PuzzlePiece>>;
}

interface PieceOf {
  pid: number;
  fragment: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.activityHandler.reqActivityData': { body: Nothing; reply: { data: HolidayPuzzles } };
    'game.activityHandler.reqSub': { body: { pid: number }; reply: Nothing };
    /** The gift for a finished photo. Its goods come by push, the envelopes with the reply. */
    'game.activityHandler.reqReward': {
      body: { pid: number; channel: number };
      reply: { type: number; num: number };
    };
    /** Puts a piece into the photo. */
    'game.activityHandler.reqCompose': { body: PieceOf; reply: Nothing };
    /** Offers a piece to whoever follows the link that is shared now. */
    'game.activityHandler.readyGive': { body: PieceOf; reply: Nothing };
    /** Takes a piece that the player `other` has offered. */
    'game.activityHandler.getGive': { body: PieceOf & { other: number }; reply: Nothing };
    /** Gives a piece to the player `other`, who has asked for it. */
    'game.activityHandler.otherAsk': { body: PieceOf & { other: number }; reply: Nothing };
    /** A piece for an advertisement; `piece_adv` counts those of today. */
    'game.activityHandler.getFragment': { body: PieceOf; reply: { piece_adv: number } };
  }
  interface Pushes {
    onActivity: PuzzleRecord;
    /** A piece has come, gone or found its place; `type` says how it came. */
    onNewYear: { data: PuzzlePiece & { pid: number }; type: number };
  }
}
