export interface PuzzleRecord {
  pid: number;
  complete: number;
  reward: number;
  sub: number;
}

export interface PuzzleFragment {
  fragment: number;
  num: number;
  compose: number;
}

/** The holiday's puzzles by any key, and under "newYear" their fragments by puzzle and place. */
export interface HolidayPuzzles {
  [puzzle: string]: PuzzleRecord | Record<string, Record<string, PuzzleFragment>> | undefined;
  newYear?: Record<string, Record<string, PuzzleFragment>>;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.activityHandler.reqActivityData': { body: Nothing; reply: { data: HolidayPuzzles } };
  }
  interface Pushes {
    onActivity: PuzzleRecord;
  }
}
