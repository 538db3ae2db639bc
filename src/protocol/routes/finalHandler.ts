/** How the childhood ends: with a job, and perhaps with a wedding. */
export interface EndingRecord {
  /** 0 once the job has been chosen. */
  flag: number;
  /** 1 to 21, 0 before. */
  job: number;
  /** The partner he marries, 0 for nobody. */
  wife: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.finalHandler.reqFinalData': { body: Nothing; reply: { data: EndingRecord } };
    'game.finalHandler.chooseJob': { body: { id: number }; reply: { data: EndingRecord } };
  }
}
