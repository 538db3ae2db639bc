/** How often the child sat a school's entrance exam, and whether it passed. */
export interface SchoolRecord {
  school_id: number;
  num: number;
  pass: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.schoolHandler.reqSchoolData': { body: Nothing; reply: { data: Collection<SchoolRecord> } };
    /** The child sits down to the exam of a school, for the first time or once more. */
    'game.schoolHandler.beginTest': { body: { school_id: number }; reply: { cur_road_blocks: SchoolRecord } };
    /** He has passed it. Nobody asks for an exam that he has failed. */
    'game.schoolHandler.endTest': { body: { school_id: number }; reply: { cur_road_blocks: SchoolRecord } };
  }
}
