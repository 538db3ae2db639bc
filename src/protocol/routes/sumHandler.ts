/** What a year of the child's life came to. */
export interface YearRecord {
  uid: number;
  age: number;
  de: number;
  zhi: number;
  ti: number;
  mei: number;
  lao: number;
  learn: number;
  work: number;
  flower: number;
  out_num: number;
  build: number;
  clothes: number;
  event: number;
  /** Talent and level joined by "_", or empty. */
  genius: string;
  /** Passed schools joined by "_". */
  school: string;
  pk: number;
  give_num: number;
  get_num: number;
  cat: number;
  name1: string;
  name2: string;
  name3: string;
  face1: string;
  face2: string;
  face3: string;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.sumHandler.reqSumData': {
      body: Nothing;
      /** The finished years by age, and the notices whose reward was taken. */
      reply: { data: Record<string, YearRecord>; data2: Record<string, { nid: number }> };
    };
    /** Takes what was enclosed with a letter. */
    'game.sumHandler.getNoticeReward': { body: { nid: number }; reply: { data: { nid: number } } };
  }
  interface Pushes {
    onSumData: YearRecord;
  }
}
